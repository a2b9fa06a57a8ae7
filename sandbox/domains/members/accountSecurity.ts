/*
 * Lets a logged-in member close their account and bind or unbind the messenger. The handlers check
 * the request and leave the change itself to the records.
 */
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { closeAccount } from '../../records/members/accountClosing.ts'
import {
  bindMessenger,
  isBoundToMessenger,
  unbindMessenger,
} from '../../records/members/messengerBindings.ts'

const CANCEL_ACCOUNT = 6

function cancelAccount(call: Call) {
  const { member } = call
  if (call.number('type') !== CANCEL_ACCOUNT) refuse('不支持的操作')
  // The number sent must be the caller's own, so the request can close no other account.
  if (call.number('userid') !== member.id) refuse('只能注销自己的帐号')
  closeAccount(member)
}

export default answers({
  main: {
    '/user/public/oplogin': cancelAccount,
    '/v1/member/checkBindWx': ({ member }) => ({ is_bind: Number(isBoundToMessenger(member)) }),
  },
  new: {
    '/v1/member/bindWx': (call) => {
      const { member } = call
      // Only demands that a code was sent; the binding itself goes by the member.
      call.text('code', '缺少微信授权码')
      bindMessenger(member)
    },
    '/v1/member/unbindWx': ({ member }) => unbindMessenger(member),
  },
})
