/*
 * Hands out seats for matches that have is_seat and shows them as tickets. A seat is stored as one
 * running number, place, which drawSeat chooses and seatTickets turns into zone, row and column.
 * Both work on the shared seats collection, and time decides what is open, since start and end are
 * compared as text with the present moment.
 */
import { readSeconds } from '../../src/values/dates.ts'
import { refuse } from '../answers.ts'
import { Collection } from './collection.ts'
import { type ScheduledMatch, scheduledMatches } from './competitionProgramme.ts'
import { type Competition, competitionOf } from './competitions.ts'
import { DEMO_MEMBER, type Member } from './members/members.ts'
import { moment } from './seeded.ts'

/**
 * Two zones of 10 rows by 20 columns make 400 places, 0 to 399, for each match. Place 217 lies in
 * zone 217 / 200, so the second, in row 10 % 10 + 1 = 1 and column 17 + 1 = 18. Changing these
 * sizes moves the seats already given out.
 */
const ZONES = ['东区', '西区']
const ROWS = 10
const COLUMNS = 20

interface Seat {
  id: number
  member_id: number
  schedule_id: number
  /** Counted through all zones, from 0. */
  place: number
  /** 0: no longer valid. */
  status: number
}

const withSeats = () => scheduledMatches.filter(({ is_seat }) => is_seat)

/** The demo member has seen two matches and is at a third. */
const seats = new Collection<Seat>(() =>
  withSeats()
    .filter(({ start_time }) => start_time < moment())
    .slice(0, 3)
    .map(({ id }, index) => ({
      member_id: DEMO_MEMBER,
      schedule_id: id,
      place: 47 + index * 170,
      status: index ? 1 : 0,
    })),
)

/**
 * Counts seats of either status, so one that is no longer valid still occupies its place and still
 * counts as its member's one seat.
 */
const taken = (match: ScheduledMatch) => seats.filter(({ schedule_id }) => schedule_id === match.id)

/**
 * Gives 0 instead of false for a match without seats; callers only test whether the result is
 * truthy.
 */
const isOpen = (match: ScheduledMatch) =>
  match.is_seat &&
  match.start_time > moment() &&
  taken(match).length < ZONES.length * ROWS * COLUMNS

export const hasFreeSeats = ({ id, is_sale }: Competition): boolean =>
  Boolean(is_sale) && withSeats().some((match) => match.match_id === id && isOpen(match))

/** Gives a member the next free seat of a match, one each. */
export function drawSeat(member: Member, competition: Competition, schedule_id: number): number {
  const match = scheduledMatches.get(schedule_id)
  // An unknown match gives undefined here, which equals no id, so one test covers both a missing
  // match and one of another competition.
  if (match?.match_id !== competition.id) return refuse('该赛程不存在')
  if (!competition.is_sale) refuse('该赛事已下架')
  if (!match.is_seat) refuse('该场比赛无需领票')
  if (taken(match).some(({ member_id }) => member_id === member.id)) refuse('您已领取过本场的座位')
  // Comes before isOpen, which also fails for a started match; after this line, only a full house
  // can make it fail.
  if (match.start_time <= moment()) refuse('该场比赛已开始')
  if (!isOpen(match)) refuse('本场座位已领完')
  // Takes the lowest free number: with 0, 1 and 47 taken the result is 2. The check above
  // guarantees fewer than 400 seats, so the loop stops within range.
  const places = new Set(taken(match).map(({ place }) => place))
  let place = 0
  while (places.has(place)) place++
  return seats.add({ member_id: member.id, schedule_id, place, status: 1 }).id
}

/** 0 not started, 1 under way, 2 ended. */
function stateOf({ start_time, end_time }: ScheduledMatch): number {
  // Read once, so that both comparisons use the same moment. A match is under way from its exact
  // start, and ended from its exact end.
  const now = moment()
  if (now < start_time) return 0
  return now < end_time ? 1 : 2
}

/** A member's seats in a competition whose matches are in one state. */
export const seatTickets = (member: Member, competition: Competition, state: number) =>
  seats
    .filter(({ member_id }) => member_id === member.id)
    .map((seat) => ({ seat, match: scheduledMatches.get(seat.schedule_id)! }))
    .filter(({ match }) => match.match_id === competition.id && stateOf(match) === state)
    .map(({ seat, match }) => ({
      id: seat.id,
      match_name: competitionOf(match.match_id).name,
      area_name: match.place,
      schedule_name: match.name,
      start_time: readSeconds(match.start_time),
      end_time: readSeconds(match.end_time),
      zone_name: ZONES[Math.floor(seat.place / (ROWS * COLUMNS))],
      row_no: (Math.floor(seat.place / COLUMNS) % ROWS) + 1,
      column_no: (seat.place % COLUMNS) + 1,
      status: seat.status,
    }))
