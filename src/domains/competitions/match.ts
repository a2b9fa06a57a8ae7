/** Where a competition stands; the sign-up is open at `signUp` only. */
export const MatchStatus = { signUp: 2, ended: 5 } as const

/** The kind that keeps its players, schedule and pictures in the older API. */
export const OLDER_KIND = 1

/** The kind whose details are rich text. */
export const RICH_KIND = 3

/** The row of a competition list. */
export interface MatchRow {
  id: number
  name: string
  imgs?: string[]
  status: number
  status_name: string
  /** 0: taken off sale. */
  is_sale: number
  sports_name: string
  join_start_time: number | string
  join_end_time: number | string
  start_time: number | string
}

/** A competition as its own pages read it. */
export interface MatchRecord extends MatchRow {
  /** 1 keeps its schedule by project and day; 3 brings it as a document. */
  type: number
  thumbnail: string
  description: string
  content: string
  sports_id: number
  /** Teams sign up in the app. */
  is_register: number
  /** Spectators draw their seats in the app. */
  is_ticket: number
  /** The member organises it. */
  is_owner: number
  has_vote: number
  is_live: number
  live?: MatchLive | null
  /** The member's own entry. */
  order?: { status: number } | null
  projects?: MatchProject[]
  schedule: { schedule_file?: string } | null
  result_file: string | null
  end_time: string
  address_name: string
  latitude: number
  longitude: number
  sponsor: string
  undertaking: string
  co_unit: string
}

/** The live room of a competition. */
export interface MatchLive {
  /** By which its past broadcasts are listed. */
  id: number
  type: number
  room_id: number
  /** -1 banned, 0 not started, 1 and 2 live, 3 ended. */
  room_status: number
  /** The member who broadcasts. */
  manager_id: number
}

/** What a team or a player can enter. */
export interface MatchProject {
  id: number
  name: string
  join_count: number
  max_count: number
  /** In yuan. */
  expenses?: number
}

/** A picture or a film of a competition. */
export interface MatchCollectionRecord {
  type: number
  file_url: string
}

export const MediaType = { picture: 1, video: 2 } as const

export interface MatchPartnerRecord {
  partner_logo: string
  partner_name?: string
}
