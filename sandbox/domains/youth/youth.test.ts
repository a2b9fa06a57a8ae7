// @vitest-environment node
import { expect, it } from 'vitest'
import { orders, OrderStatus, payOrder } from '../../records/orders/orders.ts'
import { youthMatches } from '../../records/youth/matches.ts'
import { testSandbox } from '../../testSandbox.ts'

const sandbox = testSandbox()
/**
 * Turns the sandbox's arguments round so that the path comes first and member 1, the parent in
 * these tests, acts unless another is named.
 */
const main = (path: string, body?: object, member = 1) => sandbox.main(member, path, body)

// Each path runs as its own test and must answer with at least one row.
it.each([
  '/teens/club/lists',
  '/teens/club_member/lists?club_id=1',
  '/teens/dynamic/lists?club_id=1',
  '/teens_user/club/lists?children_id=1',
  '/teens_user/order_course/lists?children_id=1',
  '/teens_user/order_match/lists?children_id=2',
  '/teens_user/order_camp/lists?children_id=1',
  '/teens_user/training/lists',
  '/teens/match/lists',
  '/teens/match_player/lists?match_id=2&option_ids=1,3',
  '/teens/match_grades/lists?project_id=7',
  '/teens/tmatch_style/lists?match_id=2',
  '/teens/camp/lists',
  '/teens/base/lists?distance=5&latitude=30&longitude=122.1',
  '/teens/coach/lists?program_id=7',
  '/teens/referee/lists',
  '/tclub/member/lists?club_id=1&status=0',
  '/tclub/order_course/lists?club_id=1',
  '/tclub/cash/lists?club_id=1',
])('has believable rows for %s', async (path) => {
  const { code, data } = await main(path)
  expect(code).toBe(1)
  expect(data.list.length).toBeGreaterThan(0)
})

it('takes a student into a club: application, dues, approval, departure', async () => {
  // Reads the membership as the parent sees it; member_info is absent when the student has no tie
  // to the club.
  const membership = async () => {
    const { data } = await main('/teens/club/details?id=1&children_id=3')
    return data.member_info
  }
  // Acts as the club's manager: finds the waiting application by the student's name, then decides
  // on it. The id of the row is the application's own id, which the approval takes as member_id,
  // not the student's number.
  const approve = async () => {
    const { data } = await main('/tclub/member/lists?club_id=1&status=0&keyword=林予安')
    const { id: member_id } = data.list[0]
    return main('/tclub/member/approve', { club_id: 1, member_id, status: 1 })
  }
  expect(await membership()).toBeUndefined()
  const application = { club_id: 1, children_id: 3, reamark: '想学游泳' }
  const { data: order_id } = await main('/teens/club_member/join', application)
  // While the first application is waiting, the same student cannot apply again.
  expect(await main('/teens/club_member/join', application)).toMatchObject({ code: 0 })
  expect(await membership()).toMatchObject({ status: 0, is_pay: 0, pay_price: 60, order_id })
  // The application exists but its dues of 60 are unpaid, so approval must fail here and succeed
  // after the payment below.
  expect(await approve()).toMatchObject({ code: 0, msg: '此用户还没有支付会费' })

  // Payment takes two steps: payOrder prepares the data a payment app would receive, and the
  // sandbox route then settles it.
  const orderInfo = payOrder(orders.get(order_id)!, 'wxpay')
  await sandbox.send(1, '/sandbox/pay', { provider: 'wxpay', orderInfo })
  expect(await approve()).toMatchObject({ code: 1 })
  expect(await membership()).toMatchObject({ in_club: 1, is_pay: 1 })

  await main('/teens/club_member/quit', { club_id: 1, children_id: 3 })
  // Leaving removes the tie altogether, unlike a refusal, which the next test shows to stay on
  // record.
  expect(await membership()).toBeUndefined()
})

it('gives the dues back when a club refuses a student, who stays refused', async () => {
  const application = { club_id: 1, children_id: 3, reamark: '想学游泳' }
  const { data: order_id } = await main('/teens/club_member/join', application)
  // This is the stored order itself, not an answer to a request, so its status can be checked
  // after the refusal without fetching it again.
  const order = orders.get(order_id)!
  const orderInfo = payOrder(order, 'wxpay')
  await sandbox.send(1, '/sandbox/pay', { provider: 'wxpay', orderInfo })
  const { data } = await main('/tclub/member/lists?club_id=1&status=0&keyword=林予安')
  const { id: member_id } = data.list[0]
  await main('/tclub/member/approve', { club_id: 1, member_id, status: -1 })
  // The dues were paid before the refusal, so the order has to end as cancelled and not stay paid.
  expect(order.status).toBe(OrderStatus.cancelled)
  const { data: club } = await main('/teens/club/details?id=1&children_id=3')
  // The refused application remains readable with status -1.
  expect(club.member_info).toMatchObject({ status: -1 })
})

