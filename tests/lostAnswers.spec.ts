import { readFileSync } from 'node:fs'
import type { Page, Request } from '@playwright/test'
import { expect, relaunch, test } from './appTest.ts'
import { upload } from './applying.ts'
import { loseAllBut, loseAnswer, loseNetwork } from './badNetwork.ts'

test.use({ loggedIn: true })

const picture = {
  name: '1.png',
  mimeType: 'image/png',
  buffer: readFileSync('public/static/detault-avatar.png'),
}

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click()

async function attachPicture(page: Page, button = '图片/视频') {
  await press(page, button)
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('选择图片').click()
  await (await chooser).setFiles([picture])
}

/** Fills in the texts of a form by their labels. */
async function fillIn(page: Page, texts: Record<string, string>) {
  for (const [name, text] of Object.entries(texts)) {
    await page.getByRole('textbox', { name }).fill(text)
  }
}

async function describeTeam(page: Page, unit: string) {
  const leader = { 队伍名称: '海风队', 领队姓名: '林晓翎', 领队手机: '13800000001' }
  await fillIn(page, { ...leader, 教练员姓名: '陈教练', 教练员手机: '13800000008' })
  await page.getByRole('textbox', { name: '认证机构' }).click()
  await press(page, unit)
  await press(page, '确认')
}

/** Opens a draft of a meet-up in three weeks. */
async function openDraft(page: Page, name: string) {
  const day = new Date(Date.now() + 21 * 86_400_000).toISOString().slice(0, 10)
  const draft = {
    name,
    content: '一起来玩',
    imgs: ['/static/detault-avatar.png'],
    projects: [{ name: '', price: 0, max_count: '8' }],
    min_count: '3',
    latitude: 30,
    longitude: 122,
    start_time: `${day} 15:00`,
    end_time: `${day} 17:00`,
    join_stop_time: `${day} 12:00`,
    cancel_time: `${day} 12:00`,
  }
  await page.waitForFunction(() => window.lanling)
  await page.evaluate(
    (text) => void window.lanling!.storage.set('trendy_draft', text),
    JSON.stringify(draft),
  )
  await relaunch(page, '/packageE/entrancearea/trendy/release')
  await press(page, '确定')
}

interface Submission {
  name: string
  page: string
  /** What is filled in before the tap. */
  fill?(page: Page): Promise<unknown>
  /** The buttons of one try. */
  taps: string[]
  /** The request that creates something. */
  address: string
  /** What the member reads while nobody knows what became of it. */
  unknown: string
  /** What the member reads after another tap. */
  known: string | RegExp
}

