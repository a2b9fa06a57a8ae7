/*
 * Logs members in and out, by text message code or by password. Both logins end in `loginAnswer`,
 * which grants a token and adds the member's own record. They also store the phone's `push_id`,
 * which logging out empties.
 */
import { answers, refuse } from '../answers.ts'
import { type Member, members, ownRecord, registerMember } from '../records/members.ts'
import { checkSmsCode, sendSmsCode } from '../records/smsCodes.ts'
import { endToken, grantToken } from '../records/tokens.ts'

const loginAnswer = (member: Member) => ({
  token: grantToken(member),
  user_info: ownRecord(member),
})

const byMobile = (mobile: string) => members.find((member) => member.mobile === mobile)

export default answers({
  main: {
    '/v1/user/account/sendSmsCode': (call) => sendSmsCode(call.text('phone', '请输入手机号')),
    '/user/Verification_Code/send': (call) => sendSmsCode(call.text('phone', '请输入手机号')),
    '/user/public/resetToken': (call) => {
      const { member } = call
      // The app must send its current token a second time, as `refresh_token`, to get another.
      if (call.text('refresh_token') !== call.token) refuse('登录凭证不匹配')
      return { token: grantToken(member) }
    },
    '/user/Public/logout': (call) => {
      // `member` is looked up by the token, so it has to be read before `endToken`.
      const { token, member } = call
      member.push_id = ''
      endToken(token)
    },
    '/user/profile/push': (call) => {
      call.member.push_id = call.text('push_id')
    },
  },
  new: {
    '/v1/auth/mobileLogin': (call) => {
      const mobile = call.text('mobile', '请输入手机号')
      checkSmsCode(mobile, call.text('captcha', '请输入验证码'))
      // An unknown number becomes a new member here, which is why the code is checked first.
      const member = byMobile(mobile) ?? registerMember(mobile)
      member.push_id = call.text('push_id')
      return loginAnswer(member)
    },
    '/v1/auth/accountLogin': (call) => {
      const member = byMobile(call.text('account', '请输入手机号'))
      const password = call.text('password', '请输入密码')
      // A member who has set no password is refused like one who mistypes it, and an unknown
      // number gets the same message.
      if (!member?.password || member.password !== password) return refuse('手机号或密码错误')
      member.push_id = call.text('push_id')
      return loginAnswer(member)
    },
  },
})
