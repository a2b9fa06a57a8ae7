import { expect, test, vi } from 'vitest'
import { leavePrompts, prompts, showDialog } from './prompts'

test('a second tap asks no question twice', async () => {
  const question = { title: '兑换', content: '确认要兑换吗？' }
  const first = showDialog(question)
  expect(await showDialog(question)).toBe(false)
  expect(prompts.dialogs).toHaveLength(1)
  prompts.dialogs[0]!.answer(true)
  expect(await first).toBe(true)
})

test('another page takes away the questions of the one before, but none that belongs to no page', async () => {
  vi.useFakeTimers()
  let stays = true
  const ofPage = showDialog({ content: '确认取消报名吗？' })
  const ofApp = showDialog({ content: '登录已过期', stays: () => stays })
  vi.advanceTimersByTime(1000)
  leavePrompts()
  expect(await ofPage).toBe(false)
  expect(prompts.dialogs.map(({ content }) => content)).toEqual(['登录已过期'])
  stays = false
  leavePrompts()
  expect(await ofApp).toBe(false)
  vi.useRealTimers()
})