const submissions: Submission[] = [
  {
    name: 'A post with a picture',
    page: '/packageB/dynamic/publish',
    async fill(page) {
      await attachPicture(page)
      await page.getByLabel('正文').fill('只发一次')
    },
    taps: ['发布'],
    address: '**/dynamic/release',
    unknown: '请到个人主页查看是否已发布',
    known: '发布成功',
  },
  {
    name: 'A comment on a post',
    page: '/packageB/dynamic/detail?id=1',
    async fill(page) {
      await page.getByRole('button', { name: /^评论/ }).click()
      await page.getByRole('textbox', { name: '评论' }).fill('只评一次')
    },
    taps: ['发布'],
    address: '**/SendDynamicComment',
    unknown: '请刷新评论查看是否已发布',
    known: '评论发送成功',
  },
  {
    name: 'A comment on the news',
    page: '/packageB/news/detail?id=1',
    async fill(page) {
      await press(page, '你想说点什么')
      await page.getByRole('textbox', { name: '评论' }).fill('只评一次')
    },
    taps: ['发布'],
    address: '**/comment/doSend',
    unknown: '请刷新评论查看是否已发布',
    known: '发布成功',
  },
  {
    name: 'A comment on a competition',
    page: '/packageA/activity/competition-comment-more?id=1',
    async fill(page) {
      await press(page, /说点什么吧/)
      await page.getByRole('textbox').last().fill('只评一次')
    },
    taps: ['发送'],
    address: '**/home/comment/setComment',
    unknown: '请刷新评论查看是否已发布',
    known: '只评一次',
  },
  {
    name: 'A top-up of the sports fund',
    page: '/packageC/gov/fund-detail',
    async fill(page) {
      await press(page, '显示金额')
      await press(page, '基金充值')
      await page.getByPlaceholder('请输入6位卡密').fill('260815')
    },
    taps: ['立即充值'],
    address: '**/card/doRecharge',
    unknown: '请查看基金余额',
    known: '360.00',
  },
  {
    name: 'A ballot',
    page: '/packageC/vote/detail?id=6&type=2&cid=1',
    fill: (page) => page.getByRole('listitem').first().click(),
    taps: ['投票(1)'],
    address: '**/doVote',
    unknown: '请刷新后查看',
    known: '已投票',
  },
  {
    name: 'Joining a walk',
    page: '/packageA/run/enroll-step?id=1',
    taps: ['马上报名'],
    address: '**/friendship/join',
    unknown: '请刷新后查看',
    known: '开始运动',
  },
  {
    name: "Joining an organisation's activity",
    page: '/packageC/gov/activity-detail?id=6',
    taps: ['马上报名'],
    address: '**/gov/activity/join',
    unknown: '请重新打开本页查看',
    known: '开始运动',
  },
  {
    name: 'Joining an activity',
    page: '/packageA/activity/activity-signup?id=9',
    fill: (page) => fillIn(page, { 姓名: '林晓翎' }),
    taps: ['提交报名'],
    address: '**/Order_Activity/submit',
    unknown: '请到“我的订单”查看',
    known: '恭喜您报名成功',
  },
  {
    name: 'A team for a competition',
    page: '/packageA/activity/competition-signup?match_id=1&name=羽毛球公开赛',
    fill: (page) => describeTeam(page, '澄屿大学'),
    taps: ['创建队伍'],
    address: '**/match/leader/signUp',
    unknown: '再次提交时会先查找您的队伍',
    known: '欢迎加入 海风队 队伍',
  },
  {
    name: 'A team for a youth match',
    page: '/teenagers/match/match-sign?id=1&title=篮球联赛',
    fill: (page) => describeTeam(page, '澄屿中学'),
    taps: ['创建队伍'],
    address: '**/match_leader/signUp',
    unknown: '再次提交时会先查找该队伍',
    known: '报名成功',
  },
  {
    name: 'A meet-up that is called like an earlier one',
    page: '/packageE/entrancearea/trendy/trendy',
    fill: (page) => openDraft(page, '匹克球双打体验'),
    taps: ['发布'],
    address: '**/tide-play/manage/create',
    unknown: '请在我发布的活动里查看',
    known: '发布成功',
  },
  {
    name: 'A check-in',
    page: '/packageE/entrancearea/signin/coin-task',
    taps: ['立即签到'],
    address: '**/user/sign/doSign',
    unknown: '没有收到签到结果',
    known: '翎币+10',
  },
  {
    name: 'A delivery address',
    page: '/packageE/mall/address/address',
    async fill(page) {
      await press(page, '新建收货地址')
      await fillIn(page, { 收货姓名: '林晓翎', 手机号码: '13800000001' })
      await page.getByRole('textbox', { name: '选择地区' }).click()
      await press(page, '确认')
      await page.getByPlaceholder('请输入详细地址如门牌号等').fill('望潮路 18 号 302 室')
    },
    taps: ['确认新增'],
    address: '**/user/address/add',
    unknown: '请刷新地址列表查看',
    known: '新增成功',
  },
  {
    name: 'Joining a campaign',
    page: '/packageA/activity-enroll?id=6',
    taps: ['马上报名'],
    address: '**/campaign/join',
    unknown: '请刷新后查看',
    known: '报名成功',
  },
  {
    name: 'Joining a club',
    page: '/packageB/club/detail?id=7',
    async fill(page) {
      await press(page, '加入')
      await fillIn(page, { 加入理由: '想学反手' })
    },
    taps: ['确定加入'],
    address: '**/clubjoin/join',
    unknown: '请刷新后查看',
    known: '审核中',
  },
  {
    name: 'A message to the hosts of a meet-up',
    page: '/packageA/activity/leave-message?id=4',
    async fill(page) {
      await press(page, '写留言')
      await page.getByRole('textbox').fill('需要自带车吗？')
    },
    taps: ['发送'],
    address: '**/guestbook/create',
    unknown: '请刷新留言查看',
    known: '发布成功',
  },
  {
    name: 'A run shared as a post',
    page: '/packageC/constitution/run-detail?id=1',
    taps: ['分享', '运动圈'],
    address: '**/setArticle',
    unknown: '请到个人主页查看是否已分享',
    known: '分享成功',
  },
  {
    name: 'Feedback',
    page: '/packageE/setting/feedback-add',
    async fill(page) {
      await press(page, '产品卡顿')
      await page.getByPlaceholder('请详细描述反馈内容').fill('地图打开很慢')
    },
    taps: ['提交反馈'],
    address: '**/suggest/submit',
    unknown: '请在反馈记录里查看',
    known: '提交成功，感谢您的反馈',
  },
  {
    name: 'A report of a venue',
    page: '/packageA/gym/info?id=1',
    async fill(page) {
      await press(page, '举报')
      await press(page, '价格问题')
      await page.getByLabel('请输入您的举报理由').fill('周末的价格与公示的不一致')
    },
    taps: ['确定'],
    address: '**/publicize/report',
    unknown: '请在举报记录里查看',
    known: '举报成功',
  },
  {
    name: 'A card for its code',
    page: '/packageE/entrancearea/Kabaw/Moneychanger/Moneychanger',
    fill: (page) => page.getByLabel('卡密').fill('202600000000000005'),
    taps: ['确认兑换', '确定'],
    address: '**/ExchangeCard',
    unknown: '请查看兑换记录',
    known: '卡号：202600000000000005',
  },
  {
    name: 'A trial card',
    page: '/packageA/gym/ExperienceCard/ExperienceCard?id=1',
    taps: ['立即领取'],
    address: '**/GetSelfSupportExperienceCard',
    unknown: '请在卡包里查看',
    known: '领取成功',
  },
  {
    name: 'A refund',
    page: '/packageE/order/list',
    async fill(page) {
      await page.getByRole('article').filter({ hasText: '翎动羽毛球馆' }).first().click()
      await press(page, '申请退款')
      await page.getByPlaceholder('请输入申请退款说明').fill('临时有事')
    },
    taps: ['提交申请'],
    address: '**/order/refund',
    unknown: '请在订单里查看',
    known: '申请已提交',
  },
]

