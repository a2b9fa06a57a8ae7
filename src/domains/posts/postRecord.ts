import { readJson, readPictures } from '@/values/jsonTexts'
import type { LikedPost } from './postLike'

/** A post as feeds show it. */
export interface PostRecord extends LikedPost {
  id: number
  user_id: number
  username: string
  userlogo?: string
  avatar?: string
  /** Times as the back end writes them. */
  release_time?: string
  create_time?: string
  display_level?: number
  title?: string
  content?: string
  video_path?: string
  /** The first picture, or the cover of the video. */
  thumbnail?: string
  /** Height by width of the first picture or of the video. */
  picratio?: number
  /** Picture addresses, also as JSON text. */
  imgs?: string[] | string
  topicid?: number
  topicname?: string
  topic?: { id: number; name: string } | null
  club_id?: number
  club_info?: { id: number; name: string; image: string } | null
  address_name?: string
  record_run_id?: number
  record_run?: { id?: number; type: number; distance: number } | null
  /** Venues by their marks in the text, also as JSON text. */
  select_venue?: Record<string, PostVenue> | string
  collection?: number | boolean
  collection_num?: number
  comment_num?: number
  type?: number
}

export interface PostVenue {
  id: number
  name: string
  img?: string
  thumbnail?: string
  address?: string
}

/** Visible to the author alone. */
export const ONLY_AUTHOR = 2

export const postPictures = ({ imgs }: PostRecord): string[] => readPictures(imgs)

/** The venues that the author recommends, by their marks in the text. */
export function venuesByMark({ select_venue }: PostRecord): Record<string, PostVenue> {
  const venues = readJson(select_venue)
  return venues && typeof venues === 'object' ? (venues as Record<string, PostVenue>) : {}
}

export const postVenues = (post: PostRecord): PostVenue[] => Object.values(venuesByMark(post))
