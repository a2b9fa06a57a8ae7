// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { prompts } from '@/runtime/prompts'
import { request } from '@/common/request'
import { smsCode } from './smsCode'

/**
 * The shape that `answerOf` is given in these tests: `code` 1 stands for a code on its way,
 * anything else makes `send` throw a refusal.
 */
const answer = (code: number, msg: string) => ({ statusCode: 200, data: { code, msg, data: null } })
const asked = vi.spyOn(request, 'request')
const codes = () => smsCode({ url: '/code', type: 3, text: '获取验证码' })
const PHONE = '13800000001'

// Faked timers move `Date.now()` too, and `runCode` reckons with it at every step.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  asked.mockReset()
})

test('another code can be had a minute after the last one', async () => {
  asked.mockResolvedValue(answer(1, '已发送') as never)
  const sms = codes()
  // The second call comes before the answer, when `counting` is still false; `sending` alone turns
  // it away.
  await Promise.all([sms.send(PHONE), sms.send(PHONE)])
  vi.advanceTimersByTime(1000)
  // Without `waiting` the text first changes at the first tick: 60 - 1 = 59 left, shown as `left +
  // 1`.
  expect(sms.text).toBe('60s后重新获取')
  await sms.send(PHONE)
  expect(asked).toHaveBeenCalledTimes(1)

  // 60 s have passed, so `left` is 0 and still counts; the next tick makes it -1 and ends the
  // wait.
  vi.advanceTimersByTime(59_000)
  expect(sms.text).toBe('1s后重新获取')
  vi.advanceTimersByTime(1000)
  expect(sms.text).toBe('再次获取验证码')
  await sms.send(PHONE)
  expect(asked).toHaveBeenCalledTimes(2)
})

test('a field can have its own texts, which count from the start', async () => {
  asked.mockResolvedValue(answer(1, '') as never)
  const texts = { sent: '请查收', again: '获取验证码', waiting: (left: number) => `${left} s` }
  const sms = smsCode({ url: '/code', type: 10, ...texts })
  await sms.send(PHONE)
  // `waiting` makes `runCode` step at once, so 60 is shown before any tick.
  expect([prompts.toast?.text, sms.text]).toEqual(['请查收', '60 s'])
  vi.advanceTimersByTime(60_000)
  expect(sms).toMatchObject({ text: '0 s', counting: true })
  vi.advanceTimersByTime(1000)
  expect(sms).toMatchObject({ text: '获取验证码', counting: false })
})

test('a form whose back end judges the number counts from the tap on, whatever the answer', async () => {
  asked.mockResolvedValue(answer(0, '手机号不正确') as never)
  const waiting = (left: number) => `${left}s`
  const sms = smsCode({ url: '/code', type: 12, again: '获取验证码', waiting, atOnce: true })
  const sending = sms.send('138')
  // Checked before awaiting: with `atOnce` the count starts ahead of the request, and the three
  // digits skip the length check.
  expect(sms).toMatchObject({ text: '60s', counting: true })
  await sending
  await sms.send('138')
  expect([prompts.toast?.text, asked.mock.calls.length]).toEqual(['手机号不正确', 1])
  vi.advanceTimersByTime(59_000)
  expect(sms.text).toBe('1s')
  // With `atOnce` the wait ends at `left` 0, one tick sooner than in the other forms.
  vi.advanceTimersByTime(1000)
  expect(sms).toMatchObject({ text: '获取验证码', counting: false })
})

test('a phone that slept goes on with the right time', async () => {
  asked.mockResolvedValue(answer(1, '已发送') as never)
  const sms = codes()
  await sms.send(PHONE)
  // Moves the clock without running the ticks between; the next one reads 41 s waited, 19 left.
  vi.setSystemTime(Date.now() + 40_000)
  vi.advanceTimersByTime(1000)
  expect(sms.text).toBe('20s后重新获取')
})

test('a clock that is set back ends the wait', async () => {
  asked.mockResolvedValue(answer(1, '已发送') as never)
  const sms = codes()
  await sms.send(PHONE)
  // The time waited turns negative, which `step` takes as -1 left.
  vi.setSystemTime(Date.now() - 3_600_000)
  vi.advanceTimersByTime(1000)
  expect(sms).toMatchObject({ text: '再次获取验证码', counting: false })
})

test.each([
  ['a refusal', answer(0, '发送太频繁'), '发送太频繁'],
  ['a lost network', undefined, '网络错误'],
])('%s is shown, and the member can try again', async (_case, response, text) => {
  if (response) asked.mockResolvedValue(response as never)
  else asked.mockRejectedValue({ errMsg: 'Failed to fetch', unanswered: 'cut off' })
  const sms = codes()
  await sms.send(PHONE)
  expect(prompts.toast?.text).toBe(text)
  expect(prompts.loading).toBeUndefined()
  // The failure is thrown before `runCode` is reached, so the first text stays.
  expect(sms).toMatchObject({ counting: false, text: '获取验证码' })
})
