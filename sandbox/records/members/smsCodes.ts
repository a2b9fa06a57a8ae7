import { randomInt } from 'node:crypto'
import { refuse } from '../../answers.ts'
import { MINUTE } from '../../../src/values/elapsed.ts'
import { Collection } from '../collection.ts'

interface SmsCode {
  id: number
  phone: string
  code: string
  expires: number
}

/** The codes that are still valid; a member's later code replaces the earlier one. */
export const smsCodes = new Collection<SmsCode>()

export function sendSmsCode(phone: string) {
  if (!/^1\d{10}$/.test(phone)) refuse('请输入正确的手机号')
  forget(phone)
  const code = String(randomInt(100_000, 1_000_000))
  smsCodes.add({ phone, code, expires: Date.now() + 5 * MINUTE })
  console.log(`SMS to ${phone}: ${code}`)
}

/** Refuses a code that is wrong or too old; `use` lets a right one count only once. */
export function checkSmsCode(phone: string, code: string, use = true) {
  const sent = smsCodes.find((one) => one.phone === phone)
  if (!sent || sent.code !== code || sent.expires < Date.now()) refuse('验证码错误或已过期')
  if (use) forget(phone)
}

function forget(phone: string) {
  for (const { id } of smsCodes.filter((one) => one.phone === phone)) smsCodes.remove(id)
}
