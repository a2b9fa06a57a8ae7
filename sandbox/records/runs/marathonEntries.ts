/*
 * Offers marathon sign-ups for sale and lets races that a member has paid for begin early. The
 * offer is registered with the orders when this module loads. Whether somebody has signed up is
 * read from the orders alone, so a seeded runner without an order counts as not entered.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { addressRecord, ownAddress } from '../addresses.ts'
import type { Member } from '../members/members.ts'
import { verifiedCertificate } from '../members/certificates.ts'
import { isPaid, type Offer, ordersFor, sell } from '../orders/orders.ts'
import { sendKit } from '../orders/raceKits.ts'
import { seconds } from '../seeded.ts'
import {
  type Marathon,
  marathonOf,
  marathonPackages,
  MarathonStatus,
  marathons,
  statusOf,
} from './marathons.ts'

/** The member's sign-up, paid or to be paid. */
export const entryOf = ({ id }: Marathon, member?: Member) =>
  ordersFor(ORDER_TYPE.MARATHON, id).find(({ member_id }) => member_id === member?.id)

function offer(call: Call, member: Member): Offer {
  const marathon = marathonOf(call.number('marathon_id', '请选择赛事'))
  if (statusOf(marathon) !== MarathonStatus.signUp) refuse('该赛事不在报名时间内')
  if (entryOf(marathon, member)) refuse('您已报名该赛事')
  if (marathon.is_real) verifiedCertificate(member)
  const chosen = marathonPackages.get(call.number('package_id', '请选择活动套餐'))
  // Catches an unknown package as well: chosen is then undefined, which never equals the
  // marathon's id.
  if (chosen?.marathon_id !== marathon.id) return refuse('请选择该赛事的套餐')
  const address = addressRecord(ownAddress(member, call.text('address_id', '请选择收货地址')))
  return {
    title: marathon.name,
    image: marathon.thumbnail,
    price: chosen.price,
    goodsInfo: { id: marathon.id, name: chosen.name, num: 1, package_id: chosen.id, address },
  }
}

sell(ORDER_TYPE.MARATHON, { offer, paid: sendKit })

/** Lets the races begin for which the member has signed up: an hour ago, as if time had passed. */
export function startRaces(member: Member): string[] {
  // An entry that is not yet paid does not make a race start.
  const waiting = marathons.filter((marathon) => {
    const entry = entryOf(marathon, member)
    return entry && isPaid(entry) && statusOf(marathon) < MarathonStatus.running
  })
  // The start time alone is moved. statusOf tests it before the sign-up period, so a race still
  // open for sign-up counts as running at once.
  for (const marathon of waiting) marathon.start_time = seconds(-1 / 24)
  return waiting.map(({ name }) => name)
}
