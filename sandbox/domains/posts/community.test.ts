// @vitest-environment node
import { expect, it } from 'vitest'
import { testSandbox } from '../../testSandbox.ts'

const { main } = testSandbox()

it.each([
  '/home/Match/lists',
  '/home/raceinfo/lists?match_id=4',
  '/match/player/lists?match_id=1&project_id=1',
  '/match/schedule/lists?project_id=1',
  '/home/Activity/lists',
  '/home/Activity/joinList?id=1',
  '/home/club/lists?type=2',
  '/home/club/mylists?type=1',
  '/club/member/applyClubJoinList?club_id=1',
  '/home/article/hotLists?type=3',
  '/home/article/attentionLists?type=0',
  '/home/article_topic/lists',
  '/home/Index/searchUser?keyword=海',
  '/user/message/todoList',
])('has believable rows for %s', async (path) => {
  const { code, data } = await main(1, path)
  expect(code).toBe(1)
  // The code alone would not reveal an empty list, so each path must bring at least one row for
  // member 1.
  expect(data.list.length).toBeGreaterThan(0)
  // The total covers all pages and the list just one, so the total may be larger but never
  // smaller.
  expect(data.total).toBeGreaterThanOrEqual(data.list.length)
})

it('shows results when a competition has ended, not before', async () => {
  // Asked as member 0, since results do not depend on who looks.
  const ended = await main(0, '/home/Match/projectResult?id=4&progrom_id=8')
  expect(ended.data).toMatchObject({ error: '', data: { 0: { rank: 1 } } })
  // The call itself carries the reason in `error` next to an empty `data`, so a client can show
  // why nothing is listed.
  const open = await main(0, '/home/Match/projectResult?id=1&progrom_id=1')
  expect(open.data).toMatchObject({ data: [], error: '结果还未出来，请耐心等待' })
})

it('signs up for a free activity at once, and only once', async () => {
  const form = {
    id: 1,
    progrom_id: 1,
    expenses: 0,
    username: '林晓翎',
    sex: 2,
    phone: '13800000001',
  }
  // The number of people is read before the sign-up and compared afterwards, so the test does not
  // depend on how many the records start with.
  const { data: before } = await main(1, '/home/Activity/detail?id=1')
  const order = await main(1, '/user/Order_Activity/submit', form)
  expect(order).toMatchObject({ code: 1, data: expect.any(Number) })
  const { data: after } = await main(1, '/home/Activity/detail?id=1')
  expect(after).toMatchObject({ is_pay: 1, people_number: before.people_number + 1 })
  // The same form is sent again unchanged, so only the existing sign-up can be the reason for the
  // refusal.
  expect(await main(1, '/user/Order_Activity/submit', form)).toMatchObject({ msg: '您已报名' })
})

it('prices a competition itself', async () => {
  // The client claims a cost of 0. If that were believed, the entry would be complete at once, as
  // with the free activity above.
  const form = { id: 1, progrom_id: 1, expenses: 0, username: '林晓翎', phone: '13800000001' }
  expect((await main(1, '/user/Order_Match/submit', form)).code).toBe(1)
  const { data } = await main(1, '/match/project/details?project_id=1')
  // The order was accepted, yet the entry shows order id 0, which means that payment is still
  // awaited.
  expect(data.player_info.order.id, 'not entered before the payment').toBe(0)
})

it('takes a member into a club when a manager agrees', async () => {
  const club_id = 1
  const applied = await main(2, '/home/club_join/myClubJoinInfo?club_id=1')
  // An application that member 2 already has is withdrawn first, so that the next line makes a new
  // one whose id is known.
  if (applied.data) await main(2, '/home/club_join/unjoin', { join_id: applied.data.id })
  const { data: club_join_id } = await main(2, '/home/club_join/setClubJoin', { club_id })
  const decision = { club_id, club_join_id, status: 1 }
  // The applicant tries to approve the application and is refused. This must come before the
  // manager's decision, because the application has to be still open for the refusal to say
  // anything.
  expect(await main(2, '/club/member/handleClubJoin', decision)).toMatchObject({ code: 0 })
  expect(await main(1, '/club/member/handleClubJoin', decision)).toMatchObject({ code: 1 })
  expect((await main(2, '/home/club/detail?id=1')).data.join).toMatchObject({ status: 1 })
})

