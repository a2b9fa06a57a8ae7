/*
 * Handles payouts from a youth club's earnings, which are held as the balance of a member. A
 * request takes its money off that balance at once and waits as pending; cancelling it puts the
 * same sum back. Past requests also supply the account details offered for the next one.
 */
import type {
  TeenClubCashRecord,
  TeenClubPayeeRecord,
} from '../../../src/service/teenagers/records.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { Collection } from '../collection.ts'
import type { Member } from '../members/members.ts'
import { cents } from '../money.ts'
import { day, seconds } from '../seeded.ts'
import type { YouthClub } from './clubs.ts'

export const CashStatus = { cancelled: -1, pending: 0, paidOut: 1 } as const

/**
 * The key -1 is quoted because a negative number cannot be written as a plain property name;
 * looking it up with the number works all the same.
 */
const statusNames: Record<number, string> = { '-1': '已取消', 0: '审核中', 1: '已到账' }

interface Withdrawal {
  id: number
  club_id: number
  money: number
  /** 1 Alipay, 2 WeChat Pay. */
  mode: number
  account: string
  qrcode: string
  remarks: string
  status: number
  create_time: number
}

const withdrawal = (money: number, mode: number, daysAgo: number, status: number) => ({
  club_id: 1,
  money,
  mode,
  account: mode === 1 ? '13800000001' : '',
  qrcode: '',
  remarks: '',
  status,
  create_time: seconds(-daysAgo, '10:30'),
})

export const withdrawals = new Collection<Withdrawal>(() => [
  withdrawal(800, 1, 64, CashStatus.paidOut),
  withdrawal(1200, 2, 30, CashStatus.paidOut),
  withdrawal(50, 1, 1, CashStatus.pending),
])

export const withdrawalRow = (own: Withdrawal): TeenClubCashRecord => ({
  id: own.id,
  orderID: `TX${day().slice(0, 4)}${String(own.id).padStart(6, '0')}`,
  create_time: own.create_time,
  money: own.money,
  receive_type: own.mode,
  status: own.status,
  status_name: statusNames[own.status]!,
  remarks: own.remarks,
})

/** Where the club's money went the last time, for each way of paying out. */
export function payeeOf(club: YouthClub): TeenClubPayeeRecord {
  // Takes the last matching request in the collection's order. A club without one gets empty
  // strings.
  const last = (mode: number) =>
    withdrawals.filter((own) => own.club_id === club.id && own.mode === mode).at(-1)
  return {
    aliPay: { account: last(1)?.account ?? '', qrcode: last(1)?.qrcode ?? '' },
    wxPay: { qrcode: last(2)?.qrcode ?? '' },
    bank: { bank: '', user: '', account: '' },
  }
}

export function withdraw(call: Call, club: YouthClub, member: Member): number {
  const money = call.number('money', '请填写提现金额')
  const mode = call.number('mode')
  if (money <= 0) refuse('请填写提现金额')
  if (money > member.balance) refuse('超出余额')
  if (mode !== 1 && mode !== 2) refuse('请选择提现方式')
  // All checks come before this, and the texts are read before the row is added. The balance drops
  // only afterwards: 500 less a request of 120 leaves 380 straight away, so the same money cannot
  // be requested twice while the first request is pending.
  const request = withdrawals.add({
    club_id: club.id,
    money,
    mode,
    account: call.text('account'),
    qrcode: call.text('qrcode', '请上传提现二维码'),
    remarks: call.text('remarks').slice(0, 150),
    status: CashStatus.pending,
    create_time: seconds(),
  })
  member.balance = cents(member.balance - money)
  return request.id
}

/** Takes a pending request back; its money returns to the balance. */
export function cancelWithdrawal(request: Withdrawal, member: Member) {
  // Only a pending request may pass, otherwise a second cancellation would credit the money again.
  // The member must be the one whose balance was charged.
  if (request.status !== CashStatus.pending) refuse('该提现申请已处理')
  request.status = CashStatus.cancelled
  member.balance = cents(member.balance + request.money)
}
