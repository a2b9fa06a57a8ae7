import type { Member } from './members/members.ts'

/** Adds a member to those who like or keep something, or takes them out. */
export function setMark(marks: number[], member: Member, on: boolean): void {
  const position = marks.indexOf(member.id)
  if (on && position < 0) marks.push(member.id)
  if (!on && position >= 0) marks.splice(position, 1)
}

/** Whether the viewer is among them, as 1 or 0. */
export const isMarked = (marks: number[], viewer?: Member) =>
  viewer && marks.includes(viewer.id) ? 1 : 0
