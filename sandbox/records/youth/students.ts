/*
 * Keeps the students and decides who may act for them. The collection is filled with the demo
 * member's own children and with one child for each of a row of made-up members. Calls reach a
 * student through ownStudent, which refuses strangers, or studentIfNamed, which just finds
 * nothing. childRow and childDetail turn a stored student into what the app receives, with the
 * class id resolved to names.
 */
import type { ChildDetail, ChildRecord } from '../../../src/service/teenagers/records.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { Collection, type Kept } from '../collection.ts'
import { DEMO_MEMBER, madeUpMembers, type Member } from '../members/members.ts'
import { avatar } from '../pictures.ts'
import { day, Seeded } from '../seeded.ts'
import { classNames } from './schools.ts'

/** A child of a member. */
export interface Student extends Kept<
  ChildDetail,
  'real_name' | 'school' | 'grade' | 'class' | 'state' | 'in_club'
> {
  member_id: number
  /**
   * Encodes school, grade and class as schools.ts does: 10302 is school 1, third grade, class 2.
   */
  class_id: number
  no: string
}

const OWN: [name: string, sex: number, class_id: number, age: number, cm: number, kg: number][] = [
  ['林小满', 2, 10302, 9, 134, 29],
  ['林一舟', 1, 40101, 13, 158, 47],
  ['林予安', 1, 10104, 7, 121, 23],
]

const OTHERS = `陈沐阳 周语桐 王子轩 李若溪 张浩然 刘诗涵 赵宇辰 黄梓萱 徐嘉树 孙悦宁 胡景行 朱可欣 高远航
林知夏 何书瑶 郭北辰 马思齐 罗星野 梁以宁 宋乐之 郑海生 谢雨桐 韩青禾 唐小渔`

export const students = new Collection<Student>(() => {
  const seeded = new Seeded('students')
  // The 20 or more extra days outweigh the leap days that 365 ignores, and at most 300 keep the
  // next birthday ahead, so the age comes out as given.
  const birthday = (age: number) => day(-age * 365 - seeded.between(20, 300))
  const own = OWN.map(([full_name, sex, class_id, age, height, weight], index) => ({
    member_id: DEMO_MEMBER,
    full_name,
    sex,
    avatar: avatar(70 + index, sex),
    class_id,
    no: `${seeded.between(1, 48)}`,
    id_card: '',
    height,
    weight,
    birthday: birthday(age),
    has_face: index === 0 ? 1 : 0,
  }))
  // Needs at least as many made-up members as there are names, since each name takes the member at
  // its own index.
  const others = OTHERS.split(/\s+/).map((full_name, index) => {
    // Alternates 1 and 2 down the list, so the order of the names decides the sex.
    const sex = (index % 2) + 1
    const age = seeded.between(7, 14)
    const school = seeded.between(1, 3)
    // Children over 12 go to school 4, the others to a primary school by age. Age 13 gives 40001 +
    // 100 = 40101, its first grade; age 9 at school 2 gives 20000 + 300 + 1 = 20301, the third
    // grade.
    return {
      member_id: madeUpMembers()[index]!.id,
      full_name,
      sex,
      avatar: avatar(80 + index, sex),
      class_id: age > 12 ? 40001 + (age - 12) * 100 : school * 10000 + (age - 6) * 100 + 1,
      no: `${index + 1}`,
      id_card: '',
      height: 80 + age * 6,
      weight: age * 3 + 4,
      birthday: birthday(age),
      has_face: index % 2,
    }
  })
  // Seed orders pick students by id, so another order here could hand them to other children.
  return [...own, ...others]
})

export const studentsOf = (member: Member) =>
  students.filter((student) => student.member_id === member.id)

/** The student whom the call names, who must be the member's own. */
export function ownStudent(call: Call, name = 'children_id'): Student {
  // An unknown id and another member's student get the same refusal.
  const student = students.get(call.number(name, '请选择学生'))
  return student?.member_id === call.member.id ? student : refuse('您没有绑定该学生')
}

/** The same for answers that do without a student, too. */
export const studentIfNamed = (call: Call) =>
  call.visitor && studentsOf(call.visitor).find(({ id }) => id === call.number('children_id'))

export function childRow({ id, full_name, avatar, class_id, has_face }: Student): ChildRecord {
  // A class id that matches no class gives empty names instead of an error.
  const {
    school,
    grade,
    class: name,
  } = classNames(class_id) ?? { school: '', grade: '', class: '' }
  const state = has_face ? '已录入人脸' : '未录入人脸'
  return { id, full_name, avatar, school, grade, class: name, has_face, state }
}

/**
 * Picks its fields by name, so member_id, class_id and no stay out of the answer.
 */
export function childDetail(student: Student): ChildDetail {
  const { sex, id_card, height, weight, birthday } = student
  return { ...childRow(student), sex, id_card, height, weight, birthday }
}