interface LostSubmission extends Submission {
  how: string
  lose: typeof loseNetwork
  /** What is asked at the second try, and how the member answers. */
  question?: string
  reply?: string
}

const found = { question: '是您上次提交的吗', reply: '是，已经提交过了' }
const counted = { question: '它可能已经计入', reply: '不用了' }

/** Where only the request itself arrived, nobody knows what was there before it. */
const blindly: Record<string, Partial<LostSubmission>> = {
  'A post with a picture': found,
  'A delivery address': found,
  'A card for its code': { ...counted, known: '请查看兑换记录' },
  // The figures that show are read anew.
  'A top-up of the sports fund': counted,
  'A ballot': counted,
  'Joining a walk': {},
}

const lost: LostSubmission[] = [
  ...submissions.map((one) => ({ ...one, how: 'whose answer is lost', lose: loseNetwork })),
  ...Object.entries(blindly).map(([name, asked]) => ({
    ...submissions.find((one) => one.name === name)!,
    how: 'of which nothing but the request arrived',
    lose: loseAllBut,
    ...asked,
  })),
]

for (const one of lost) {
  test(`${one.name} ${one.how} is made once`, async ({ page, faults, quiet }) => {
    const { taps, address, question, reply } = one
    let sent = 0
    await page.goto(one.page)
    await one.fill?.(page)
    await quiet()
    const bringBack = await one.lose(page, address)
    await page.route(address, (route) => {
      sent++
      return route.fallback()
    })
    for (const button of taps) await press(page, button)
    await expect(page.getByText(one.unknown)).toBeVisible()
    await bringBack()
    for (const button of taps) await press(page, button)
    if (question) await expect(page.getByText(question)).toBeVisible()
    if (reply) await press(page, reply)
    await expect(page.getByText(one.known).last()).toBeVisible()
    expect(sent).toBe(1)
    faults.length = 0
  })
}

