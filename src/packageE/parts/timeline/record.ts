/** A member as the head of the member's page shows them. */
export interface TimelineMember {
  id: number
  user_id: number
  avatar: string
  user_nickname: string
  signature: string
  sex: number
  zodiac_sign?: string
  province_name?: string
  city_name?: string
  supervip?: boolean | number
  dynamicbgpic?: string
  /** Counts: members followed, followers, likes received, posts, collected posts. */
  follow: number
  fans: number
  thumbsup: number
  dynamicnum: number
  fav: number
  /** The viewer follows the member, and the other way round. */
  foucs?: number | boolean
  is_foucs?: number | boolean
  recommend_instructor?: RecommendedCoach[]
  club?: JoinedClub[]
  /** Only coaches have it. */
  instructorinfo?: CoachSummary
}

export interface RecommendedCoach {
  member_id?: number
  avatar: string
  username: string
  sport_name: string
  is_follow?: number
}

interface JoinedClub {
  id: number
  type: number
  image: string
  name: string
  join_count: number
}

export interface CoachSummary {
  id: number
  username: string
  avatar: string
  min_price: number | string
  is_full?: number | boolean
}

/** What a coach sells: a small class, or a card for private lessons. */
export interface CoachGoods {
  id: number
  image: string
  name: string
  description?: string
  price: number | string
  times?: number
}

export interface CoachDetail {
  avatar?: string
  cards?: CoachGoods[]
  project?: CoachGoods[]
  detail?: { name: string; introduction: string; area: string; experience: string }
}

/** How the viewer and the member are connected, as the follow button says it. */
export const followLabel = ({ foucs, is_foucs }: TimelineMember) =>
  foucs ? (is_foucs ? '互相关注' : '已关注') : '关注'