it('asks for the dues of a club before its managers see the application', async () => {
  const club_id = 11
  // For this club the answer is the id of an order for the dues, not the id of a join, as the next
  // check confirms.
  const order = await main(1, '/home/club_join/setClubJoin', { club_id, type: 2 })
  const { data } = await main(1, '/home/club/detail?id=11')
  expect(data.join).toMatchObject({ status: 0, pay_status: 0, order_id: order.data })
  // Applying again while the dues are unpaid must not create a second order; the member is pointed
  // to the first.
  const again = await main(1, '/home/club_join/setClubJoin', { club_id, type: 2 })
  expect(again).toMatchObject({ code: 0, msg: '您有一笔会费待支付' })
})

it('publishes a post that others like, and keeps private ones to their author', async () => {
  // `photo_urls: 0` says that there are no pictures, and the quotes in the content are there to
  // test escaping.
  const post = { content: '今天的"海"很平', type: 0, photo_urls: 0, club_id: 0, topic_id: 7 }
  const { data: id } = await main(1, '/home/article/setArticle', post)
  await main(2, '/home/article/setArticleRecord', { article_id: id, type: 1 })
  // Read by the member who liked it: `like` is that member's own mark, `like_num` the count of
  // all. The quotes come back as `&quot;`.
  expect((await main(2, `/home/article/detail?id=${id}`)).data).toMatchObject({
    content: '今天的&quot;海&quot;很平',
    like: 1,
    like_num: 1,
    topic: { id: 7 },
  })
  // Level 2 is the private one. The author is checked too, because a post that nobody could open
  // would also pass the check for member 2.
  const secret = await main(1, '/home/article/setArticle', { ...post, display_level: 2 })
  expect((await main(1, `/home/article/detail?id=${secret.data}`)).code).toBe(1)
  expect((await main(2, `/home/article/detail?id=${secret.data}`)).code).toBe(0)
})

it('reviews a corrected application once, and only for its applicant', async () => {
  const form = { id: 1, name: '林晓翎', id_number: '330902199206150020', title: '一级运动员' }
  // The stranger goes first, while the application can still be corrected, so the refusal is due
  // to the person and not to the state.
  expect((await main(2, '/user/re_auth/star', form)).code).toBe(0)
  expect((await main(1, '/user/re_auth/star', form)).code).toBe(1)
  // The accepted correction puts the application back to status 0, and in that state it takes no
  // second one.
  expect((await main(1, '/user/re_auth/star', form)).code).toBe(0)
  const { data } = await main(1, '/user/message/todoDetail?id=1&object_id=1')
  expect(data).toMatchObject({ id: 1, status: 0, title: '一级运动员' })
})

it('counts the comments on a post; only their author takes them away', async () => {
  // Read as member 0 each time, so the count does not depend on the people who comment.
  const count = async () => (await main(0, '/home/article/detail?id=1')).data.comment_num
  const before = await count()
  // The content is percent-encoded before sending, as it holds an emoji.
  const comment = { id: 1, type: 1, content: encodeURIComponent('好👍') }
  const { data: parent_id } = await main(2, '/home/comment/setComment', comment)
  await main(3, '/home/comment/setComment', { ...comment, parent_id })
  // The reply counts as much as the comment it answers, which makes two.
  expect(await count()).toBe(before + 2)
  const newest = await main(2, '/home/comment/lists?id=1&type=1&sort=time')
  // The reply is nested under its parent and names the parent's author, member 2, as the one
  // replied to.
  expect(newest.data[0]).toMatchObject({ is_me: 1, child: [{ send_id: 3, reply_id: 2 }] })

  expect((await main(3, '/home/comment/delete', { comment_id: parent_id })).code).toBe(0)
  expect((await main(2, '/home/comment/delete', { comment_id: parent_id })).code).toBe(1)
  // One deletion lowers the count by two: the reply goes with its parent.
  expect(await count()).toBe(before)
})
