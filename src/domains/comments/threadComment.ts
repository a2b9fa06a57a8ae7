/** A comment as a thread shows it, whatever it stands under. */
export interface ThreadComment {
  id: number
  member_id: number
  name: string
  avatar: string
  content: string
  time?: string
  /** Where it was written. */
  place?: string
  likes: number
  liked: boolean
  /** The author of what is commented on likes it. */
  likedByAuthor?: boolean
  /** Whom a reply answers. */
  answered?: string
}
