import { inCents, isAmount } from '@/domains/paying/amounts'

export const ALIPAY = 1

export const payoutModes = [
  { label: '支付宝', value: ALIPAY, sample: 'alipay' },
  { label: '微信支付', value: 2, sample: 'wx' },
]

/** Where the money goes. */
interface Payee {
  account: string
  /** The picture of the code by which the payee is paid. */
  qrcode: string
}

export interface PayoutForm {
  money: string
  /** A value of `payoutModes`; 0 until one is chosen. */
  mode: number
  payees: Record<number, Payee>
  captcha: string
  remarks: string
}

/** What is sent. */
interface TeenClubCashForm
  extends Payee, Pick<PayoutForm, 'money' | 'mode' | 'captcha' | 'remarks'> {
  club_id: string
  bank: string
  user: string
}

/** Only Alipay knows payees by an account. */
export function payoutRequest(club_id: string, form: PayoutForm): TeenClubCashForm {
  const { money, mode, payees, captcha, remarks } = form
  const { account, qrcode } = payees[mode]!
  const payee = { qrcode, account: mode === ALIPAY ? account : '', bank: '', user: '' }
  return { club_id, money, mode, captcha, remarks, ...payee }
}

/** What is missing or wrong before a club's money can be asked for; empty when nothing is. */
export function payoutFault(form: PayoutForm, balance: number | string): string {
  const { money, mode, payees, captcha } = form
  if (!money) return '请输入提现金额'
  if (!isAmount(money)) return '提现金额格式不正确'
  if (!inCents(money)) return '提现金额应大于0'
  if (inCents(money) > inCents(balance)) return '超出余额啦!'
  if (!mode) return '请选择提现方式'
  if (!payees[mode]?.qrcode) return '请上传收款二维码'
  return captcha ? '' : '请填写验证码'
}
