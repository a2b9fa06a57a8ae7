import { listOf } from '@/common/answers'
import { api } from '@/common/api'
import type { NewsCommentRecord } from './record'

/** Where comments stand: under the article itself, or with `parent_id` among the answers to one of them. */
export interface CommentPlace {
  parent_id?: number
  page?: number
  size?: number
}

export const readNewsComments = async (sports_info_id: number, place: CommentPlace = {}) =>
  listOf<NewsCommentRecord>(
    await api.get(`${api.host}/v1/news/comment/page`, { sports_info_id, ...place }),
  )