test('A post that arrives after its connection broke is not sent again, nor changed meanwhile', async ({
  page,
  faults,
}) => {
  const posts = submissions.find(({ name }) => name === 'A post with a picture')!
  const requests: Request[] = []
  await page.goto(posts.page)
  await posts.fill!(page)
  await page.route(posts.address, (route) => {
    requests.push(route.request())
    return route.abort()
  })
  await press(page, '发布')
  await expect(page.getByText('网络错误')).toBeVisible()
  await press(page, '发布')
  await expect(page.getByRole('button', { name: '正在提交' })).toBeVisible()
  const text = page.getByLabel('正文')
  const before = await text.inputValue()
  await page.keyboard.type('302')
  await text.click({ force: true })
  await page.keyboard.type('302')
  await expect(text).toHaveValue(before)
  await page.request.fetch(requests[0]!)
  await expect(page.getByText('发布成功')).toBeVisible()
  expect(requests).toHaveLength(1)
  faults.length = 0
})

test('A vote whose answer is lost uses up no second one unasked', async ({
  page,
  faults,
  quiet,
}) => {
  await page.goto('/packageE/ticketcollection/ticketcollection?id=2')
  const entrant = page.getByRole('article').filter({ hasText: '投票给TA' }).first()
  await entrant.waitFor()
  await quiet()
  const votes = async () => Number(/已获票数：(\d+)/.exec(await entrant.innerText())![1])
  const before = await votes()
  await loseAnswer(page, '**/ticket/opaction')
  await entrant.getByRole('button', { name: '投票给TA' }).click()
  await expect.poll(votes).toBe(before + 1)
  await entrant.getByRole('button', { name: '投票给TA' }).click()
  await expect(page.getByText('仍要再次投票吗？')).toBeVisible()
  await press(page, '取消')
  await quiet()
  expect(await votes()).toBe(before + 1)
  faults.length = 0
})

const meanwhile = [
  {
    name: 'A coach’s hour that another member took',
    page: '/packageB/appointment/appointment?orderid=1&instructorid=1',
    async fill(page: Page) {
      await page.locator('.day-strip__day--marked').last().click()
      await page.getByRole('button', { name: /¥/ }).first().click()
    },
    button: '锁定时间段',
    address: '**/arrange/opsubscribe',
    state: '**/arrange/opdate',
    change: (answer: string) => answer.replaceAll(/"price":\d+/g, '"price":""'),
  },
  {
    name: 'A booking that was used',
    page: '/packageE/order/list',
    async fill(page: Page) {
      await page.getByRole('article').filter({ hasText: '翎动羽毛球馆' }).first().click()
      await press(page, '申请退款')
    },
    button: '提交申请',
    address: '**/order/refund',
    state: '**/order/detail*',
    change: (answer: string) => answer.replace('"status":1', '"status":2'),
  },
  {
    name: 'A team whose name another leader took',
    page: '/teenagers/match/match-sign?id=1&title=篮球联赛',
    fill: (page: Page) => describeTeam(page, '澄屿中学'),
    button: '创建队伍',
    address: '**/match_leader/signUp',
    state: '**/match_leader/lists*',
    change: (answer: string) => answer.replace('澄中蓝鲸队', '海风队'),
  },
]

for (const { name, page: path, fill, button, address, state, change } of meanwhile) {
  test(`${name} while the request got lost is no success`, async ({ page, faults }) => {
    await page.goto(path)
    await fill(page)
    let isLost = false
    await page.route(address, (route) => {
      // The coach’s bookings are listed at the same address.
      if (route.request().postDataJSON().optype === 3) return route.fallback()
      isLost = true
      return route.abort()
    })
    await page.route(state, async (route) => {
      const response = await route.fetch()
      const body = await response.text()
      await route.fulfill({ response, body: isLost ? change(body) : body })
    })
    await press(page, button)
    await expect(page.getByText('网络错误')).toBeVisible()
    faults.length = 0
  })
}

const written = [
  'A post with a picture',
  'A comment on a post',
  'A message to the hosts of a meet-up',
]

const sharedVideo = {
  name: 'A challenge’s video shared as a post',
  page: '/packageA/challenge/video-flow?challengeId=1',
  fill: undefined,
  taps: ['分享', '运动圈'],
  address: '**/ReleaseDynamic',
  known: /我分享了\[.*\]的视频/,
}

