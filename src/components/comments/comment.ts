import { CommentKind } from '@/service/BaseService'

/** A comment, or a reply to one; the text is URI-encoded. */
export interface HomeCommentRecord {
  id: number
  send_id: number
  send_nickname: string
  send_avatar?: string
  content: string
  comment_time: string | number
  like_count?: number | string
  is_like?: number
  /** 1: the viewer wrote it. */
  is_me?: number
  /** The member whom a reply answers. */
  reply_id?: number
  reply_nickname?: string
  child?: HomeCommentRecord[]
  /** A reply that offers its deletion. */
  show?: number
}

/** An answer to a comment, or to another answer. */
export interface Reply {
  content: string
  data: HomeCommentRecord
}

const kinds: Record<string, number> = {
  dynamic: CommentKind.post,
  sports: CommentKind.news,
  competition: CommentKind.competition,
  activity: CommentKind.activity,
}

/** The number by which the back end knows a kind of comment. */
export const commentKind = (name: string): number => kinds[name] ?? CommentKind.post
