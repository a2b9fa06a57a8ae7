/*
 * Makes up the runs that the sandbox starts with. Named runs, the habits of each member and the
 * schoolmates' school runs first appear as outlines, which are then numbered and filled up with
 * defaults. Random choices come from generators seeded with the member's id, and dates are
 * relative to the current day. Traces are not drawn here but when somebody asks a run for them.
 */
import { readSeconds } from '../../../src/values/dates.ts'
import { campaigns, CampaignType, RUNNING } from '../campaigns.ts'
import type { NewRow } from '../collection.ts'
import { DEMO_MEMBER, members } from '../members/members.ts'
import { friendshipActivities } from '../organisations/friendships.ts'
import { schoolmates } from '../schools/schoolmates.ts'
import { Seeded, seconds } from '../seeded.ts'
import type { RunRule } from './countedRuns.ts'
import { marathons } from './marathons.ts'
import type { Run } from './runs.ts'
import { type CheckInPoint, drawTraces, type RunTraces } from './runTraces.ts'

type Outline = Pick<Run, 'member_id' | 'type' | 'begin_time' | 'distance' | 'duration'> &
  Partial<Run>

/**
 * Must equal the numbers of RunKind. The module that holds it imports this one, so reading RunKind
 * while this module loads could come before it is set.
 */
const [OUTDOOR, MARATHON, SCHOOL, WALK] = [1, 2, 3, 4]
const PLACES = ['图书馆', '田径场', '海洋馆', '南门']
const TOO_FEW_POINTS = 6
const OFF_THE_ROUTE = 8

/** Runs of all members; those of the demo member reach back over more than a year. */
export function seedRuns(): NewRow<Run>[] {
  // The named runs must stay first, since ids follow the position in this list.
  const outlines = [
    ...namedRuns(),
    ...members.all.flatMap(({ id }) => habits(id)),
    ...schoolmates.flatMap(({ member_id }) => schoolRuns(member_id)),
  ]
  // Drops runs that would not have ended yet, such as one of this morning. Ids are given
  // afterwards; the named runs all lie at least a day back, so none drops out and they keep 1 to
  // 8.
  const now = Date.now() / 1000
  return outlines
    .filter(({ begin_time, duration }) => begin_time + duration < now)
    .map((outline, index) => completed({ id: index + 1, ...outline }))
}

/** A failed school run whose appeal has been answered. */
export const ANSWERED_RUN = 8

/** Runs that posts and tests know by their number. */
function namedRuns(): Outline[] {
  const own = (offset: number, clock: string) => ({
    member_id: DEMO_MEMBER,
    begin_time: seconds(offset, clock),
  })
  const school = { type: SCHOOL, student_id: 1, distance: 2.36, duration: 912 }
  // The place in this list, not the date, gives the id: the last run is the eighth, to which
  // ANSWERED_RUN points. Putting a run in between would shift those after it.
  return [
    { ...own(-1, '06:05'), type: OUTDOOR, distance: 5.02, duration: 1737 },
    {
      ...own(-2, '16:40'),
      ...school,
      point: 2,
      is_valid: false,
      fail_types: [TOO_FEW_POINTS, OFF_THE_ROUTE],
      offset_distance: 420,
    },
    { ...own(-3, '16:30'), ...school, point: 4, face_valid: true },
    { ...own(-9, '07:30'), type: MARATHON, marathon_id: 1, distance: 21.1, duration: 7322 },
    { ...own(-4, '19:20'), type: WALK, distance: 3.4, duration: 2460 },
    {
      ...own(-6, '20:10'),
      type: OUTDOOR,
      distance: 1,
      duration: 342,
      student_id: 1,
      homework_id: 2,
    },
    { ...own(-7, '06:20'), type: OUTDOOR, distance: 2.08, duration: 760, step: 0 },
    { ...own(-8, '16:20'), ...school, point: 3, is_valid: false, fail_types: [TOO_FEW_POINTS] },
  ]
}

/** What a member runs now and then. */
function habits(member_id: number): Outline[] {
  const seeded = new Seeded(`runs of ${member_id}`)
  const isDemo = member_id === DEMO_MEMBER
  const pace = seeded.between(290, 430)
  const ages: number[] = []
  // The demo member's habits begin ten days back, behind the named runs, which reach back nine.
  // Other members start today and stay below 40 days.
  for (let age = isDemo ? 10 : 0; age < (isDemo ? 480 : 40); age += seeded.between(2, 6)) {
    ages.push(age)
  }
  return ages.map((age) => {
    const isWalk = seeded.between(1, 5) === 1
    const distance = seeded.between(180, 1050) / 100
    const seconds_a_kilometre = (isWalk ? 700 : pace) + seeded.between(-20, 20)
    // Hours get their leading zero here and minutes begin at 10, so the clock text has two digits
    // on both sides.
    const begin_time = seconds(-age, `0${seeded.between(5, 7)}:${seeded.between(10, 59)}`)
    // The purpose is spread last because its marathon type has to replace the outdoor type set
    // above.
    return {
      member_id,
      type: isWalk ? WALK : OUTDOOR,
      begin_time,
      distance,
      duration: Math.round(distance * seconds_a_kilometre),
      ...purposeOf(member_id, begin_time, isWalk),
    }
  })
}

