import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { loseAnswer } from '../scripts/faults.ts'
import { expect, test } from './appTest.ts'

test.use({ loggedIn: true, actionTimeout: 8000 })

const picture = {
  name: '1.png',
  mimeType: 'image/png',
  buffer: readFileSync('public/static/detault-avatar.png'),
}

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click()

async function attachPicture(page: Page) {
  await press(page, '图片/视频')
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

interface Submission {
  name: string
  page: string
  /** What is filled in before the tap. */
  fill?(page: Page): Promise<unknown>
  button: string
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
    button: '发布',
    address: '**/dynamic/release',
    unknown: '请到个人主页查看是否已发布',
    known: '发布成功',
  },
  {
    name: 'A comment on a post',
    page: '/packageB/dynamic/detail?id=1',
    async fill(page) {
      await press(page, '评论')
      await page.getByRole('textbox', { name: '评论' }).fill('只评一次')
    },
    button: '发布',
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
    button: '发布',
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
    button: '发送',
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
    button: '立即充值',
    address: '**/card/doRecharge',
    unknown: '请查看基金余额',
    known: '360.00',
  },
  {
    name: 'Joining a walk',
    page: '/packageA/run/enroll-step?id=1',
    button: '马上报名',
    address: '**/friendship/join',
    unknown: '请刷新后查看',
    known: '开始运动',
  },
  {
    name: 'Joining an activity',
    page: '/packageA/activity/activity-signup?id=9',
    fill: (page) => fillIn(page, { 姓名: '林晓翎' }),
    button: '提交报名',
    address: '**/Order_Activity/submit',
    unknown: '请到“我的订单”查看',
    known: '恭喜您报名成功',
  },
  {
    name: 'A team for a competition',
    page: '/packageA/activity/competition-signup?match_id=1&name=羽毛球公开赛',
    fill: (page) => describeTeam(page, '澄屿大学'),
    button: '创建队伍',
    address: '**/match/leader/signUp',
    unknown: '再次提交时会先查找您的队伍',
    known: '欢迎加入 海风队 队伍',
  },
  {
    name: 'A team for a youth match',
    page: '/teenagers/match/match-sign?id=1&title=篮球联赛',
    fill: (page) => describeTeam(page, '澄屿中学'),
    button: '创建队伍',
    address: '**/match_leader/signUp',
    unknown: '再次提交时会先查找该队伍',
    known: '报名成功',
  },
  {
    name: 'A check-in',
    page: '/packageE/entrancearea/signin/coin-task',
    button: '立即签到',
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
    button: '确认新增',
    address: '**/user/address/add',
    unknown: '请刷新地址列表查看',
    known: '新增成功',
  },
]

for (const { name, page: path, fill, button, address, unknown, known } of submissions) {
  test(`${name} whose answer is lost is made once`, async ({ page, faults }) => {
    let sent = 0
    await page.goto(path)
    await fill?.(page)
    const bringBack = await loseAnswer(page, address)
    await page.route(address, (route) => {
      sent++
      return route.fallback()
    })
    await press(page, button)
    await expect(page.getByText(unknown)).toBeVisible()
    await bringBack()
    await press(page, button)
    await expect(page.getByText(known).last()).toBeVisible()
    expect(sent).toBe(1)
    faults.length = 0
  })
}