it('signs a student up for a match and lets the parent withdraw', async () => {
  const form = { match_id: 1, project_id: 1, children_id: 1, mobile: '13800000001' }
  const { data: order_id } = await main('/teens_user/order_match/submit', form)
  // The same student may not enter the same project twice.
  expect(await main('/teens_user/order_match/submit', form)).toMatchObject({ code: 0 })
  const { data: teams } = await main('/teens/match/teamLists?project_id=1&children_id=1')
  // The new team is expected at the end of the list, with the student as its one player and in
  // role 1.
  expect(teams.at(-1)).toMatchObject({ join_count: 1, user_info: { team_role: 1 } })

  // Reads the first row, so it relies on the newest order leading the list.
  const state = async () => {
    const { data } = await main('/teens_user/order_match/lists?children_id=1')
    return data.list[0].order_state
  }
  const order = { order_id, children_id: 1 }
  expect(await state()).toBe(1)
  await main('/teens_user/order_match/refund', { ...order, content: '临时有事' })
  // Asking for a refund moves the order from 1 to -2, and taking the request back restores 1, so
  // withdrawing from the match stays reversible until someone decides.
  expect(await state()).toBe(-2)
  await main('/teens_user/order_match/cancelRefund', order)
  expect(await state()).toBe(1)
})

it('refunds a student’s order once the merchant agrees, who may refuse at first', async () => {
  // The merchant's answer comes through a sandbox route as member 0 and names no order, so it
  // applies to the refund that is waiting.
  const merchant = (act: string) => sandbox.send(0, '/sandbox/merchant', { act })
  const { data: order_id } = await main('/teens_user/order_match/submit', {
    match_id: 1,
    project_id: 1,
    children_id: 1,
    mobile: '13800000001',
  })
  const ask = () =>
    main('/teens_user/order_match/refund', { order_id, children_id: 1, content: '临时有事' })
  const order = async () =>
    (await sandbox.send(1, `/new/api/v1/order/detail?order_id=${order_id}`)).data
  const standing = async () =>
    (await main('/teens_user/order_match/lists?children_id=1')).data.list[0]

  await ask()
  // One request is already waiting, so a second is turned away until the merchant has answered.
  expect(await ask()).toMatchObject({ code: 0 })
  expect(await order()).toMatchObject({ statusName: '待退款', refundinfo: { status: 1 } })
  await merchant('refuse')
  expect(await standing()).toMatchObject({ order_desc: '已报名' })
  // The refund has an id of its own, which the order carries as refundid and the detail route
  // expects as id.
  const { refundid: id } = await order()
  const { data } = await main('/mall/refund_order/CheckRefundOrderDetail', { id })
  expect(data.refunddetail).toMatchObject({
    reasonname: '临时有事',
    shoprefusereason: '名额已确认，教练和物资均已安排',
  })

  // A refusal is not final: the entry stood again in between, and the parent may ask once more.
  await ask()
  await merchant('agree')
  expect(await order()).toMatchObject({ statusName: '已取消', refundinfo: { status: 2 } })
  const { data: teams } = await main('/teens/match/teamLists?project_id=1&children_id=1')
  // Teams carry user_info when the student belongs to them, so none may have it once the refund is
  // agreed.
  expect(teams.some(({ user_info }: { user_info: unknown }) => user_info)).toBe(false)
  expect(await standing()).toMatchObject({ order_desc: '已取消' })
})

it('takes nobody into a match that is full', async () => {
  const match = youthMatches.get(1)!
  // The stored match is changed directly. A limit of 1 makes it full because it already has
  // players, so even a first entry is refused.
  match.max_quantity = 1
  const form = { match_id: 1, project_id: 1, children_id: 1, mobile: '13800000001' }
  const answer = await main('/teens_user/order_match/submit', form)
  expect(answer).toMatchObject({ code: 0, msg: '该赛事名额已满' })
})

