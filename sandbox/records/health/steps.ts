/*
 * Holds a step count per member and day, seeded for the last two weeks, and answers sums and
 * single days from it. recordSteps updates the row of a day or adds one, which keeps a single row
 * per member and day; stepsOn relies on that, as it reads the first match.
 */
import { Collection } from '../collection.ts'
import { members } from '../members/members.ts'
import { day, Seeded } from '../seeded.ts'

interface DaySteps {
  id: number
  member_id: number
  /** "yyyy-MM-dd" */
  day: string
  step: number
}

const SEEDED_DAYS = 14

/**
 * All members draw from one generator in turn, so a member put in the middle of the list shifts
 * the counts of those after. Offsets run from 0, today, to 13 days back.
 */
export const steps = new Collection<DaySteps>(() => {
  const seeded = new Seeded('steps')
  return members.all.flatMap(({ id }) =>
    Array.from({ length: SEEDED_DAYS }, (_, offset) => ({
      member_id: id,
      day: day(-offset),
      step: seeded.between(1800, 16_000),
    })),
  )
})

/** Steps of a member since a day. */
export const stepsSince = (first: string, { id }: { id: number }): number =>
  steps
    .filter((row) => row.member_id === id && row.day >= first)
    .reduce((sum, { step }) => sum + step, 0)

/**
 * A day without a row counts as 0 steps.
 */
export const stepsOn = (date: string, { id }: { id: number }): number =>
  steps.find((row) => row.member_id === id && row.day === date)?.step ?? 0

/** Keeps the highest count of the day: a phone's counter never runs back. */
export function recordSteps(memberId: number, step: number, date = day()) {
  // The row is changed in place. With 5000 known, a report of 4200 leaves 5000 and one of 6100
  // raises it.
  const known = steps.find((row) => row.member_id === memberId && row.day === date)
  if (known) known.step = Math.max(known.step, step)
  else steps.add({ member_id: memberId, day: date, step })
}
