import type { SchoolCategory } from '../../../src/service/teenagers/records.ts'

const primary = ['一年级', '二年级', '三年级', '四年级', '五年级', '六年级']
const secondary = ['初一', '初二', '初三']

const schools = [
  { name: '海鸥小学', grades: primary },
  { name: '澄屿市实验小学', grades: primary },
  { name: '望潮小学', grades: primary },
  { name: '澄屿中学', grades: secondary },
  { name: '东港九年一贯制学校', grades: [...primary, ...secondary] },
]

const CLASSES = 6

const numbered = (names: string[], first: number): SchoolCategory[] =>
  names.map((name, index) => ({ value: first + index, name }))

/** An id tells where it belongs: school 2, its third grade 203, that grade's first class 20301. */
export const schoolList = () =>
  numbered(
    schools.map(({ name }) => name),
    1,
  )

export const gradesOf = (school: number) =>
  numbered(schools[school - 1]?.grades ?? [], school * 100 + 1)

export function classesOf(grade: number) {
  const exists = gradesOf(Math.trunc(grade / 100)).some(({ value }) => value === grade)
  const names = Array.from({ length: exists ? CLASSES : 0 }, (_, index) => `${index + 1}班`)
  return numbered(names, grade * 100 + 1)
}

/** The names of a class, its grade and its school; undefined when there is no such class. */
export function classNames(id: number) {
  const grade = Math.trunc(id / 100)
  const school = Math.trunc(grade / 100)
  const nameIn = (list: SchoolCategory[], value: number) =>
    list.find((entry) => entry.value === value)?.name ?? ''
  const name = nameIn(classesOf(grade), id)
  if (!name) return undefined
  return {
    school: nameIn(schoolList(), school),
    grade: nameIn(gradesOf(school), grade),
    class: name,
  }
}
