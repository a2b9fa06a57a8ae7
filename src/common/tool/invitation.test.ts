// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { readInvitation, writeInvitation } from './invitation'

it('writes an invitation as other phones read it', () => {
  expect(writeInvitation('海边晨跑', { roomId: '12', sessionId: '345' })).toBe(
    `澜翎运动·邀请您加入直播
直播主题：海边晨跑

#房间号：ZQ12ZQ345ZQ

复制后打开澜翎运动App即可参与`,
  )
})

// Removing the mark from “ZZQQ” once leaves a new “ZQ”, which would shift the parts of the split;
// the title must be stripped until none remains.
it.each(['海边晨跑', '', 'ZQ杯', 'ZZQQ', 'ZQZQ Z'])('reads the invitation to “%s”', (title) => {
  const invitation = { roomId: '12', sessionId: '345' }
  expect(readInvitation(writeInvitation(title, invitation))).toEqual(invitation)
})

// Four parts are needed: “ZQ12ZQ3” splits into three, “ZQ12ZQ3ZQ4ZQ” into five.
it.each([
  'ZQ12ZQ0ZQ',
  'ZQ12ZQ00ZQ',
  'ZQ12ZQZQ',
  'ZQ1&a=2ZQ3ZQ',
  'ZQ12ZQ3',
  'ZQ12ZQ3ZQ4ZQ',
  '随便写写',
])('takes “%s” for no invitation', (text) => expect(readInvitation(text)).toBeUndefined())
