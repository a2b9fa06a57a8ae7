/*
 * Turns the viewer's like of a news comment over and keeps the comment object in step with the
 * back end. The comment is changed in place, and only after `turnUntold` has resolved; a failure
 * is logged and leaves it as it was.
 */
import { api } from '@/common/api'
import { turnUntold } from '@/common/turnOver'
import { storedUserInfo } from '@/common/userInfo'
import { submitGuards } from '@/pageKit/submitGuard'
import { showToast } from '@/runtime/prompts'
import { type CommentPlace, readNewsComments } from './comments'
import type { NewsCommentRecord } from './record'

const liking = submitGuards()

/** Likes a comment under a news article, or no longer; true when the back end has accepted it. */
export async function likeNewsComment(
  newsId: number,
  comment: NewsCommentRecord,
  place?: CommentPlace,
): Promise<boolean> {
  const liked = Boolean(comment.like_status)
  const turn = () =>
    api.post(`${api.host}/v1/news/comment/doLike`, {
      id: newsId,
      comment_id: comment.id,
      user_id: storedUserInfo().id,
      to_like_id: comment.member_id,
    })
  // Reads the comments at the same `place` again to learn the stored state; a comment that is not
  // among them counts as not liked.
  const isLiked = async () => {
    const comments = await readNewsComments(newsId, place)
    return Boolean(comments.find(({ id }) => id === comment.id)?.like_status)
  }
  let isAccepted = false
  await liking(comment.id).run(
    async () => {
      await turnUntold(`news comment ${comment.id}`, !liked, turn, isLiked)
      isAccepted = true
      comment.like_status = !liked
      // `liked` still holds the state before the turn, so a liked comment with 5 likes goes to 4.
      comment.like_count += liked ? -1 : 1
      void showToast(liked ? '取消点赞' : '已点赞', 'none', 3000)
    },
    (reason) => console.log('点赞未完成', reason),
  )
  return isAccepted
}
