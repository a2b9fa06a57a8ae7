import { expect, test } from 'vitest'
import { prompts, showDialog } from './prompts'

test('a second tap asks no question twice', async () => {
  const question = { title: '兑换', content: '确认要兑换吗？' }
  const first = showDialog(question)
  expect(await showDialog(question)).toBe(false)
  expect(prompts.dialogs).toHaveLength(1)
  prompts.dialogs[0]!.answer(true)
  expect(await first).toBe(true)
})
