import type { Figure } from './figures'

export const CampaignType = { challenge: 1, target: 2, mileage: 3 } as const

/** A contest of the whole city: a video challenge, or runs that count towards a target. */
export interface CampaignRecord {
  id: number
  name: string
  /** 1 a video challenge, 2 so many days on target, 3 so many kilometres. */
  type: number
  thumbnail: string
  /** Lies behind the content; the thumbnail when empty. */
  background_image?: string
  /** Its tile in lists. */
  display_image: string
  images?: string[]
  count_join?: number
  /** Sign-up and the contest itself, in local time: "2026-05-18 08:00:00". */
  join_start_time: string
  join_end_time: string
  start_time: string
  end_time: string
  /** How far the phone's clock is ahead of the one by which these times pass, in ms. */
  clockAhead?: number
  /** 1: the member takes part. */
  is_join: number
  rule?: {
    /** A challenge: 1 alone, 2 with a team. The others: 1 running, else walking. */
    type: number
    /** The video challenge that the campaign runs on. */
    type_id?: number
    rule?: {
      /** Days on target. */
      total_times?: Figure
      /** Kilometres. */
      total_distance?: Figure
      /** Kilometres that make a day on target. */
      pre_min_distance?: Figure
    }
  }
  battle?: {
    /** The challenge with the member's own videos. */
    id?: number
    /** 1 by score, else by likes. */
    type?: number
    score?: number
    like_count?: number
  }
  /** What counts of the member's runs. */
  run?: {
    /** Kilometres. */
    total_distance?: Figure
    total_times?: Figure
    /** Seconds. */
    total_duration?: Figure
  }
}

/** A member's place in a campaign. */
export interface CampaignRankRecord {
  rownum?: number
  member_id?: number
  member?: { avatar?: string; user_nickname?: string }
  total_times?: number
  /** Kilometres. */
  total_distance?: Figure
  /** Seconds. */
  total_duration?: Figure
  /** 1 is all of it. */
  complete_rate?: Figure
  score?: number
  like_count?: number
}
