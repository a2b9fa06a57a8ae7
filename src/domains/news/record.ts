/** A news article as its lists and its page read it. */
export interface NewsRecord {
  id: number
  title?: string
  author?: string
  release_time?: string | number
  thumbnail?: string
  content?: string
  source_url?: string
  likes?: number
  is_like?: number
  collects?: number
  is_collect?: number
}

export interface NewsCommentRecord {
  id: number
  member_id: number
  member_name: string
  member_avatar: string
  content: string
  create_time?: string
  human_time?: string
  /** Where it was written; the second element is the city. */
  location?: (string | undefined)[]
  like_count: number
  like_status: boolean
  reply_count?: number
  reply_list?: { member_name: string; content: string }[]
  /** Whom a reply answers. */
  replyname?: string
}

interface NewsCategory {
  id: number
  name: string
}

/** In the order of the tabs. */
export const newsCategories: NewsCategory[] = [
  { id: 3, name: '赛事专栏' },
  { id: 1, name: '城市资讯' },
  { id: 2, name: '体育资讯' },
]

const LONGEST_AUTHOR = 10

export const shortAuthor = ({ author = '' }: NewsRecord) => author.slice(0, LONGEST_AUTHOR)
