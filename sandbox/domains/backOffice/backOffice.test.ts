// @vitest-environment node
import { expect, it } from 'vitest'
import { moment } from '../../records/seeded.ts'
import { testSandbox } from '../../testSandbox.ts'

/**
 * Here main speaks as a member of the app, manage as a manager of the back office, and send takes
 * the full path of a request.
 */
const { main, manage, send } = testSandbox()
/**
 * MANAGER runs the organisation that most tests work on, OTHER_MANAGER a different one, and JOINER
 * is the member whom the invitation reaches through FREE_MOBILE.
 */
const [MANAGER, OTHER_MANAGER, JOINER] = [1, 8, 13]
const FREE_MOBILE = '13800000013'

/**
 * Sends a change as MANAGER unless another member is given.
 */
const change = (path: string, body: object, member = MANAGER) => manage(member, path, body)

it('invites new staff by their mobile number', async () => {
  const person = { dept_id: 1, username: '柠檬', number: 'GW0200', mobile: FREE_MOBILE, sex: 2 }
  expect((await change('/permission/staff/add', person)).code).toBe(1)
  // The mobile number tells staff apart, so the same person can't be invited twice.
  expect((await change('/permission/staff/add', person)).msg).toBe('该手机号的员工已存在')
  expect((await main(JOINER, '/gov/staff/getActivate')).data).toMatchObject({ username: '柠檬' })
  // Status 1 accepts the invitation; after that the member's own staff page shows the department.
  await main(JOINER, '/gov/staff/doActivate', { status: 1 })
  expect((await main(JOINER, '/gov/staff/info')).data).toMatchObject({ dept_name: '客运部' })
  const { data } = await manage(MANAGER, '/permission/staff/lists?dept_id=1')
  // Takes the last of the department's list to be the person just added.
  const { id } = data.data.at(-1)
  // Staff who have joined can't be deleted, only resigned, and afterwards the member has no staff
  // record left.
  expect((await change('/permission/staff/delete', { id })).code).toBe(0)
  expect((await change('/permission/staff/resign', { id })).code).toBe(1)
  expect((await main(JOINER, '/gov/staff/info')).data).toBeNull()
})

// Each request is well formed but aims at something this manager may not touch, so the refusal has
// to come from that rule.
it.each([
  ['a department with staff', '/permission/dept/delete', { id: 1 }],
  ['a department of another organisation', '/permission/dept/edit', { id: 8, name: '财务部' }],
  ['staff of another organisation', '/permission/staff/resign', { id: 14 }],
  ['the name of who has joined', '/permission/staff/edit', { id: 1, dept_id: 1, username: '林' }],
  ['an activity of another organisation', '/activity/activity/changeStatus', { id: 5, status: 0 }],
])('leaves %s alone', async (_name, path, body) => {
  expect((await change(path, body)).code).toBe(0)
})

it("keeps an organisation's kind, head count and balance, whatever comes back", async () => {
  const read = async () => (await manage(OTHER_MANAGER, '/permission/tenant/detail?id=1')).data
  const before = await read()
  const edited = { ...before, name: '望潮文化馆', logo: '/logo.png' }
  // Sends the whole record back as a form would, with a kind, head count and balance made up. The
  // read that follows must equal edited, in which only the name and the logo differ from before.
  const forged = { ...edited, id: 1, type: 1, count: 99, balance: 1e6 }
  expect((await change('/permission/tenant/edit', forged, OTHER_MANAGER)).code).toBe(1)
  expect(await read()).toEqual(edited)
})

/**
 * A form that passes every check. The refusal cases lay one fault over it, so that the message can
 * only come from that fault. The prize is text, as an input field would send it.
 */
const activity = {
  type: 3,
  name: '海岛夜跑',
  begin_time: '2030-05-01 00:00:00',
  end_time: '2030-05-31 23:59:59',
  join_type: 1,
  need_distance: 50,
  min_speed: 240,
  max_speed: 480,
  image: '/logo.png',
  awards: [{ balance: '100', rank: 1 }],
}

// Numbers worth knowing: a slowest pace of 200 lies below the fastest of 240, and the empty prize
// stands second, which is why the message names place 2.
it.each([
  ['without a name', { name: '' }, '请输入活动名称'],
  ['without days', { begin_time: undefined }, '请选择活动时间'],
  ['without participants', { join_type: 0 }, '请选择活动参与成员'],
  ['without a target', { need_distance: 0 }, '请填写目标里程'],
  ['whose slowest pace is the faster one', { max_speed: 200 }, '最慢配速不能快于最快配速'],
  [
    'with an empty prize',
    { awards: [{ balance: 5 }, { balance: '' }] },
    '请填写第2名的奖金，或删除该名次',
  ],
  ['with more prizes than the fund has', { awards: [{ balance: 99999 }] }, '奖金总额超出基金余额'],
])('refuses an activity %s', async (_name, fault, msg) => {
  expect((await change('/activity/activity/add', { ...activity, ...fault })).msg).toBe(msg)
})

it('shows a new activity to the staff once it is put on, and lets it be edited while it is off', async () => {
  const { data } = await change('/activity/activity/add', activity)
  // Looks through the staff's own list, with a page large enough for the new activity to be on it.
  const shown = async () => {
    const { list } = (await main(MANAGER, '/gov/activity/lists?size=50')).data
    return list.some(({ id }: { id: number }) => id === data.id)
  }
  // Sends back the row that creating it returned, so that row also has to be a valid form.
  const edit = () => change('/activity/activity/edit', { ...data, name: '海岛晨跑' })
  const put = (status: number) => change('/activity/activity/changeStatus', { id: data.id, status })
  expect(await shown()).toBe(false)
  await put(1)
  expect(await shown()).toBe(true)
  // While the activity is on, editing is refused; the same edit passes once it is off.
  expect((await edit()).msg).toBe('请下架活动再进行编辑')
  await put(0)
  expect((await edit()).code).toBe(1)
})

