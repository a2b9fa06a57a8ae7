// @vitest-environment happy-dom
import settings from '@settings'
import { expect, it, vi } from 'vitest'
import { storeLogin } from '@/common/login'
import { bus } from '@/runtime/bus'
import { serveMiniPrograms } from './miniProgramEvents'

it('gives the login to trusted mini-programs only', () => {
  storeLogin({ id: 7 }, 'secret')
  // Listening starts before any event is sent, so an answer to the stranger would be recorded too.
  const answer = vi.fn()
  bus.on('mini_program_answer', answer)
  serveMiniPrograms()
  const [trusted] = settings.trustedMiniProgramIds
  // The stranger asks first with the same request; the two differ in their app id alone.
  for (const fromAppid of ['stranger', trusted]) {
    bus.emit('simulated_mini_program_event', { fromAppid, data: { type: 1 } })
  }
  const values = { id: 7, token: 'secret' }
  // Exactly one call is expected, addressed to the listed app.
  expect(answer.mock.calls).toEqual([[{ appid: trusted, event: 'returnuserinfo', values }]])
})
