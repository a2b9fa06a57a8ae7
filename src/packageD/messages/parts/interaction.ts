import { plainPostText } from '@/domains/posts/postText'
import type { Notice } from './notice'

export interface Interaction {
  /** The member who acted. */
  userinfo?: { id: number; avatar: string; user_nickname: string }
  article?: {
    id: number
    thumbnail?: string
    content?: string
    publisher?: { username?: string }
  } | null
  articleinfo?: { thumbnail?: string }
  /** Empty or 0: the notice is about no comment. */
  article_comment_id?: number | string
  article_comment?: { content?: string } | null
}

export type InteractionNotice = Notice<Interaction>

/** What somebody wrote after mentioning people. */
export function textAfterMentions(content?: string): string {
  return plainPostText(content).replace(/^@.*@/, '').trim() || '--'
}

export const InteractionKind = { comment: 1, mention: 2, like: 3 } as const
