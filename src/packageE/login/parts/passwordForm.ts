import { reactive } from 'vue'
import { isUnanswered } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { smsCode } from '@/pageKit/smsCode'
import { submitGuard } from '@/pageKit/submitGuard'
import { showToast } from '@/runtime/prompts'

const UNANSWERED = '网络错误！'
const PROBABLY_SET = '密码可能已经修改，请用新密码登录试试'

/**
 * Sets a new password in two steps: the member proves the phone number with an SMS code, then
 * chooses the password. `finish` runs once it is set.
 */
export function passwordForm(phone: string, finish: () => Promise<unknown>) {
  let answerLost = false
  const form = reactive({
    /** 1: phone and code; 2: the new password as well. */
    step: 1,
    phone,
    code: '',
    password: '',
    confirmation: '',
    sms: smsCode({ url: config.getVerCode, type: 3, text: '获取验证码', unanswered: UNANSWERED }),
    sending: submitGuard({ once: true }),

    submit() {
      const mistake = form.step === 2 && check()
      if (mistake) return void showToast(mistake, 'none', 3000)
      void form.sending.run(form.step === 1 ? verify : change, (reason) =>
        showFailure(reason, UNANSWERED),
      )
    },
  })

  /** Names the first mistake. */
  function check(): string | undefined {
    if (!form.phone) return '请填写手机号'
    if (!form.code) return '请填写验证码'
    if (form.code.length !== 6) return '请输入6位数的验证码'
    if (!form.password) return '请填写密码'
    if (form.password.length < 6) return '请输入至少6位数的密码'
    if (form.password !== form.confirmation) return '确认密码与新密码不一致'
    return undefined
  }

  async function verify() {
    await send(config.forget)
    form.step = 2
    form.sending.free()
  }

  /** A code counts once: where it is refused after a lost answer, it has set the password. */
  async function change() {
    try {
      await send(config.forgetTwo, { password: form.password })
    } catch (reason) {
      if (isUnanswered(reason)) answerLost = true
      else if (answerLost) throw PROBABLY_SET
      throw reason
    }
    await finish()
  }

  const send = (url: string, values = {}) =>
    request.send(url, { phone: form.phone, captcha: form.code, ...values })

  return form
}
