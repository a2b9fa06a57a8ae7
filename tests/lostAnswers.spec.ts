import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { loseAnswer } from '../scripts/faults.ts'
import { expect, test } from './appTest.ts'

test.use({ loggedIn: true })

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

interface Submission {
  name: string
  page: string
  /** What is filled in before the tap. */
  fill?(page: Page): Promise<unknown>
  tap(page: Page): Promise<unknown>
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
    tap: (page) => press(page, '发布'),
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
    tap: (page) => press(page, '发布'),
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
    tap: (page) => press(page, '发布'),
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
    tap: (page) => press(page, '发送'),
    address: '**/home/comment/setComment',
    unknown: '请刷新评论查看是否已发布',
    known: '只评一次',
  },
]

for (const { name, page: path, fill, tap, address, unknown, known } of submissions) {
  test(`${name} whose answer is lost is made once`, async ({ page, faults }) => {
    let sent = 0
    await page.goto(path)
    await fill?.(page)
    const bringBack = await loseAnswer(page, address)
    await page.route(address, (route) => {
      sent++
      return route.fallback()
    })
    await tap(page)
    await expect(page.getByText(unknown)).toBeVisible()
    await bringBack()
    faults.length = 0
    await tap(page)
    await expect(page.getByText(known)).toBeVisible()
    expect(sent).toBe(1)
  })
}
