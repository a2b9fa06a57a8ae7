/*
 * Builds a coach's link, in which `id` is the member's id and `instructor_id` the coach's own.
 */
import { pageAddress } from '@/runtime/address'

interface Coach {
  id: number
  member_id: number
  avatar: string
  name?: string
  username?: string
}

/** The address of a coach's own page. */
export const coachPage = ({ id, member_id, avatar, name, username }: Coach) =>
  pageAddress('/packageA/coach/detail', {
    instructor_id: id,
    id: member_id,
    avatar,
    name: name || username,
  })