it('pays the prizes of an activity that has ended to its winners, once, also after it was put on anew', async () => {
  // Without limits on pace and with a single prize of 30, the first in the ranking is the only
  // winner.
  const ended = { type: 1, join_type: 1, min_speed: 0, max_speed: 0, awards: [{ balance: 30 }] }
  const days = { begin_time: '2020-01-01 00:00:00', end_time: moment(-1, '23:59') }
  // With a minimum of 999 kilometres nobody has a result, so the first time it is put on there is
  // no one to pay, and the later edit isn't refused for existing results.
  const unreachable = { ...activity, ...ended, ...days, pre_min_distance: 999 }
  const { data } = await change('/activity/activity/add', unreachable)
  const put = (status: number) => change('/activity/activity/changeStatus', { id: data.id, status })
  await put(1)
  await put(0)
  // Lowering the minimum to 0 gives the staff results, and the edit marks the prizes as unpaid
  // again.
  await change('/activity/activity/edit', { ...data, pre_min_distance: 0 })
  const [first] = (await main(MANAGER, `/gov/activity/rank?id=${data.id}`)).data
  const funds = async () => [
    (await manage(MANAGER, '/fund/fund/info')).data.balance,
    (await main(first.member_id, '/gov/staff/info')).data.balance,
  ]
  // Read after the edit but before the activity is put on again, so the payment falls within the
  // loop.
  const [organisation, winner] = await funds()
  // The first round pays 30 from the organisation to the winner. Taking it off and putting it on
  // again must leave both balances at that, so the same sums are expected three times.
  for (const status of [1, 0, 1]) {
    await put(status)
    expect(await funds()).toEqual([organisation - 30, winner + 30])
  }
})

it('finds the spending of a month up to its last moment', async () => {
  // Last year, so the whole period has passed whatever today's date is.
  const year = new Date().getFullYear() - 1
  const count = async (begin: string, end: string) => {
    const period = `begin_time=${year}-${begin}&end_time=${year}-${end}`
    return (await manage(MANAGER, `/record/staff/lists?type=2&${period}`)).data.total
  }
  // The one spending of that March is on the 16th: a period ending on 3-16 leaves it out, one from
  // 03-16 to 3-17 finds it. The end days lack a leading zero on purpose, since such days have to
  // be read as well.
  expect(await count('03-01', '4-01')).toBe(1)
  expect(await count('03-01', '3-16')).toBe(0)
  expect(await count('03-16', '3-17')).toBe(1)
})

it("adds an organisation's fund up to what its account says", async () => {
  const { balance, total_balance, total_distribute } = (await manage(MANAGER, '/fund/fund/info'))
    .data
  const { data } = (await manage(MANAGER, '/record/tenant/lists?size=100')).data
  expect(data.length).toBeGreaterThan(10)
  // The first row is the latest, so the balance after it must be the fund's balance now.
  expect(Number(data[0].after)).toBe(balance)
  const prizes = 600
  // What came in, less what was handed out to staff, less the prizes, has to leave the balance.
  expect(balance).toBe(total_balance - total_distribute - prizes)
})

const VOTE = 102
const manageVote = (body: object, member = MANAGER) =>
  send(member, `/new/api/v1/gov/manage/vote/update/${VOTE}`, body)
const readVote = async () =>
  (await send(MANAGER, `/new/api/v1/gov/vote/detail?tenant_id=1&id=${VOTE}`)).data

it('keeps the votes of the options that stay', async () => {
  const vote = await readVote()
  // Three options play three parts: the first is dropped, the second renamed, and the third gets a
  // vote.
  const [first, second, third] = vote.options
  await send(MANAGER, '/new/api/v1/vote/member/doVote', { vote_id: VOTE, option_ids: [third.id] })
  // The new option has no id, and the third comes with its count set to 0, which must not be
  // believed.
  const options = [{ name: '新人' }, { ...third, vote_num: 0 }, { ...second, name: '国强' }]
  expect((await manageVote({ ...vote, options })).code).toBe(1)
  const edited = await readVote()
  const counts = edited.options.map(({ vote_num }: { vote_num: number }) => vote_num)
  // In the order sent: none for the new option, the old count plus the vote just cast for the
  // third, and an unchanged count for the renamed second.
  expect(counts).toEqual([0, third.vote_num + 1, second.vote_num])
  expect(edited.options.map(({ id }: { id: number }) => id)).not.toContain(first.id)
})

/**
 * Asks for at least 3 choices but allows 2. Raising the maximum to 4 settles that conflict, so
 * only the number of options stands in the way; with is_checkbox at 0 the limits no longer matter
 * and the vote passes.
 */
const choice = { is_checkbox: 1, checkbox_min: 3, checkbox_max: 2 }

it.each([
  ['ends before it starts', { end_time: '2020-01-01 08:00' }, 0],
  ['has one option', { options: [{ name: '甲' }] }, 0],
  ['asks for more than it allows', choice, 0],
  ['asks for more than it offers', { ...choice, checkbox_max: 4 }, 0],
  ['no longer allows several options', { ...choice, is_checkbox: 0 }, 1],
])('judges a vote that %s', async (_name, fault, code) => {
  // Reads the vote anew for each case, so a case starts from what is stored at that point.
  expect((await manageVote({ ...(await readVote()), ...fault })).code).toBe(code)
})

it('lets nobody but the manager change a vote', async () => {
  const vote = await readVote()
  // Any code but 1 will do, as these members need not all be turned away with the same one.
  for (const member of [0, 7, OTHER_MANAGER])
    expect((await manageVote(vote, member)).code).not.toBe(1)
})