/** What the demo member's schoolmates have run for the school. */
function schoolRuns(member_id: number): Outline[] {
  if (member_id === DEMO_MEMBER) return []
  // A seed text of its own keeps these draws apart from those of the same member's habits.
  const seeded = new Seeded(`school runs of ${member_id}`)
  return Array.from({ length: seeded.between(2, 9) }, (_, index) => {
    const distance = seeded.between(242, 410) / 100
    // One run every third day: 1, 4, 7 days ago and so on.
    return {
      member_id,
      type: SCHOOL,
      begin_time: seconds(-1 - index * 3, `17:${seeded.between(10, 59)}`),
      distance,
      duration: Math.round(distance * seeded.between(300, 460)),
      point: 4,
      face_valid: true,
    }
  })
}

/** A run counts for the marathon, the campaign or the friendship walk that its runner takes part in. */
function purposeOf(member_id: number, begin_time: number, isWalk: boolean): Partial<Run> {
  const isOn = ({ start_time, end_time }: Pick<RunRule, 'start_time' | 'end_time'>) =>
    readSeconds(start_time) <= begin_time && begin_time <= readSeconds(end_time)
  // The first marathon that fits wins. A walk never counts for one and goes on to the contests
  // below.
  const marathon = marathons.find((one) => isOn(one) && one.runners.includes(member_id))
  if (marathon && !isWalk) return { type: MARATHON, marathon_id: marathon.id }
  // Only a walk can belong to a friendship activity, which is tried before the campaigns. Among
  // these, a run needs the type RUNNING and a walk any other; challenges are passed over.
  const contest =
    friendshipActivities.find((one) => isWalk && isOn(one) && one.joined.includes(member_id)) ??
    campaigns.find(
      (one) =>
        one.type !== CampaignType.challenge &&
        (one.rule.type !== RUNNING) === isWalk &&
        isOn(one) &&
        one.joined.includes(member_id),
    )
  // The id of a friendship activity goes into campaign_id too; 0 stands for no contest.
  return { campaign_id: contest?.id ?? 0 }
}

function completed(outline: Outline & { id: number }): Run {
  const { begin_time, distance, duration, type } = outline
  // The outline is spread last, so whatever it sets replaces a default: the named run with step 0
  // keeps it. Otherwise steps follow from the time, so a walk of 2460 s gets 4592. The end is the
  // beginning plus the duration, without pauses.
  const run: Omit<Run, 'traces'> = {
    end_time: begin_time + duration,
    step: Math.round((duration * (type === WALK ? 112 : 168)) / 60),
    cal: Number((56 * distance * 1.036).toFixed(1)),
    point: 0,
    is_valid: true,
    fail_types: [],
    face_valid: false,
    offset_distance: 0,
    marathon_id: 0,
    campaign_id: 0,
    student_id: 0,
    homework_id: 0,
    ...outline,
  }
  // The function holds on to the finished run, and as drawing is seeded with its id, repeated
  // calls give the same traces.
  return { ...run, traces: () => tracesOf(run) }
}

function tracesOf(run: Omit<Run, 'traces'>): RunTraces {
  const traces = drawTraces(run)
  // A run without steps gets a single sample of zeros in place of the drawn cadence.
  if (!run.step) traces.steplist = [{ time: 0, frequency: 0, steps: 0, distance: 0 }]
  if (run.type === SCHOOL) traces.pointlist = checkIns(run, traces)
  return traces
}

/** The check-in points lie along the way, the passed ones first. */
function checkIns({ point }: Pick<Run, 'point'>, { tracklist }: RunTraces): CheckInPoint[] {
  // The four places lie at fifths of the track: 115 fixes put them at indexes 23, 46, 69 and 92.
  // With point 2 the first two are passed. A fifth place would read past the end of the track.
  return PLACES.map((name, index) => {
    const { latitude, longitude } = tracklist[Math.floor((tracklist.length * (index + 1)) / 5)]!
    return { id: index + 1, type: 0, index, name, pass: index < point, latitude, longitude }
  })
}
