import { reactive } from 'vue'
import { answerOf, refusalOf } from '@/common/answers'
import { hideLoading, showLoading, showToast } from '@/runtime/prompts'
import { SECOND } from '@/values/elapsed'
import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'

/** How long a member waits before asking for another code. */
const WAIT = 60

interface SmsCodeOptions {
  url: string
  /** What the code is for, as the back end numbers it. */
  type: number
  /** The button's text before the first code. */
  text?: string
  /** Shows the back end's message also when the code is on its way. */
  confirmed?: boolean
  /** What the user reads then in its place. */
  sent?: string
  /** The button's text while the member waits, from the start on. */
  waiting?(seconds: number): string
  /** The button's text once the member has waited. */
  again?: string
  /** What the user reads when no answer came. */
  unanswered?: string
  /** Counts from the tap on, whatever comes of it; the back end alone judges the number. */
  atOnce?: boolean
}

export interface SmsCode {
  /** For the button that asks for a code: what it does, or how long the member has to wait. */
  text: string
  /** True while no other code can be asked for. */
  counting: boolean
  /** Sends a code to a phone number. */
  send(phone: string): Promise<void>
}

/**
 * Asks for SMS codes, one a minute.
 *
 *     data: () => ({ phone: '', sms: smsCode({ url, type: 1, text: '获取验证码' }) })
 *     <van-button @click="sms.send(phone)">{{ sms.text }}</van-button>
 */
export function smsCode(options: SmsCodeOptions): SmsCode {
  const { url, type, text = '', confirmed, sent, unanswered, waiting, atOnce } = options
  const { again = '再次获取验证码' } = options
  let sending = false

  const sms: SmsCode = reactive({
    text,
    counting: false,
    async send(phone: string) {
      if (!atOnce && phone.length !== 11) return void showToast('请输入正确手机号码', 'none', 3000)
      if (sms.counting || sending) return
      sending = true
      if (atOnce) runCode()
      showLoading('正在发送')
      try {
        const answer = answerOf(
          await request.request({
            url,
            method: 'POST',
            data: { type, phone },
          }),
        )
        if (answer?.code !== 1) throw refusalOf(answer)
        const news = sent ?? (confirmed && answer.msg)
        if (news) void showToast(news, 'none', 3000)
        if (!atOnce) runCode()
      } catch (reason) {
        showFailure(reason, unanswered)
      } finally {
        hideLoading()
        sending = false
      }
    },
  })

  /**
   * Reads the clock at every step: a phone that sleeps meanwhile skips some of them. One that was set back ends
   * the wait.
   */
  function runCode(): void {
    sms.counting = true
    const start = Date.now()
    const timer = setInterval(step, SECOND)
    if (waiting) step()

    function step() {
      const waited = Date.now() - start
      const left = waited < 0 ? -1 : WAIT - Math.round(waited / SECOND)
      sms.counting = atOnce ? left > 0 : left >= 0
      sms.text = sms.counting ? (waiting?.(left) ?? `${left + 1}s后重新获取`) : again
      if (!sms.counting) clearInterval(timer)
    }
  }

  return sms
}
