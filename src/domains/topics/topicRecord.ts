/** A discussion subject, as lists show it. */
export interface Topic {
  id: number
  name: string
  /** One line about the topic. */
  tips: string
  image: string
  heat_count: number
  labels: { icon: string }[]
}

export interface TopicCategory {
  /** -1: recommended topics; empty: all. */
  id: number | ''
  name: string
}

/** What a topic list is asked for to show one category. */
export const categoryFilter = (id: TopicCategory['id']) => {
  if (id === -1) return { is_recommend: 1 }
  return id ? { category_id: id } : {}
}
