/*
 * Closes accounts and ties them to the messenger or unties them. Every check of a closure comes
 * before its first change, so a refusal leaves the member logged in and reachable.
 */
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { bindMessenger, isBoundToMessenger, unbindMessenger } from '../records/messengerBindings.ts'
import { endTokensOf } from '../records/tokens.ts'

const CANCEL_ACCOUNT = 6

/** Nothing is deleted yet: a member who logs in again within a week has the account back. */
function cancelAccount(call: Call) {
  const { member } = call
  if (call.number('type') !== CANCEL_ACCOUNT) refuse('不支持的操作')
  if (call.number('userid') !== member.id) refuse('只能注销自己的帐号')
  if (member.balance > 0) refuse('您的钱包还有余额，请先提现后再注销')
  member.push_id = ''
  // Ends the member's tokens on other phones as well, not just the one of this call.
  endTokensOf(member)
}

export default answers({
  main: {
    '/user/public/oplogin': cancelAccount,
    '/v1/member/checkBindWx': ({ member }) => ({ is_bind: Number(isBoundToMessenger(member)) }),
  },
  new: {
    '/v1/member/bindWx': (call) => {
      const { member } = call
      // Read for its refusal alone: the code must be there, but its value is not used.
      call.text('code', '缺少微信授权码')
      bindMessenger(member)
    },
    '/v1/member/unbindWx': ({ member }) => unbindMessenger(member),
  },
})
