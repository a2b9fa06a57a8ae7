// @vitest-environment node
import { expect, test } from 'vitest'
import { testSandbox } from '../testSandbox.ts'

/**
 * One sandbox serves all tests here, so runs sent in one remain for the next; that is why totals
 * are compared with each other and not with fixed numbers. The main helper takes a path of the
 * main table, send one with its full prefix.
 */
const { main, send } = testSandbox()
const DEMO = 1
const RUN_MEMBER = 30

/**
 * Builds a run that is accepted as it stands, so a test overrides just what it is about. The
 * figures agree: two splits of 330 seconds make the duration of 660, which fits into the 700
 * seconds between begin and end. Track points carry milliseconds, the other times seconds.
 */
const upload = (values: object = {}) => {
  const end_time = Math.round(Date.now() / 1000)
  return {
    type: 1,
    begin_time: end_time - 700,
    end_time,
    distance: 2,
    duration: 660,
    step: 1800,
    cal: 116,
    speedlist: [330, 330],
    tracklist: [{ latitude: 30, longitude: 122, state: 1, time: end_time * 1000 }],
    ...values,
  }
}

test('a run sent twice is one record, and every figure holds it', async () => {
  const total = async () => (await main(RUN_MEMBER, '/school/profile/count')).data
  const before = await total()
  // Kept in a variable because upload reads the clock; a second call could give other times and so
  // another run.
  const run = upload()
  const first = await main(RUN_MEMBER, '/v1/run/upload/run', run)
  const again = await main(RUN_MEMBER, '/v1/run/upload/run', run)
  expect(again.data.id).toBe(first.data.id)
  const after = await total()
  expect(after.times).toBe(before.times + 1)
  // Sums of decimal distances may differ in the last digits, hence the tolerance.
  expect(after.distance).toBeCloseTo(before.distance + 2)
  // Shortly after midnight, the run began yesterday.
  const [today, yesterday] = (await main(RUN_MEMBER, '/run/statistic/weekCount')).data
  expect(today + yesterday).toBeGreaterThanOrEqual(2)
  const detail = await main(DEMO, `/v1/run/record/detail?id=${first.data.id}`)
  // The speed is seconds per kilometre: 660 seconds over 2 kilometres give 330. The reader is
  // another member, so a run's detail is not limited to its runner.
  expect(detail.data).toMatchObject({ distance: 2, speed: 330, member_id: RUN_MEMBER, is_valid: 1 })
})

test('a run that was broken off is taken although it was ended days later', async () => {
  // Begin and end lie three days apart while the duration stays at 660 seconds, so the span may be
  // longer than the duration. The table below has the reverse, which is refused.
  const begin_time = Math.round(Date.now() / 1000) - 3 * 86_400
  const { code } = await main(RUN_MEMBER, '/v1/run/upload/run', upload({ begin_time }))
  expect(code).toBe(1)
})

// Each row breaks one rule of the accepted run: 900 seconds of duration do not fit into the 700
// between begin and end, and 9000 seconds ahead is two and a half hours.
test.each([
  ['without distance', { distance: 0 }],
  ['longer than it lasted', { duration: 900 }],
  ['from the future', { end_time: Date.now() / 1000 + 9000 }],
  ['of an unknown kind', { type: 9 }],
  ['for a race without a sign-up', { type: 2, marathon_id: 1 }],
])('a run %s is refused', async (_name, values) => {
  expect((await main(RUN_MEMBER, '/v1/run/upload/run', upload(values))).code).toBe(0)
})

test('nobody appeals for the run of another member', async () => {
  // Record 2 must belong to somebody other than RUN_MEMBER for this refusal to be the one tested.
  const appeal = { record_id: 2, content: '南门没有信号' }
  const { msg } = await main(RUN_MEMBER, '/v1/run/record/appeal', appeal)
  expect(msg).toBe('只能对自己的运动记录申诉')
})

test('year, statistics and levels agree on the total', async () => {
  const total = (await main(DEMO, '/school/profile/count')).data.distance
  // Type 4 answers one column per year, and those years drive the requests below.
  const all = (await send(DEMO, '/new/api/v1/run/statistic/index?type=4')).data
  expect(all.count.total_distance).toBe(total)
  const years = await Promise.all(
    all.list.map(({ year }: { year: string }) => main(DEMO, `/run/record/count?year=${year}`)),
  )
  const sum = years.reduce((distance, { data }) => distance + data.total_distance, 0)
  expect(sum).toBeCloseTo(total)
  const levels = (await send(DEMO, '/new/api/v1/common/sports-level/list')).data
  const held = levels.filter(({ is_has }: { is_has: boolean }) => is_has)
  expect(held.every(({ distance }: { distance: number }) => distance < total)).toBe(true)
  // Needed beside the check above, since every is also true for an empty list.
  expect(held.length).toBeGreaterThan(0)
})
