// @vitest-environment node
import { expect, it } from 'vitest'
import { testSandbox } from '../testSandbox.ts'

const { main, send } = testSandbox()
/**
 * Member ids, told apart by their tie to organisation 1: none, invited, in it as a manager, an
 * applicant, and staff of a different organisation.
 */
const [OUTSIDER, INVITED, MANAGER_ONLY, APPLICANT, OTHER_STAFF] = [2, 3, 8, 9, 18]

it('answers members about their own organisation, whatever they ask for', async () => {
  // Every caller asks for organisation 1, so a differing count shows that the organisation comes
  // from the member and not from the query.
  const team = (member: number) => main(member, '/gov/statistic/team?tenant_id=1')
  expect((await team(1)).data.count).toBeGreaterThan(5)
  expect((await team(OTHER_STAFF)).data.count).toBe(1)
  expect((await team(MANAGER_ONLY)).data.count).toBe(1)
  // A member without an organisation is refused instead of getting a count of zero.
  expect((await team(OUTSIDER)).code).toBe(0)
  const votes = await send(OTHER_STAFF, '/new/api/v1/gov/vote/page?tenant_id=1')
  expect(votes.data.items).toEqual([])
  const ranks = await main(OTHER_STAFF, '/gov/statistic/rank?type=1')
  expect(ranks.data.data.map(({ id }: { id: number }) => id)).toEqual([OTHER_STAFF])
})

it('makes an invited member one of the staff, once', async () => {
  expect((await main(INVITED, '/gov/staff/info')).data).toBeNull()
  // Accepting turns the invitation into the staff row itself, so the two later calls no longer
  // find an invitation and fail.
  expect((await main(INVITED, '/gov/staff/doActivate', { status: 1 })).code).toBe(1)
  expect((await main(INVITED, '/gov/staff/info')).data).toMatchObject({ tenant_id: 1 })
  expect((await main(INVITED, '/gov/staff/doActivate', { status: 1 })).code).toBe(0)
  expect((await main(INVITED, '/gov/staff/getActivate')).code).toBe(0)
})

it.each([
  [1, 1],
  [MANAGER_ONLY, 1],
  [APPLICANT, 0],
  [OTHER_STAFF, 0],
])('lets member %i into the back office: %i', async (member, code) => {
  // The request goes out as member 0, so only the token in the body can tell who logs in.
  const body = { token: `sandbox-member-${member}` }
  const answer = await send(0, '/gov/api/v1/permission/auth/loginByMemberToken', body)
  expect(answer.code).toBe(code)
})

const RUNNING_FREE = 6

// Each row gives a member and an activity that must not be joined for a different reason; the last
// one fails because the activity belongs to another organisation than the member's.
it.each([
  ['signed up already', 1, 1],
  ['taken part without a sign-up', 1, 2],
  ['found it over', 3, 4],
  ['found it taken off', 1, 11],
  ['left it to another organisation', OTHER_STAFF, RUNNING_FREE],
])('signs nobody up who has %s', async (_name, member, id) => {
  expect((await main(member, '/gov/activity/join', { id })).code).toBe(0)
})

it('ranks the staff by what counts of their runs', async () => {
  // Joining comes first, because `own` looks for member 1 among the ranked and would find nobody
  // otherwise.
  await main(1, '/gov/activity/join', { id: RUNNING_FREE })
  const own = async () => {
    const { data } = await main(1, `/gov/activity/rank?id=${RUNNING_FREE}`)
    return data.find(({ member_id }: { member_id: number }) => member_id === 1)
  }
  const before = await own()
  const now = Math.floor(Date.now() / 1000)
  // The first run takes 2000 / 2 = 1000 seconds for each unit of distance, the second 2800 / 20 =
  // 140. Only the second is expected to count.
  for (const [distance, duration] of [
    [2, 2000],
    [20, 2800],
  ] as const) {
    const times = { begin_time: now - duration, end_time: now, duration }
    const traces = { tracklist: [{}], speedlist: [{}] }
    await main(1, '/v1/run/upload/run', { type: 1, distance, ...times, ...traces })
  }
  const { id, total_distance } = await own()
  // Compared with the earlier total and not with a fixed number, so runs that the member already
  // had do not matter.
  expect(total_distance).toBeGreaterThan(before.total_distance)
  const { data: days } = await main(
    1,
    `/gov/activity/runList?activity_id=${RUNNING_FREE}&staff_id=${id}`,
  )
  // Takes the first two runs over all days, so the slow run, uploaded first, has to be listed
  // first as well.
  const [tooSlow, good] = days.flatMap(({ list }: { list: object[] }) => list)
  expect([tooSlow, good]).toMatchObject([{ is_valid: 0 }, { is_valid: 1, distance: 20 }])
  const MOST_OF_A_DAY = 15
  // The run keeps its distance of 20 in the list while its day shows 15, so the limit applies to
  // the sum of a day and not to the single run.
  expect(Math.max(...days.map(({ distance }: { distance: number }) => distance))).toBe(
    MOST_OF_A_DAY,
  )
})

it('takes a fund card once, and no end of guesses', async () => {
  const redeem = (card_pwd: string) => send(1, '/new/api/v1/gov/card/doRecharge', { card_pwd })
  expect((await redeem('260815')).code).toBe(1)
  expect((await main(1, '/gov/staff/info')).data).toMatchObject({
    balance: 360,
    total_balance: 600,
  })
  const OF_ANOTHER_ORGANISATION = '995210'
  // Five failures in a row: the card just used, one of another organisation and three further
  // codes. They use up the tries, so the next answer is about their number, whatever the code.
  for (const wrong of ['260815', OF_ANOTHER_ORGANISATION, '000000', '000001', '000002']) {
    expect((await redeem(wrong)).code).toBe(0)
  }
  expect((await redeem('073942')).msg).toContain('次数过多')
})

it('takes votes by their rules only', async () => {
  const vote = async (option_ids: number[], vote_id = 101, member = 1) =>
    (await send(member, '/new/api/v1/vote/member/doVote', { vote_id, option_ids })).code
  const options = [2001, 2002, 2003, 2004]
  // The refused votes come before the accepted one, since afterwards any vote of this member could
  // fail merely for being the second. They cover too few options, too many, the same one twice,
  // and a voter from another organisation.
  expect(await vote(options.slice(0, 1))).toBe(0)
  expect(await vote(options)).toBe(0)
  expect(await vote([2001, 2001])).toBe(0)
  expect(await vote([2001, 2002], 101, OTHER_STAFF)).toBe(0)
  expect(await vote([2001, 2002])).toBe(1)
  // Different options do not help: a member votes once, and cannot add to the vote later.
  expect(await vote([2003, 2004])).toBe(0)
  const ENDED = 7
  expect(await vote([121], ENDED)).toBe(0)
})
