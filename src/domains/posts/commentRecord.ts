import { plainPostText } from './postText'

/** A comment on a post, or an answer to one. */
export interface DynamicCommentRecord {
  id: number
  article_id: number
  /** The writer. */
  send_id: number
  userid?: number
  username: string
  useravatar: string
  content: string
  create_time: string
  like_count: number
  likestatus: boolean
  /** The post's author likes it. */
  author_like?: boolean
  /** Where the writer's network address lies: country, region. */
  IP_address?: string[]
  /** Readers add it: "来自浙江". */
  from?: string
  /** The first answers. */
  replylist?: CommentPage
  parent_id?: number
  last_id?: number
  reply_id?: number
  /** Who is answered. */
  replyname?: string
}

export interface CommentPage {
  data: DynamicCommentRecord[]
  total: number
  current_page?: number
  last_page?: number
}

/** A comment as it is shown, with its first answers. */
export function readComment(comment: DynamicCommentRecord): DynamicCommentRecord {
  const region = comment.IP_address?.[1]
  const replies = comment.replylist
  return {
    ...comment,
    content: plainPostText(comment.content),
    from: region ? `来自${region}` : '',
    replylist: replies && { ...replies, data: (replies.data ?? []).map(readComment) },
  }
}
