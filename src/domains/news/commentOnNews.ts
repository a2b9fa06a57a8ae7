/*
 * Packs a news comment into a `CommentSubmission`: `send` posts it, and `made` looks for it among
 * the comments read back.
 */
import { api } from '@/common/api'
import type { CommentSubmission } from '@/domains/comments/commentDraft'
import { ownComment } from '@/domains/comments/ownComment'
import { readNewsComments } from './comments'

/** A comment on an article, or with `answered` an answer to one of its comments. */
export const commentOnNews = (
  sports_info_id: number,
  content: string,
  answered: { parent_id?: number; send_id?: number } = {},
): CommentSubmission => ({
  values: [answered, content],
  async send() {
    // Text of blanks alone is refused before any request goes out.
    if (!content.trim()) throw '请输入评论内容'
    await api.post(`${api.host}/v1/news/comment/doSend`, { sports_info_id, content, ...answered })
  },
  async made() {
    const { parent_id } = answered
    // An answer is looked for under its parent; without a parent the article's own comments are
    // read.
    const place = parent_id ? { parent_id } : {}
    return ownComment(await readNewsComments(sports_info_id, place), content)
  },
})
