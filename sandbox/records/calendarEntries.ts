/*
 * Merges five kinds of events into one list of calendar rows of the same shape. Each source is
 * mapped by itself, with its own way to count participants and find its status, while heldBy fills
 * in the holder for all of them. The city narrows only the competitions; the other kinds come out
 * the same for every city. Rows stand grouped by kind, not sorted by time, and are built anew on
 * each call, so counts and statuses follow the records.
 */
import type { DayActivityRecord } from '../../src/packageB/ActivityList/parts/DayActivity.vue'
import { readSeconds } from '../../src/values/dates.ts'
import { activities, signUpsOf, stateOf as activityState } from './activities.ts'
import { campaigns, CampaignType } from './campaigns.ts'
import { clubs, ClubType } from './clubs.ts'
import { entries } from './competitionEntries.ts'
import { competitions, statusOf } from './competitions.ts'
import { runnersOf } from './runs/marathonFigures.ts'
import { marathons, statusOf as marathonStatus } from './runs/marathons.ts'
import { moment } from './seeded.ts'
import { entrantAvatars } from './youth/entrants.ts'
import { stateOf as youthState, youthMatches } from './youth/matches.ts'

/** Which page a calendar's entry opens. */
export const EntryKind = {
  activity: 1,
  challenge: 2,
  marathon: 3,
  competition: 4,
  youthMatch: 5,
} as const

const PLATFORM = '澜翎运动'
/**
 * Status of a challenge row once the present moment is past the campaign's end; until then the row
 * has 4, even before the campaign starts. The other kinds take their status from their own
 * records.
 */
const ENDED = 5

/**
 * Required makes every field of the day's record compulsory, so a field added there has to be
 * filled in all five mappings before the types agree.
 */
interface CalendarEntry extends Required<DayActivityRecord> {
  /** Whose dot it puts on its days. */
  owner: 'club_count' | 'assoc_count' | 'official_count'
}

/** Who holds it: a club, an association or, without either, the platform. */
function heldBy(club_id: number): Pick<CalendarEntry, 'initiator' | 'owner'> {
  // Campaigns, marathons and youth matches pass 0 to say that no club holds them. No club may have
  // that id, or its name would stand on all of them.
  const club = clubs.get(club_id)
  if (!club) return { initiator: PLATFORM, owner: 'official_count' }
  // Any type other than an association counts as a club.
  const owner = club.type === ClubType.association ? 'assoc_count' : 'club_count'
  return { initiator: club.name, owner }
}

/** All that has a place in the calendar of a city. */
export const calendarEntries = (city: string): CalendarEntry[] => [
  ...activities.all.map((one) => ({
    type: EntryKind.activity,
    id: one.id,
    name: one.title,
    thumbnail: one.image,
    i_type: 1,
    ...heldBy(one.club_id),
    start_time: readSeconds(one.activity_time),
    end_time: readSeconds(one.end_time),
    join_count: signUpsOf(one).length,
    status: activityState(one),
  })),
  ...campaigns
    .filter(({ type }) => type === CampaignType.challenge)
    .map((one) => ({
      type: EntryKind.challenge,
      id: one.rule.type_id,
      name: one.name,
      thumbnail: one.thumbnail,
      i_type: 2,
      ...heldBy(0),
      start_time: readSeconds(one.start_time),
      end_time: readSeconds(one.end_time),
      join_count: one.joined.length,
      status: moment() > one.end_time ? ENDED : 4,
    })),
  ...marathons
    .filter(({ is_withdrawn }) => !is_withdrawn)
    .map((one) => ({
      type: EntryKind.marathon,
      id: one.id,
      name: one.name,
      thumbnail: one.thumbnail,
      i_type: 3,
      ...heldBy(0),
      start_time: one.start_time,
      end_time: one.end_time,
      join_count: runnersOf(one).length,
      status: marathonStatus(one),
    })),
  ...competitions
    .filter(({ is_sale, city_code }) => is_sale && city_code === city)
    .map((one) => ({
      type: EntryKind.competition,
      id: one.id,
      name: one.name,
      thumbnail: one.thumbnail,
      i_type: 4,
      ...heldBy(one.club_id),
      start_time: readSeconds(one.start_time),
      end_time: readSeconds(one.end_time),
      join_count: entries.filter(({ match_id }) => match_id === one.id).length,
      status: statusOf(one),
    })),
  ...youthMatches.all.map((one) => ({
    type: EntryKind.youthMatch,
    id: one.id,
    name: one.name,
    thumbnail: one.image,
    i_type: 5,
    ...heldBy(0),
    start_time: one.start_time,
    end_time: one.end_time,
    join_count: entrantAvatars(one).length,
    status: youthState(one),
  })),
]
