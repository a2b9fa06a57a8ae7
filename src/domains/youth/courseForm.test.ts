/*
 * Checks how a stored course, or none, becomes the texts of the publishing form.
 */
import { expect, it } from 'vitest'
import { courseForm, newCourse } from './courseForm'

/**
 * The index serves as the weekday's number, so Sunday is 0.
 */
const weekdays = ['周日', '周一', '周二', '周三'].map((label, value) => ({ label, value }))
const seconds = (time: string) => new Date(time).getTime() / 1000

// The numbers keep their stored order while the names run from Sunday on: [3, 1] gives '3,1' but
// Monday before Wednesday. A price of 0 stays '0', whereas a limit of 0 becomes empty, meaning no
// limit.
it.each([
  [
    { times: { start: '09:00', end: '10:00', loop: [3, 1] } },
    { loop: '3,1', loopname: '周一,周三' },
  ],
  [{ times: { start: '09:00', end: '10:00', loop: [0] } }, { loop: '0', loopname: '周日' }],
  [{}, { loop: '', loopname: '', starttime: '', image: [] }],
  [
    { price: 0, orign_price: 0 },
    { price: '0', originalPrice: '0' },
  ],
  [{ buy_max: 0 }, { peopleNum: '' }],
  [{ buy_max: 12 }, { peopleNum: '12' }],
  [{ end_time: seconds('2026/05/18 09:05') }, { coachEndtime: '2026/05/18 09:05' }],
  [{ start_time: seconds('2026/05/18 09:05') }, { coachEndtime: '' }],
])('a course with %o fills the form with %o', (course, form) => {
  expect(courseForm(course, 7, weekdays)).toMatchObject({ ...form, cid: 7 })
})

it('starts a new course with periods from now on', () => {
  expect(newCourse(7, new Date('2026/03/01 09:30').getTime())).toMatchObject({
    signupStarttime: '2026/03/01 09:30',
    signupEndtime: '2026/03/02 09:30',
    coachStarttime: '2026/03/06 09:30',
    coachEndtime: '2026/03/11 09:30',
  })
})
