import { expect, test, vi } from 'vitest'

const phone = vi.hoisted(() => ({ text: '', questions: 0, leave: () => {} }))

vi.mock('./system.ts', () => ({ isPhone: true, platform: 'ios' }))
vi.mock('@capacitor/app', () => ({
  App: { addListener: (_event: string, hear: () => void) => (phone.leave = hear) },
}))
vi.mock('@capacitor/clipboard', () => ({
  Clipboard: {
    async read() {
      phone.questions++
      return { value: phone.text }
    },
    write: async ({ string }: { string: string }) => void (phone.text = string),
  },
}))

const { glanceAtClipboard, readClipboard, writeClipboard } = await import('./clipboard')

test('an iPhone is asked once for what was copied elsewhere, and whenever the member wants it', async () => {
  phone.text = '邀请'
  expect(await glanceAtClipboard()).toBe('邀请')
  expect(await glanceAtClipboard()).toBe('')
  expect(phone.questions).toBe(1)
  expect(await readClipboard()).toBe('邀请')

  phone.leave()
  expect(await glanceAtClipboard()).toBe('邀请')
  await writeClipboard('own')
  expect(await glanceAtClipboard()).toBe('own')
  expect(await glanceAtClipboard()).toBe('')
})
