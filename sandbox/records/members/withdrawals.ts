import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { Collection } from '../collection.ts'
import { DAY } from '../../../src/values/elapsed.ts'
import { checkSmsCode } from './smsCodes.ts'

const WithdrawalStatus = { cancelled: -1, pending: 0, paid: 1 } as const
const STATUS_NAMES: Record<number, string> = { '-1': '已取消', 0: '审核中', 1: '已到账' }

/** Ways to be paid out, by the names and numbers that the app sends. */
export const PAYOUT_MODES: Record<string, string> = { 1: '支付宝', 2: '微信', 3: '银行卡' }
const MODE_NAMES: Record<string, string> = { alipay: '1', wxpay: '2', bank: '3' }

export const CASH_LIMITS = { min_cash_money: 10, max_cash_money: 5000, cash_rate: 0.006 }

/** Whose money it is, such as "member 1" or "venue 3". */
type Wallet = `${'member' | 'venue' | 'club'} ${number}`

interface Withdrawal {
  id: number
  /** Who asked for it. */
  wallet: Wallet
  /** Whose balance it comes from: a club's money lies with its manager. */
  payer: Wallet
  /** In yuan. */
  money: number
  mode: string
  bank: string
  user: string
  account: string
  /** The picture of the payee's code. */
  qrcode: string
  remarks: string
  status: number
  /** Seconds since 1970. */
  create_time: number
}

/** Sums of yuan are compared in cents: 100.1 - 30.2 is a little less than 69.9. */
const inCents = (yuan: number) => Math.round(yuan * 100)

const now = () => Math.floor(Date.now() / 1000)

const paidOut = (wallet: Wallet, money: number, days: number) => ({
  wallet,
  payer: wallet,
  money,
  mode: '1',
  bank: '',
  user: '林晓翎',
  account: '13800000001',
  qrcode: '',
  remarks: '',
  status: WithdrawalStatus.paid as number,
  create_time: now() - (days * DAY) / 1000,
})

const ofClub = { payer: 'member 1', qrcode: '/pictures/qrcode.png' } as const

export const withdrawals = new Collection<Withdrawal>(() => [
  paidOut('member 1', 60, 41),
  paidOut('venue 1', 2600, 33),
  paidOut('venue 1', 3100, 3),
  { ...paidOut('club 1', 800, 64), ...ofClub },
  { ...paidOut('club 1', 1200, 30), ...ofClub, mode: '2', account: '' },
  { ...paidOut('club 1', 50, 1), ...ofClub, status: WithdrawalStatus.pending },
])

export const withdrawalsFrom = (wallet: Wallet): Withdrawal[] =>
  withdrawals.filter((one) => one.wallet === wallet).toReversed()

/** What is asked for, but not yet paid out. */
export const frozenIn = (wallet: Wallet): number =>
  withdrawals
    .filter(({ payer, status }) => payer === wallet && status === WithdrawalStatus.pending)
    .reduce((total, { money }) => total + money, 0)

/** Asks for a withdrawal; the member confirms it by SMS code. */
export function askWithdrawal(
  call: Call,
  wallet: Wallet,
  balance: number,
  payer = wallet,
): Withdrawal {
  const { member } = call
  const money = call.number('money', '请填写提现金额')
  const mode = call.text('mode', '请选择提现方式')
  const { min_cash_money, max_cash_money } = CASH_LIMITS
  if (money < min_cash_money || money > max_cash_money) {
    refuse(`单次提现金额应在 ${min_cash_money} 到 ${max_cash_money} 元之间`)
  }
  if (money !== inCents(money) / 100) refuse('提现金额最多两位小数')
  if (inCents(money) > inCents(balance) - inCents(frozenIn(payer))) refuse('可提现余额不足')
  const known = MODE_NAMES[mode] ?? mode
  if (!PAYOUT_MODES[known]) refuse('请选择提现方式')
  if (!call.text('account') && !call.text('qrcode')) refuse('请填写收款账号或上传收款码')
  checkSmsCode(member.mobile, call.text('captcha', '请填写手机验证码'))
  return withdrawals.add({
    wallet,
    payer,
    money,
    mode: known,
    bank: call.text('bank'),
    user: call.text('user'),
    account: call.text('account'),
    qrcode: call.text('qrcode'),
    remarks: call.text('remarks') || call.text('remark'),
    status: WithdrawalStatus.pending,
    create_time: now(),
  })
}

export const withdrawalFrom = (wallet: Wallet, id: number): Withdrawal =>
  withdrawalsFrom(wallet).find((one) => one.id === id) ?? refuse('没有找到该提现申请')

export function cancelWithdrawal(withdrawal: Withdrawal) {
  if (withdrawal.status !== WithdrawalStatus.pending) refuse('该提现申请不能取消')
  withdrawal.status = WithdrawalStatus.cancelled
}

export const withdrawalRecord = ({ wallet: _wallet, payer: _payer, ...row }: Withdrawal) => ({
  ...row,
  orderID: `TX${row.create_time}${row.id}`,
  receive_type: Number(row.mode),
  mode_name: PAYOUT_MODES[row.mode],
  status_name: STATUS_NAMES[row.status],
})

/** What the last withdrawals of each kind said of the payee. */
export function payeeOf(wallet: Wallet) {
  const last = (mode: string) => withdrawalsFrom(wallet).find((one) => one.mode === mode)
  const [aliPay, wxPay, bank] = ['1', '2', '3'].map(last)
  return {
    aliPay: { account: aliPay?.account ?? '', qrcode: aliPay?.qrcode ?? '' },
    wxPay: { qrcode: wxPay?.qrcode ?? '' },
    bank: { bank: bank?.bank ?? '', user: bank?.user ?? '', account: bank?.account ?? '' },
  }
}
