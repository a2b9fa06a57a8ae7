// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { identityOf, type StudentRecord, type TeacherRecord } from './authStatus'

const student = { school_id: 3 } as StudentRecord
const teacher = [{ school_id: 5 }, { school_id: 6 }] as TeacherRecord[]

it.each([
  ['nobody', undefined, 0, -1],
  ['no record', { student: null, teacher: [] }, 0, -1],
  ['a student', { student }, 1, 3],
  ['a teacher of two schools', { student: null, teacher }, 2, 5],
  ['both', { student, teacher }, 1, 3],
])('%s', (_name, status, userType, schoolId) => {
  expect(identityOf(status)).toMatchObject({ userType, schoolId })
})