for (const { name, page: path, fill, taps, address, known } of [
  ...submissions.filter((one) => written.includes(one.name)),
  sharedVideo,
]) {
  test(`${name} is made once when a server gives up before the back end`, async ({
    page,
    faults,
  }) => {
    let sent = 0
    await page.goto(path)
    await fill?.(page)
    await page.route(address, async (route) => {
      sent++
      await route.fetch()
      await route.fulfill({ status: 504, json: { code: 504, msg: 'Gateway Timeout' } })
    })
    for (const button of taps) await press(page, button)
    await expect(page.getByText(known).last()).toBeVisible()
    expect(sent).toBe(1)
    faults.length = 0
  })
}

interface ChangedSubmission extends Omit<Submission, 'taps'> {
  /** Adds a picture after a try without an answer. */
  change(page: Page): Promise<void>
  tap: string
  settled(page: Page): Promise<void>
}

const addPicture = (page: Page) =>
  upload(page, page.getByRole('button', { name: /(添加|上传)图片/ }))

const changed: ChangedSubmission[] = [
  {
    name: 'A post',
    page: '/packageB/dynamic/publish',
    async fill(page) {
      await attachPicture(page)
      await page.getByLabel('正文').fill('只发一次')
    },
    change: (page) => attachPicture(page, '1 / 9'),
    tap: '发布',
    address: '**/dynamic/release',
    unknown: '请到个人主页查看是否已发布',
    known: '发布成功',
    async settled(page) {
      await expect(page.locator('.post-body .post-media > *')).toHaveCount(2)
      await page.goto('/packageE/timeline?id=1')
      await expect(page.getByText('只发一次')).toHaveCount(1)
    },
  },
  {
    name: 'A team for a competition',
    page: '/packageA/activity/competition-signup?match_id=1&name=羽毛球公开赛',
    fill: (page) => describeTeam(page, '澄屿大学'),
    change: (page) => fillIn(page, { 队伍名称: '海风二队' }),
    tap: '创建队伍',
    address: '**/match/leader/signUp',
    unknown: '再次提交时会先查找您的队伍',
    known: '欢迎加入 海风二队 队伍',
    settled: async () => {},
  },
  {
    name: 'A team whose coach has another number',
    page: '/packageA/activity/competition-signup?match_id=1&name=羽毛球公开赛',
    fill: (page) => describeTeam(page, '澄屿大学'),
    change: (page) => fillIn(page, { 教练员手机: '13800000009' }),
    tap: '创建队伍',
    address: '**/match/leader/signUp',
    unknown: '再次提交时会先查找您的队伍',
    known: '之后的修改只计入了队伍名称',
    async settled(page) {
      await press(page, '确定')
      await expect(page.getByText('欢迎加入 海风队 队伍')).toBeVisible()
    },
  },
  {
    ...submissions.find(({ name }) => name === 'A delivery address')!,
    change: (page) => page.getByPlaceholder('请输入详细地址如门牌号等').fill('望潮路 20 号'),
    tap: '确认新增',
    async settled(page) {
      await expect(page.getByText('望潮路 20 号')).toBeVisible()
      await expect(page.getByText('望潮路 18 号 302 室')).toBeHidden()
    },
  },
  {
    name: 'A challenge',
    page: '/packageA/challenge/create',
    async fill(page) {
      await fillIn(page, { 挑战主题: '开合跳', 挑战期限: '3' })
      await page.getByLabel('挑战项目', { exact: true }).click()
      await press(page, '瑜伽')
    },
    change: (page) => fillIn(page, { 挑战期限: '5' }),
    tap: '创建挑战',
    address: '**/battle/subject/add',
    unknown: '请到“挑战广场”查看',
    known: '要再创建一个吗？',
    async settled(page) {
      await press(page, '不用了')
      await expect(page.getByText('暂未录制视频')).toBeVisible()
    },
  },
  {
    ...submissions.find(({ name }) => name === 'A refund')!,
    change: (page) => page.getByPlaceholder('请输入申请退款说明').fill('下雨了'),
    tap: '提交申请',
    known: '之后修改的退款说明没有计入',
    async settled(page) {
      await press(page, '确定')
      await expect(page.getByText('申请已提交')).toBeVisible()
    },
  },
  {
    name: 'A refund of goods',
    page: '/packageE/orderlist/orderlist?status=2',
    async fill(page) {
      await page.locator('.order-card:visible', { hasText: '澜翎保温运动水壶' }).click()
      await press(page, '申请退款')
      await page.getByText('请选择退款原因').click()
      await press(page, '确认')
    },
    change: addPicture,
    tap: '提交申请',
    address: '**/ApplyRefundOrderSubmit',
    unknown: '请在售后记录里查看',
    known: '之后修改的内容没有计入',
    async settled(page) {
      await press(page, '确定')
      await expect(page.getByText('正在等待商家审核中')).toBeVisible()
    },
  },
  {
    name: 'Feedback',
    page: '/packageE/setting/feedback-add',
    async fill(page) {
      await press(page, '产品卡顿')
      await page.getByPlaceholder('请详细描述反馈内容').fill('地图打开很慢')
    },
    change: addPicture,
    tap: '提交反馈',
    address: '**/suggest/submit',
    unknown: '请在反馈记录里查看',
    known: '要再提交一次吗？',
    async settled(page) {
      await press(page, '不用了')
      await expect(page.getByText('提交成功，感谢您的反馈')).toBeVisible()
    },
  },
]

