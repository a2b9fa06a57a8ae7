import { api } from '@/common/api'
import { storedUserInfo } from '@/common/userInfo'
import { showToast } from '@/runtime/prompts'
import type { NewsCommentRecord } from './record'

const asking = new Set<number>()

/** Likes a comment under a news article, or no longer; true when the back end has accepted it. */
export async function likeNewsComment(
  newsId: number,
  comment: NewsCommentRecord,
): Promise<boolean> {
  if (asking.has(comment.id)) return false
  asking.add(comment.id)
  const liked = comment.like_status
  try {
    await api.post(`${api.host}/v1/news/comment/doLike`, {
      id: newsId,
      comment_id: comment.id,
      user_id: storedUserInfo().id,
      to_like_id: comment.member_id,
    })
  } catch (reason) {
    console.log('点赞未完成', reason)
    return false
  } finally {
    asking.delete(comment.id)
  }
  comment.like_status = !liked
  comment.like_count += liked ? -1 : 1
  void showToast(liked ? '取消点赞' : '已点赞', 'none', 3000)
  return true
}
