/** A coach in a list. */
export interface CoachBriefRecord {
  id: number
  member_id: number
  avatar: string
  username?: string
  name?: string
  /** Absent or 0 while nobody has evaluated the coach. */
  score?: number | string
  /** Lessons taught. */
  count_teach?: number
  labels?: { name: string }[]
}

const INDEPENDENT = 3

/** A coach's profile. */
export interface InstructorRecord {
  id: number
  /** The coach as a member, for chats. */
  member_id: number
  /** 3: works on the own account; other coaches teach at venues. */
  type: number
  username: string
  avatar: string
  imgs?: string[]
  count_order?: number
  score?: number | string
  labels?: { name: string }[]
  introduction?: string
  description?: string
  experience?: string
}

export const isIndependent = ({ type }: InstructorRecord) => Number(type) === INDEPENDENT

const FULL_SCORE = 5

/** A coach whom nobody has evaluated yet starts with the best score. */
export const coachScore = ({ score }: { score?: number | string }) => Number(score) || FULL_SCORE
