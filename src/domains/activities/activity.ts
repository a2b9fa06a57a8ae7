/** An organised activity that members join. */
export interface ActivityRecord {
  id: number
  title?: string
  /** Stands in for an empty title. */
  name?: string
  image?: string
  /** Formatted text. */
  description?: string
  content?: string
  /** Until when members may sign up. */
  registration_time?: string | number
  activity_time?: string | number
  venue?: string
  longitude?: number
  latitude?: number
  sport_name?: string
  activity_type?: string
  people_list?: { avatar: string }[]
  people_number?: number
  has_vote?: number
  /** The projects offer a code to sign in with. */
  is_signup?: number
  /** The member manages it. */
  is_owner?: number
  /** The member's own sign-up: 1 when it is paid. */
  is_pay?: number
  is_follow?: number
  state?: number
  state_desc?: string
}

/** What members of an activity sign up for. */
export interface ActivityProjectRecord {
  id: number
  name: string
  /** In yuan. */
  expenses: number | string
}

export const ActivityState = { open: 2, ended: 5 } as const

const PAID = 1

export const activityName = ({ title, name }: ActivityRecord) => title || name || ''

/** What the foot of an activity says of the member's sign-up, and whether it leads there. */
export function signUpField({ is_pay, state, state_desc = '' }: ActivityRecord) {
  if (Number(is_pay) === PAID) return { label: '已报名', isOpen: false }
  if (Number(state) === ActivityState.open) return { label: '去报名', isOpen: true }
  return { label: state_desc, isOpen: false }
}
