// @vitest-environment node
import { expect, it } from 'vitest'
import { testSandbox } from '../testSandbox.ts'

const { main, send } = testSandbox()
const DEMO = 1
/**
 * The first three are ids of races, the last the id of a team, so the 1 it shares with RUNNING
 * names something else.
 */
const [RUNNING, OPEN, SOON, OTHERS_TEAM] = [1, 3, 4, 1]

/**
 * The values are spread last so that a test can override the defaults, as the stranger's address
 * does with 99.
 */
const order = (values: object) =>
  send(DEMO, '/new/api/v1/order/submit', { type: 48, address_id: 1, ...values })

const packagesOf = async (marathon_id: number): Promise<{ id: number; price: number }[]> =>
  (await main(DEMO, `/marathon/index/packageLists?marathon_id=${marathon_id}`)).data

// A price sent by the client must have no effect: 0.01 goes in, yet the stored order carries the
// price of the package. The second order for the same race then gets code 0, a refusal, where code
// 1 means success.
it('sells a package at its own price, once', async () => {
  const [, medal] = await packagesOf(OPEN)
  const wanted = { marathon_id: OPEN, package_id: medal!.id }
  expect((await order({ ...wanted, price: 0.01 })).code).toBe(1)
  const { data } = await main(DEMO, `/marathon/index/detail?id=${OPEN}`)
  expect(data.order.status).toBe(0)
  const kept = await send(DEMO, `/new/api/v1/order/detail?order_id=${data.order.id}`)
  expect(kept.data.price).toBe(medal!.price)
  expect((await order(wanted)).code).toBe(0)
})

// The columns are the race ordered for, the race whose first package is taken, and the address.
// The third row thus orders for race 3 with a package of race 4.
it.each([
  ['a race that is on', RUNNING, RUNNING, 1],
  ['a race whose sign-up has not begun', SOON, SOON, 1],
  ["another race's package", OPEN, SOON, 1],
  ["a stranger's address", OPEN, OPEN, 99],
])('refuses %s', async (_name, marathon_id, packages, address_id) => {
  const [first] = await packagesOf(packages)
  expect((await order({ marathon_id, package_id: first!.id, address_id })).code).toBe(0)
})

it.each([
  ['a campaign that is over', { id: 7 }, 4],
  ['a second sign-up', { id: 3 }, DEMO],
  ['a team challenge without a team', { id: 2 }, DEMO],
  ["a stranger's team", { id: 2, team_id: OTHERS_TEAM }, DEMO],
])('refuses %s', async (_name, values, member) => {
  expect((await main(member, '/campaign/campaign/join', values)).code).toBe(0)
})

it('counts a run for its campaign, or says why not', async () => {
  // Seconds since the epoch, as the run's begin and end are sent, while the track point's time is
  // in milliseconds and so multiplied by 1000.
  const end_time = Math.round(Date.now() / 1000)
  const upload = (minutes: number, type: number) =>
    main(DEMO, '/v1/run/upload/run', {
      type,
      campaign_id: 3,
      begin_time: end_time - minutes * 60,
      end_time,
      distance: 3,
      duration: minutes * 60 - 1,
      speedlist: [330],
      tracklist: [{ latitude: 30, longitude: 122, state: 1, time: end_time * 1000 }],
    })
  const progress = async () => (await main(DEMO, '/campaign/campaign/detail?id=3')).data.run
  const before = await progress()
  // Three runs of distance 3 that end together: a good one, one of another type, and one done in 3
  // minutes. Only the first may count, so the total grows by 3 and not by 9.
  await upload(20, 1)
  await upload(25, 4)
  await upload(3, 1)
  const after = await progress()
  expect(after.total_distance).toBeCloseTo(before.total_distance + 3)
  const records = (await main(DEMO, '/campaign/campaign/pageRecords?id=3&size=100')).data.data
  const reasons = records
    .slice(0, 3)
    .map((row: { fail_type: { type_name: string }[] }) =>
      row.fail_type.map(({ type_name }) => type_name),
    )
  // The rows come by begin time, latest first, and not by upload: the run that began 3 minutes
  // ago, then the one of 20 minutes, then the one of 25.
  expect(reasons).toEqual([['配速异常'], [], ['运动类型不符']])
})

it('keeps one unpaid sign-up for an activity, whichever of its projects is chosen', async () => {
  const person = { username: '林晓翎', phone: '13800000001', sex: '女' }
  const signUp = (progrom_id: number, values = {}) =>
    main(DEMO, '/user/Order_Activity/submit', { ...person, progrom_id, ...values })
  const statusOf = async (order_id: number) =>
    (await send(DEMO, `/new/api/v1/order/detail?order_id=${order_id}`)).data.status
  const [ADULTS, FAMILIES] = [5, 6]
  const { data: first } = await signUp(ADULTS)
  // A sign-up refused for its empty phone must leave the earlier order as it was, still at status
  // 0. Only a successful one may replace it.
  expect((await signUp(FAMILIES, { phone: '' })).code).toBe(0)
  expect(await statusOf(first)).toBe(0)
  const { data: second } = await signUp(FAMILIES)
  // The second order takes the place of the first, which moves from status 0 to 5.
  expect([await statusOf(first), await statusOf(second)]).toEqual([5, 0])
})
