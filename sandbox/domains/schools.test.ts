// @vitest-environment node
import { afterEach, expect, test, vi } from 'vitest'
import { testSandbox } from '../testSandbox.ts'

/**
 * One sandbox serves all tests here, so a point added or a course joined in one test is still
 * there in the next.
 */
const { main, send } = testSandbox()
// The ranking test fakes the clock; without this, a failure there would leave the later tests at
// the faked date.
afterEach(() => vi.useRealTimers())
const [STUDENT, OUTSIDER, TEACHER] = [1, 2, 5]
const own = { school_id: 1 }
const course = (member: number, path: string, body?: object) =>
  send(member, `/new/api/v1/mon${path}`, body)

test('only teachers change points, and each point has a name and a place', async () => {
  // A complete point, so that each refusal below comes from the one thing changed.
  const point = { ...own, name: '码头', address: '海边', latitude: 30, longitude: 122, status: 1 }
  expect((await main(STUDENT, '/school/point/add', point)).code).toBe(0)
  expect((await main(TEACHER, '/school/point/add', { ...point, name: '' })).code).toBe(0)
  // A latitude of 0 counts as no place.
  expect((await main(TEACHER, '/school/point/add', { ...point, latitude: 0 })).code).toBe(0)
  const { code, data } = await main(TEACHER, '/school/point/add', point)
  expect(code).toBe(1)
  // Read as a student, to show that a teacher's new point reaches the rule students run by.
  const rule = await main(STUDENT, '/school/profile/rule?school_id=1')
  expect(rule.data.points).toContainEqual(expect.objectContaining({ id: data.id, name: '码头' }))
  expect((await main(OUTSIDER, '/school/point/lists?school_id=1')).code).toBe(0)
})

test('students join within the sign-up time and the free places, once', async () => {
  const { data } = await course(STUDENT, '/course/page?school_id=1&term_id=1&size=50')
  // Finds the course by name and returns the message, since the refusals differ in nothing but
  // their text.
  const join = async (name: string, member = STUDENT) => {
    const { id } = data.items.find((one: { name: string }) => one.name === name)
    return (await course(member, '/course/join', { ...own, id })).msg
  }
  expect(await join('太极拳')).toBe('报名尚未开始')
  expect(await join('网球初级班')).toBe('报名已结束')
  expect(await join('帆船入门')).toBe('该课程名额已满')
  // Must come before the next line, which relies on this sign-up being stored.
  expect(await join('游泳初级班')).toBe('报名成功')
  expect(await join('游泳初级班')).toBe('您已报名该课程')
  expect(await join('游泳初级班', TEACHER)).toBe('您不是该校学生')
})

test('a ranking counts the period that is asked for, and the own college alone', async () => {
  // A year's first week may have begun in the year before.
  vi.useFakeTimers({ now: new Date('2026-03-06T20:00:00+08:00'), toFake: ['Date'] })
  // The fixed part of the query stays the same, so differences between answers come from
  // `date_type` and `type`.
  const ranks = async (query: string) =>
    (await send(STUDENT, `/new/api/v1/mon/statistic/rank?size=50&rank_type=2&${query}`)).data
  // 6 March 2026 is a Friday, so its week lies wholly within the year and the year's count can't
  // be smaller. Faking `Date` alone leaves real timers running for the awaited calls.
  const [week, year] = [await ranks('date_type=2&type=3'), await ranks('date_type=4&type=3')]
  expect(year.member_date.num).toBeGreaterThanOrEqual(week.member_date.num)
  expect(year.data.length).toBeGreaterThan(5)
  const colleges = (await ranks('date_type=2&type=2')).data.map(
    (row: { college_name: string }) => row.college_name,
  )
  // The set folds repeated rows, so a single foreign college would fail the comparison.
  expect(new Set(colleges)).toEqual(new Set(['海洋科学学院']))
})

test('a school run without its points and the face fails those checks', async () => {
  const { begin_date } = (await main(STUDENT, '/school/profile/rule?school_id=1')).data
  // Noon in China on the rule's first day, plus 30 days (2,592,000 seconds), keeps the run inside
  // the period whatever date the rule begins on.
  const begin_time = Date.parse(`${begin_date}T12:00:00+08:00`) / 1000 + 30 * 86_400
  // The times are in seconds but the track's in milliseconds. The splits 360 + 360 + 70 add up to
  // the duration of 790.
  const run = {
    type: 3,
    begin_time,
    end_time: begin_time + 800,
    distance: 2.2,
    duration: 790,
    point: 4,
    face_valid: 1,
    face_url: '/made-up.jpg',
    speedlist: [360, 360, 70],
    tracklist: [{ latitude: 30, longitude: 122, state: 1, time: begin_time * 1000 }],
    pointlist: [{ id: 1, type: 0, pass: true }],
  }
  const { id } = (await main(STUDENT, '/v1/run/upload/run', run)).data
  const { data } = await main(STUDENT, `/v1/run/record/detail?id=${id}`)
  // Arrays must match in full here, so a further failed check would break the test too.
  expect(data).toMatchObject({ is_valid: 0, fail_types: [4, 6] })
})
