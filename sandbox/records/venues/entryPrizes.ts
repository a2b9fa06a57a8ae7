/*
 * Lists a member's free entries to venues in the shape that the prize page reads. A prize stores
 * its last day and whether it was used; status, venue name and times are derived at each reading,
 * so a prize expires without any update.
 */
import { readSeconds } from '../../../src/values/dates.ts'
import { Collection } from '../collection.ts'
import { DEMO_MEMBER, type Member } from '../members/members.ts'
import { day } from '../seeded.ts'
import { venueOf } from './venues.ts'

export const PrizeStatus = { usable: 1, used: 3, expired: 4 } as const

/** A free entry that a member was given. */
interface EntryPrize {
  id: number
  member_id: number
  venue_id: number
  name: string
  /** The last day. */
  end_day: string
  is_used: boolean
}

const entryPrizes = new Collection<EntryPrize>(() =>
  (
    [
      [2, '单次游泳体验券', 20, false],
      [4, '健身单次入场券', 6, false],
      [8, '乒乓球入场券', -2, true],
      [1, '羽毛球散场券', -9, false],
    ] as const
  ).map(([venue_id, name, days, is_used]) => ({
    member_id: DEMO_MEMBER,
    venue_id,
    name,
    end_day: day(days),
    is_used,
  })),
)

/**
 * Use counts before expiry: the prize that was used and ended two days ago is reported as used.
 * Days compare as yyyy-MM-dd text, and the last day itself still counts as usable.
 */
function statusOf({ is_used, end_day }: EntryPrize): number {
  if (is_used) return PrizeStatus.used
  return end_day < day() ? PrizeStatus.expired : PrizeStatus.usable
}

export const entryPrizesOf = (member: Member) =>
  entryPrizes
    .filter(({ member_id }) => member_id === member.id)
    .map((prize) => ({
      id: prize.id,
      prize_name: prize.name,
      venue: { venue_id: prize.venue_id, venue_name: venueOf(prize.venue_id).name },
      coupon_type_text: '单次入场',
      status: statusOf(prize),
      start_time: readSeconds(`${prize.end_day} 08:00`),
      end_time: readSeconds(`${prize.end_day} 22:00`),
      end_time_text: `${prize.end_day} 22:00:00`,
    }))