for (const { name, page: path, fill, change, tap, address, unknown, known, settled } of changed) {
  test(`${name} that is changed after a lost answer is not made twice`, async ({
    page,
    faults,
  }) => {
    await page.goto(path)
    await fill?.(page)
    const bringBack = await loseNetwork(page, address)
    await press(page, tap)
    await expect(page.getByText(unknown)).toBeVisible()
    await bringBack()
    await change(page)
    await press(page, tap)
    await expect(page.getByText(known)).toBeVisible()
    await settled(page)
    faults.length = 0
  })
}

const turns: {
  name: string
  page: string
  address: string
  /** What is read after a lost answer, and is lost as well. */
  reading?: string
  off: { name: string; pressed?: boolean }
  on: { name: string; pressed?: boolean }
}[] = [
  {
    name: 'A venue',
    page: '/packageA/gym/info?id=1',
    address: '**/collection/doCollect',
    off: { name: '收藏' },
    on: { name: '取消收藏' },
  },
  {
    name: 'A fan',
    page: '/packageE/entrancearea/fans/fans',
    address: '**/CollectionDynamic',
    off: { name: '回关' },
    on: { name: '互相关注' },
  },
  {
    name: 'An article',
    page: '/packageA/news/detail?id=1',
    address: '**/article/doLike',
    off: { name: '点赞', pressed: false },
    on: { name: '点赞', pressed: true },
  },
  {
    name: 'A piece of news',
    page: '/packageB/news/detail?id=1',
    address: '**/news/doCollect',
    reading: '**/news/detail**',
    off: { name: '收藏', pressed: false },
    on: { name: '收藏', pressed: true },
  },
  {
    name: 'A comment on the news',
    page: '/packageB/news/detail?id=5',
    address: '**/news/comment/doLike',
    reading: '**/news/comment/page**',
    off: { name: '点赞', pressed: false },
    on: { name: '取消点赞' },
  },
  {
    name: 'A thing in the mall',
    page: '/packageE/mall/detail?id=1',
    address: '**/CollectionGoods',
    off: { name: '收藏', pressed: false },
    on: { name: '已收藏' },
  },
]

for (const { name, page: path, address, reading, off, on } of turns) {
  test(`${name} is as the second tap wants it, although the first had counted`, async ({
    page,
    faults,
    quiet,
  }) => {
    await page.goto(path)
    const marked = page.getByRole('button', on)
    const button = page.getByRole('button', off).first()
    await expect(button).toBeVisible()
    await quiet()
    const before = await marked.count()
    await loseAnswer(page, address)
    if (reading) await loseAnswer(page, reading)
    for (let tap = 0; tap < 2; tap++) {
      await button.click()
      await quiet()
    }
    await expect(marked).toHaveCount(before + 1)
    await page.reload()
    await expect(marked).toHaveCount(before + 1)
    faults.length = 0
  })
}
