// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import type { StudentRecord, TeacherRecord } from '@/domains/schoolSport/authStatus'
import { identityOf } from '@/domains/schoolSport/authStatus'
import { schoolEntries } from './schoolEntries'

/**
 * Holds just the school's id; the cast spares the remaining fields of the record.
 */
const student = { school_id: 3 } as StudentRecord
const teacher = [{ school_id: 3 }] as TeacherRecord[]
/**
 * The order counts, since toEqual compares the lists place by place.
 */
const forStudents = ['在线选课', '我的课程', '跑步排行', '步数排行']

test.each([
  ['a student', { student }, forStudents],
  ['a teacher', { teacher }, ['打卡地点设置']],
  ['both', { student, teacher }, [...forStudents, '打卡地点设置']],
])('what the school offers to %s', (_name, status, names) => {
  // The step count of 0 affects a note, not the names compared here.
  expect(schoolEntries(identityOf(status), 0).map(({ name }) => name)).toEqual(names)
})
