/** A piece of news as lists show it. */
export interface NewsItem {
  id: number
  title: string
  thumbnail?: string
  create_time: string
}
