import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { day } from '../seeded.ts'
import { moveCoins } from './coinRecords.ts'
import type { Member } from './members.ts'

/** What each day of an unbroken streak pays; after the last one it starts over. */
const COINS = [5, 10, 10, 10, 20, 20, 50]

interface CheckIn {
  id: number
  member_id: number
  day: string
}

const checkIns = new Collection<CheckIn>(() =>
  [-3, -2, -1].map((offset) => ({ member_id: 1, day: day(offset) })),
)

const hasCheckedIn = ({ id }: Member, date = day()) =>
  Boolean(checkIns.find((one) => one.member_id === id && one.day === date))

/** The days of the current streak, from 1 to 7; 0 when it is broken. */
function streakOf(member: Member): number {
  let days = 0
  const last = hasCheckedIn(member) ? 0 : -1
  while (hasCheckedIn(member, day(last - days))) days++
  return days && ((days - 1) % COINS.length) + 1
}

export const checkedInToday = (member: Member) => hasCheckedIn(member)

export function checkInState(member: Member) {
  const continuousDays = streakOf(member)
  const scoreList = COINS.map((coin, index) => ({
    days: index + 1,
    coin,
    signin_state: Number(index < continuousDays),
  }))
  return { continuousDays, scoreList }
}

export function checkIn(member: Member): void {
  if (hasCheckedIn(member)) refuse('今日已签到')
  checkIns.add({ member_id: member.id, day: day() })
  moveCoins(member, COINS[streakOf(member) - 1]!, '每日签到')
}
