/** How far a challenge has come; an ended one stays `running`, with `is_expire` 1. */
export const ChallengeStatus = {
  /** Its creator has yet to upload its video. */
  waiting: -3,
  withdrawn: -2,
  refused: -1,
  reviewed: 0,
  approved: 1,
  running: 2,
} as const

/** A challenge whose videos a jury scores; in all others likes count. */
export const SCORED = 1

/** Where a video comes from. */
export const VideoSource = { camera: 1, album: 2 } as const

/** A subject that members answer with videos. */
export interface ChallengeRecord {
  id: number
  name: string
  image?: string
  sport_id?: number
  sport_name?: string
  /** Everybody who takes part. */
  members?: { avatar?: string }[]
  /** One of `ChallengeStatus`. */
  status: number
  /** 1: it has ended. */
  is_expire?: number
  /** Unix seconds. */
  expire_time?: number
  /** 1 `SCORED`, else by likes. */
  type?: number
  /** The sources that it allows, of `VideoSource`; an empty list allows all. */
  upload_type?: number[]
  /** Seconds; 0 is no limit. */
  max_duration?: number
  /** Seconds; 0 is no limit. */
  min_duration?: number
  /** The campaign that it belongs to; 0 for none. */
  campaign_id?: number
  /** One rule a line. */
  rule?: string
  award?: string
  /** The challenge's own video, and its creator. */
  video_url?: string
  sponsor?: string
  sponsor_avatar?: string
}

/** What a member fills in to create a challenge. */
export interface ChallengeCreateForm {
  name?: string
  /** Its length in days, as typed. */
  expire_day?: string
  sport_id?: number
  sport_name?: string
  rules: string[]
  /** The same rules, each followed by a line feed. */
  rule?: string
}

export interface ChallengeSport {
  id: number
  name: string
}

/** What holds for all challenges. */
export interface ChallengeSettings {
  rule?: string
}

/** How the jury has judged a video. */
export const VideoCheck = { failed: -1, pending: 0, scored: 1 } as const

/** A member's answer to a challenge. */
export interface ChallengeVideoRecord {
  id: number
  subject_id: number
  video_url: string
  username?: string
  avatar?: string
  look_count?: number
  like_count?: number
  /** 1: the viewer likes it. */
  is_like?: number
  evaluate_count?: number
  /** One of `VideoCheck`. */
  check_status?: number
  score?: number
  /** Why the jury judged so. */
  check_desc?: string
  /** Where it was filmed. */
  venue?: { id?: number; name?: string; thumbnail?: string }
}

/** A comment on a video, or an answer to one. */
export interface ChallengeCommentRecord {
  id: number
  member_id?: number
  username?: string
  avatar?: string
  content?: string
  /** For display, such as "1分钟前". */
  create_time?: string
  count_like?: number
  /** 1: the viewer likes it. */
  is_like?: number
  children?: ChallengeCommentRecord[]
}

export interface ChallengeRankRow {
  avatar?: string
  username?: string
  /** The line under the name. */
  tag?: string
  score?: number
  like_count?: number
}

/** A member's doubt about a score. */
export interface ChallengeAppealRecord {
  id: number
  /** The name of the challenge. */
  subject_name?: string
  content?: string
  images?: string[]
  /** 0 waits, 1 taken up, -1 rejected, all others dealt with. */
  status?: number
  handle_desc?: string
  create_time?: string
}

/** Whom a prize is handed to, and where. */
export interface ChallengeProveRecord {
  username: string
  mobile: string
  address?: string
  /** The front and the back of the identity card; empty where there is none. */
  card_images: string[]
  province?: string
  city?: string
  district?: string
  province_code: number | string
  city_code: number | string
  district_code: number | string
  /** The place chosen on the map. */
  location?: { name?: string; address?: string; latitude?: number; longitude?: number }
}
