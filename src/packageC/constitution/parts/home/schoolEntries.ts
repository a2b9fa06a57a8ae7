/*
 * Builds the entries of the school panel from a person's identity and today's steps. Both groups
 * are put together on each call, and the identity then decides which of them are returned. Someone
 * who is student and teacher gets both, students' entries first; someone who is neither gets an
 * empty list.
 */
import type { SchoolIdentity } from '@/domains/schoolSport/authStatus'
import type { IconName } from '@/look/icons'
import { pageAddress } from '@/runtime/address'

export interface SchoolEntry {
  name: string
  note: string
  path: string
  /** The school's picture, and the sign that stands in for it. */
  picture?: string
  /**
   * Required even beside a picture, so there is something to show in its place.
   */
  icon: IconName
}

const FOLDER = '/packageC/constitution'

/** Where the school panel leads its students and its teachers. */
export function schoolEntries(identity: SchoolIdentity, steps: number): SchoolEntry[] {
  const { schoolId, student, teacher } = identity
  // Adds the school's id to a page of this folder. The two rankings write their addresses out and
  // carry no id.
  const own = (page: string) => pageAddress(`${FOLDER}/${page}`, { schoolId })
  const forStudents: SchoolEntry[] = [
    {
      name: '在线选课',
      note: '选择你喜欢的课程',
      path: own('school-choose-class'),
      picture: 'school_choose_class',
      icon: 'calendar-plus',
    },
    {
      name: '我的课程',
      note: '查看你报名的课程',
      path: own('school-my-class'),
      picture: 'school_my_class',
      icon: 'clipboard-list',
    },
    {
      name: '跑步排行',
      note: '点击查看',
      path: `${FOLDER}/run-rank?isSchool=1`,
      icon: 'chevron-right',
    },
    {
      name: '步数排行',
      note: `今日步数：${steps}`,
      path: '/packageC/rank-step?type=2',
      icon: 'chevron-right',
    },
  ]
  const forTeachers: SchoolEntry[] = [
    {
      name: '打卡地点设置',
      note: '',
      path: own('school-point-list'),
      picture: 'icon_shcool_location',
      icon: 'map-pin',
    },
  ]
  return [...(student ? forStudents : []), ...(teacher ? forTeachers : [])]
}
