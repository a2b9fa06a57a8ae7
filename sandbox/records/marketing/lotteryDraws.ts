/*
 * Lets members draw prizes and keeps count of their tries. drawPrize goes through its checks and
 * picks a prize before it changes anything, then stores the draw, takes one from the stock and
 * adds a coupon where the prize is worth money. The stored draws serve both as the count of used
 * chances and as the list of prizes won, while invitations add chances for the day they were made.
 */
import type { LotteryGiftRecord } from '../../../src/packageA/market-activity/parts/lotteryGift.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { Collection } from '../collection.ts'
import { type Member, members } from '../members/members.ts'
import { coupons } from '../orders/coupons.ts'
import { day, Seeded, seconds } from '../seeded.ts'
import { ownStudent } from '../youth/students.ts'
import {
  checkPlace,
  DrawnFor,
  goodsIn,
  hasEnded,
  type Lottery,
  type LotteryGood,
  LotteryType,
} from './lotteries.ts'

/** One try of a member, with what it brought. */
interface Draw extends Required<LotteryGiftRecord> {
  lottery_id: number
  member_id: number
  /** The child it was for; 0: the member. */
  child_id: number
  lottery_good_id: number
  isPrize: boolean
  day: string
}

const draws = new Collection<Draw>()

/** Who has opened a lottery that somebody had shared: each counts once. */
interface Invitation {
  id: number
  lottery_id: number
  member_id: number
  guest: string
  day: string
}

const invitations = new Collection<Invitation>()

/** The most that invitations can add a day. */
const MOST_EARNED = 3

const own = (lottery: Lottery, member: Member) => (one: Draw | Invitation) =>
  one.lottery_id === lottery.id && one.member_id === member.id

const today = (one: { day: string }) => one.day === day()

/**
 * Counts today alone, so unused chances don't carry over. With 3 chances, 5 invitations and 4
 * draws today it gives 3 + 3 - 4 = 2.
 */
export function chancesLeft(lottery: Lottery, member: Member): number {
  const used = draws.filter(own(lottery, member)).filter(today).length
  const earned = invitations.filter(own(lottery, member)).filter(today).length
  return Math.max(0, lottery.chances + Math.min(earned, MOST_EARNED) - used)
}

export function countInvitation(lottery: Lottery, host: number, guest: string) {
  const member = members.get(host)
  if (!member || guest === String(host)) return
  // Looks at every day, not just today: a guest who comes back tomorrow adds nothing for the same
  // host and lottery.
  const isKnown = invitations.filter(own(lottery, member)).some((one) => one.guest === guest)
  if (!isKnown) {
    invitations.add({ lottery_id: lottery.id, member_id: host, guest, day: day() })
  }
}

/** What the member has won, newest first. */
export const prizesOf = (member: Member, isIn: (lottery_id: number) => boolean) =>
  draws
    .filter(
      ({ member_id, lottery_id, isPrize }) =>
        member_id === member.id && isPrize && isIn(lottery_id),
    )
    .toReversed()
    .map(({ id, lottery_id, lottery_good_id, good_name, create_time }) => ({
      id,
      lottery_id,
      lottery_good_id,
      good_name,
      create_time,
    }))

/**
 * Blanks are told by their name, so it must match the text in the goods table exactly.
 */
const isBlank = ({ good_name }: LotteryGood) => good_name === '谢谢参与'

/** Draws on the grid and the wheel; a gift is named by the member. */
function chosenPrize(lottery: Lottery, member: Member, child_id: number, wanted: number) {
  const goods = goodsIn(lottery)
  if (lottery.type !== LotteryType.gifts) {
    // The count of all draws is part of the seed text, so the text changes with each stored draw.
    const seeded = new Seeded(`${member.id} draws in ${lottery.id} once more: ${draws.all.length}`)
    // Blanks have a stock of 0 and must stay in the draw; a prize that has run out drops out.
    return seeded.pick(goods.filter((one) => one.stock || isBlank(one)))
  }
  const gift = goods.find(({ id }) => id === wanted) ?? refuse('没有找到该奖品')
  if (!gift.stock) refuse('该奖品已领完')
  // Held per child, so a member with enough chances can take the same gift once for each of two
  // children.
  const isHeld = draws
    .filter(own(lottery, member))
    .some((one) => one.lottery_good_id === gift.id && one.child_id === child_id)
  return isHeld ? refuse('您已领取过该奖品') : gift
}

/** A refused try costs no chance. */
export function drawPrize(call: Call, lottery: Lottery): LotteryGood {
  const { member } = call
  if (hasEnded(lottery)) refuse('本次抽奖已结束，请您参加下次抽奖')
  const child =
    lottery.draw_type === DrawnFor.child ? ownStudent(call, 'member_child_id') : undefined
  if (child && !child.has_face) refuse('请先为学生录入人脸')
  checkPlace(lottery, { lat: call.number('latitude'), lng: call.number('longitude') })
  if (!chancesLeft(lottery, member)) refuse('没有抽奖次数了')

  const child_id = child?.id ?? 0
  // This can still refuse, so it must come before draws.add, which is what uses up a chance.
  const prize = chosenPrize(lottery, member, child_id, call.number('lottery_good_id'))
  const { id: lottery_good_id, good_name, money, factor } = prize
  draws.add({
    lottery_id: lottery.id,
    member_id: member.id,
    child_id,
    lottery_good_id,
    good_name,
    isPrize: !isBlank(prize),
    day: day(),
    create_time: Math.floor(Date.now() / 1000),
  })
  // A blank stays at 0 instead of going negative.
  if (prize.stock) prize.stock -= 1
  // The factor sets the coupon's type: 满100减30券 has a factor of 100 and becomes type 1, while
  // 10元运动券 has 0 and becomes type 2.
  if (money) {
    coupons.add({
      member_id: member.id,
      coupon_name: good_name,
      money,
      coupon_type: factor ? 1 : 2,
      factor,
      venue_id: 0,
      expire_time: seconds(30, '22:00'),
      order_id: 0,
    })
  }
  return prize
}
