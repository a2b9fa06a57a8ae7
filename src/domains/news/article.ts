/** An article of the platform, or a piece of news, as its page shows it. */
export interface ArticleRecord {
  id: number
  title: string
  image?: string
  imgs?: string[]
  author?: string
  views?: number
  likes?: number
  /** Some records carry the likes under this name. */
  like_count?: number
  is_like?: boolean | number
  content?: string
}

export const likesOf = ({ likes, like_count }: ArticleRecord) => likes ?? like_count