it('counts the runs of a homework that keep its rule', async () => {
  const done = async () =>
    (await sandbox.send(1, '/new/api/v1/tj/homework/sportList?student_id=3')).data
  // Seconds, not milliseconds, as the upload expects.
  const end_time = Math.round(Date.now() / 1000)
  // Builds a run from its distance and its pace in seconds for each unit of distance: 2 at 420
  // lasts 840 seconds. The age moves the end back in time; steps of 2000 seconds keep the runs
  // from overlapping, as the longest lasts 840.
  const run = async (distance: number, pace: number, age: number) => {
    const duration = distance * pace
    const end = end_time - age
    const track = { speedlist: [pace], tracklist: [{ latitude: 30 }] }
    const time = { duration, begin_time: end - duration, end_time: end }
    const purpose = { type: 1, student_id: 3, homework_id: 2 }
    await main('/v1/run/upload/run', { ...purpose, ...time, ...track, distance })
  }
  // The five runs sit at the edges of the rule: 299 is just too fast, 421 just too slow and 0.9
  // just too short, while 300 and 420 are the bounds themselves and count. That leaves 2
  // completed.
  await run(1, 299, 0)
  await run(1, 421, 2000)
  await run(0.9, 360, 4000)
  await run(1, 300, 6000)
  await run(2, 420, 8000)
  // Homework 2 is the second row; the third stays at 0, which shows that a run counts for the
  // homework it names and no other.
  expect(await done()).toMatchObject([{}, { completed_num: 2 }, { completed_num: 0 }, {}])
})

/**
 * A complete application that is accepted as it stands, so a test can spoil one field and know the
 * refusal comes from it. Dues of '0' count as an answer, not as a missing field.
 */
const applicant = {
  imgs: ['/a.jpg'],
  club_name: '浪花少年冲浪俱乐部',
  club_type: 2,
  avatar: '/b.jpg',
  province_code: '330000',
  city_code: '330900',
  district_code: '330902',
  location: '滨海路1号',
  admin_name: '林晓翎',
  admin_ID: '330902199206150020',
  admin_phone: '13800000001',
  dues: '0',
  project: 1,
  explain: '冲浪',
  agency_prove: '/c.jpg',
  idcard_front: '/d.jpg',
  idcard_reverse: '/e.jpg',
}

// The first row differs from the valid number only in its last digit, the check digit, so a test
// of length alone would let it through.
it.each([
  ['admin_ID', '330902199206150021', '请填写正确的管理员身份证号'],
  ['idcard_front', '', '请上传身份证正面'],
])('takes no club without a valid %s', async (field, value, msg) => {
  const application = { ...applicant, [field]: value }
  expect(await main('/tclub/index/settleIn', application)).toMatchObject({ code: 0, msg })
})

it('admits a club after its review; a refused one frees its name', async () => {
  const apply = () => main('/tclub/index/settleIn', applicant)
  const clubs = async () => (await main('/teens_user/club/manageLists')).data.list.length
  // Counted before applying, since the member already manages clubs and only the difference
  // matters.
  const before = await clubs()
  expect(await apply()).toMatchObject({ code: 1 })
  // The first application is still waiting and holds the name, even against its own applicant.
  expect(await apply()).toMatchObject({ code: 0 })
  await sandbox.send(1, '/sandbox/review', { accept: 0 })
  expect(await apply()).toMatchObject({ code: 1 })
  // A club that is refused or waiting is not among the managed ones, so the count has not moved
  // yet.
  expect(await clubs()).toBe(before)
  await sandbox.send(1, '/sandbox/review', { accept: 1 })
  expect(await clubs()).toBe(before + 1)
})

// The first entry of each row only fills the title; rows without a body send none.
it.each([
  ['a stranger reads a student', '/teens_user/member_child/details?id=1'],
  [
    'a stranger signs a student up',
    '/teens_user/order_course/submit',
    { course_id: 2, children_id: 3 },
  ],
  ['a stranger manages a club', '/tclub/member/lists?club_id=1'],
  ['a stranger edits a club', '/tclub/index/edit', { club_id: 1, name: '别人的俱乐部' }],
  ['a stranger cancels a withdrawal', '/tclub/cash/cancel', { id: 6 }],
])('refuses when %s', async (_case, path, body?: object) => {
  // The routes word their refusals differently, so the start of the message is matched. This also
  // tells a refusal for lack of rights from one about a missing field.
  const msg = expect.stringMatching(/^(您不|您没有|没有找到)/)
  expect(await main(path, body, 2)).toMatchObject({ code: 0, msg })
})
