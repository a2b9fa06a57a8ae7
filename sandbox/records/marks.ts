import type { Member } from './members/members.ts'
import { moment } from './seeded.ts'

/** When each member marked a thing; the marks of the seeds are as old as the thing. */
const moments = new WeakMap<number[], Map<number, string>>()

/** Adds a member to those who like or keep something, or takes them out. */
export function setMark(marks: number[], member: Member, on: boolean): void {
  const position = marks.indexOf(member.id)
  if (on && position < 0) {
    marks.push(member.id)
    moments.set(marks, (moments.get(marks) ?? new Map()).set(member.id, moment()))
  }
  if (!on && position >= 0) marks.splice(position, 1)
}

export const markedAt = (marks: number[], member_id: number) => moments.get(marks)?.get(member_id)

/** Whether the viewer is among them, as 1 or 0. */
export const isMarked = (marks: number[], viewer?: Member) =>
  viewer && marks.includes(viewer.id) ? 1 : 0
