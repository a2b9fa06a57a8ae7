import { expect, it } from 'vitest'
import { resultOf, roleOf } from './flowVideo'

const video = { id: 1, subject_id: 1, video_url: '' }

it.each([
  [{ main: true, look_count: 9 }, '发起者'],
  [{ look_count: 9 }, '9人看过'],
  [{ look_count: 0 }, '挑战者'],
  [{}, '挑战者'],
])('names the role of %o', (values, role) => {
  expect(roleOf({ ...video, ...values })).toBe(role)
})

it.each([
  [{ check_status: 1, score: 88 }, '成绩：88'],
  [{ check_status: -1, score: 0 }, '挑战失败'],
  [{ check_status: 0 }, '挑战者'],
  [{}, '挑战者'],
])('names the result of %o', (values, result) => {
  expect(resultOf({ ...video, ...values })).toBe(result)
})
