/** A member whom the viewer often looks at. */
export interface VisitedUser {
  id: number
  avatar: string
  user_nickname: string
  signature: string
  show_dot: boolean
}

export interface RecommendedUser {
  id: number
  avatar: string
  user_nickname: string
  fans_count: number
  is_follow: boolean
}

export interface RecommendedClub {
  id: number
  name: string
  image: string
}
