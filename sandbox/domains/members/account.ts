/*
 * Handles logging in and out, codes by text message, changing or binding a mobile number and
 * resetting a password. Logins by mobile, by password and by messenger all end in a fresh token
 * with the member's own record. A messenger account not yet bound gets a ticket instead, which
 * `bindMobile` demands later together with a code for the number. Wherever a number has to be
 * proved, the code is checked before the member is looked up or created.
 */
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import {
  bindMessenger,
  grantTicket,
  isTicket,
  memberAtMessenger,
} from '../../records/members/messengerBindings.ts'
import { type Member, members, ownRecord, registerMember } from '../../records/members/members.ts'
import { checkSmsCode, sendSmsCode } from '../../records/members/smsCodes.ts'
import { endToken, endTokensOf, grantToken } from '../../records/members/tokens.ts'

/**
 * Each call grants a token, so it belongs at the end, after every check.
 */
const loginAnswer = (member: Member) => ({
  token: grantToken(member),
  user_info: ownRecord(member),
})

/**
 * Undefined for an unknown number; callers decide whether that means registering or refusing.
 */
const byMobile = (mobile: string) => members.find((member) => member.mobile === mobile)

function sendCode(call: Call) {
  sendSmsCode(call.text('phone', '请输入手机号'))
  return succeed('验证码已发送')
}

const BIND_NEW_NUMBER = 1

/** Gives a member another number, or a messenger account its first one. */
function bindMobile(call: Call) {
  const phone = call.text('phone', '请输入手机号')
  const code = call.text('code', '请输入验证码')
  // This branch needs a logged-in member; the one below serves someone who has only a ticket.
  if (call.number('type') === BIND_NEW_NUMBER) {
    const { member } = call
    checkSmsCode(phone, code)
    const owner = byMobile(phone)
    // A member may confirm their present number again; only another owner blocks it.
    if (owner && owner !== member) refuse('该手机号已被其他帐号绑定')
    member.mobile = phone
    return loginAnswer(member)
  }
  // The ticket is checked before the code, so an expired authorisation is reported first and the
  // code is not touched.
  if (!isTicket(call.record('binduserinfo').ticket)) refuse('微信授权已失效，请重新登录')
  checkSmsCode(phone, code)
  const member = byMobile(phone) ?? registerMember(phone)
  bindMessenger(member)
  return loginAnswer(member)
}

/** The member whose password is forgotten, once the code proves the number. */
function forgetfulMember(call: Call, useCode: boolean): Member {
  // Resetting takes two requests with the same code. The first passes `useCode` as false and
  // merely checks it; the second passes true. Using it up at the first step would make the second
  // fail.
  const phone = call.text('phone', '请输入手机号')
  checkSmsCode(phone, call.text('captcha', '请输入验证码'), useCode)
  return byMobile(phone) ?? refuse('该手机号尚未注册')
}

export default answers({
  main: {
    '/v1/user/account/sendSmsCode': sendCode,
    '/user/Verification_Code/send': sendCode,
    '/v1/user/account/bindMobile': bindMobile,
    '/user/Public/forget': (call) => void forgetfulMember(call, false),
    '/user/Public/passwordReset': (call) => {
      const password = call.text('password', '请输入新密码')
      // Checked before the code is used, so a password that is too short does not cost the member
      // the code.
      if (password.length < 6) refuse('密码至少6位')
      const member = forgetfulMember(call, true)
      member.password = password
      endTokensOf(member, call.token)
    },
    '/user/public/resetToken': (call) => {
      const { member, token } = call
      // The refresh token must equal the token of this very request; that one is ended before its
      // successor is granted.
      if (call.text('refresh_token') !== token) refuse('登录凭证不匹配')
      endToken(token)
      return { token: grantToken(member) }
    },
    '/user/Public/logout': (call) => {
      const { token, member } = call
      // Clearing the push id detaches the device from the member; the next login sets it again.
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
      // An unknown number is registered on the spot, so the first login is also the sign-up.
      const member = byMobile(mobile) ?? registerMember(mobile)
      member.push_id = call.text('push_id')
      return loginAnswer(member)
    },
    '/v1/auth/accountLogin': (call) => {
      const member = byMobile(call.text('account', '请输入手机号'))
      const password = call.text('password', '请输入密码')
      // A member without a password can't log in this way, not even with a matching empty one.
      // Unknown number and wrong password share one message.
      if (!member?.password || member.password !== password) return refuse('手机号或密码错误')
      member.push_id = call.text('push_id')
      return loginAnswer(member)
    },
    '/v1/auth/appWxLogin': (call) => {
      call.text('code', '缺少微信授权码')
      const member = memberAtMessenger()
      // Answers with a ticket alone and no token, which tells the app to bind a number first.
      if (!member) return { ticket: grantTicket() }
      member.push_id = call.text('push_id')
      return { ...ownRecord(member), token: grantToken(member) }
    },
  },
})
