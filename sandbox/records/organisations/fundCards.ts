import { refuse } from '../../answers.ts'
import { Collection, onReset } from '../collection.ts'
import { members } from '../members/members.ts'
import { moveFund } from './fundRecords.ts'
import type { Staff } from './staff.ts'

/** A card with which the staff of an organisation top up their sports fund. */
interface FundCard {
  id: number
  tenant_id: number
  password: string
  /** In yuan. */
  amount: number
  /** Who has used it; 0: nobody yet. */
  member_id: number
}

export const fundCards = new Collection<FundCard>(() => [
  { tenant_id: 1, password: '260815', amount: 100, member_id: 0 },
  { tenant_id: 1, password: '073942', amount: 50, member_id: 0 },
  { tenant_id: 1, password: '518366', amount: 200, member_id: 0 },
  { tenant_id: 2, password: '995210', amount: 100, member_id: 0 },
])

const MOST_GUESSES = 5
const PAUSE = 3_600_000

/** When each member has sent a wrong password. */
const guesses = new Map<number, number[]>()
onReset(() => guesses.clear())

/** Pays a card's amount into the fund of one of the staff. */
export function redeemFundCard({ member_id, tenant_id }: Staff, password: string): number {
  const recent = (guesses.get(member_id) ?? []).filter((time) => time > Date.now() - PAUSE)
  if (recent.length >= MOST_GUESSES) refuse('卡密错误次数过多，请一小时后再试')
  const card = fundCards.find((one) => one.tenant_id === tenant_id && one.password === password)
  if (!card || card.member_id) {
    guesses.set(member_id, [...recent, Date.now()])
    return refuse(card ? '该卡密已被使用' : '卡密不正确，请核对')
  }
  card.member_id = member_id
  moveFund(members.get(member_id)!, card.amount, '基金充值卡', 0, '管理员')
  return card.amount
}
