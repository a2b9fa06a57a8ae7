import type { CommentPage } from './commentRecord'
import type { PostRecord } from './postRecord'

export const PostType = { platform: 1, official: 2 } as const
/** Who wrote a post: a member, or a club through one of its managers. */
export const PostRole = { member: 1, club: 2 } as const
/** The post waits for its time; only the author sees it. */
export const SCHEDULED = 3

export interface MentionedMember {
  id: number
  user_nickname: string
}

/** A post as its own page reads it. */
export interface DynamicRecord extends PostRecord {
  signature?: string
  supervip?: boolean | number
  /** The viewer follows the author. */
  foucs?: boolean | number
  role: number
  status: number
  timing_open?: string
  create_time: string
  display_level: number
  like_num: number
  collection_num: number
  comment_num: number
  browse_num?: number
  exposure_num?: number
  interactiveinfo?: { like?: number; collection?: number | boolean }
  latitude?: number
  longitude?: number
  venue_info?: {
    id: number
    name: string
    thumbnail: string
    subname: string
    /** Kilometres from the viewer; empty while nobody knows where that is. */
    Distance?: number | string
  } | null
  battle_id?: number
  reminder_member?: MentionedMember[]
}

/** What the page of a post is opened with. */
export interface DynamicAnswer {
  article: DynamicRecord
  commentlist?: CommentPage
}

/** Who sees a post. */
export const displayLevels: Record<number, string> = {
  0: '公开',
  2: '仅自己可见',
  3: '仅同事可见',
  4: '仅校友可见',
  5: '同步至社群',
}

/** What an author may choose. */
export const display_levellist = [0, 2].map((id) => ({ id, name: displayLevels[id]! }))
