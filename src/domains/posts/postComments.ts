/*
 * Reads, sends, likes and deletes the comments of a post through the back end. Building a
 * submission sends nothing yet: its `send` posts the text, and its `made` looks for the result on
 * a freshly read first page. Liking and deleting take a guard by comment id, and they touch the
 * passed record or list only after their request has settled.
 */
import { answerOf, refusalOf } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { confirm } from '@/common/tool/prompts'
import { turnOver } from '@/common/turnOver'
import { storedUserInfo } from '@/common/userInfo'
import type { CommentSubmission } from '@/domains/comments/commentDraft'
import { ownComment } from '@/domains/comments/ownComment'
import type { PagedList } from '@/pageKit/PagedList'
import { submitGuards } from '@/pageKit/submitGuard'
import { showToast } from '@/runtime/prompts'
import { type CommentPage, type DynamicCommentRecord, readComment } from './commentRecord'

export const PAGE_SIZE = 10
const COMMENT = 14
const LIKED = '点赞成功'

/** One page of the comments on a post, or of the answers to one of them. */
export async function readComments(
  article_id: number,
  page: number,
  parent_id?: number,
  autoAlert = true,
): Promise<CommentPage> {
  // Without a `parent_id`, or with 0, the key is left out altogether, which asks for the comments
  // on the post itself.
  const params = { article_id, size: PAGE_SIZE, page, ...(parent_id && { parent_id }) }
  const options = { params, autoAlert }
  const answer = await request.getData<CommentPage>('/v1/dynamic/comment/lists', options)
  return { ...answer, total: answer?.total ?? 0, data: (answer?.data ?? []).map(readComment) }
}

/** A comment on a post, or an answer: `thread` is the first comment, `answered` who is meant. */
export const commentOnPost = (
  article_id: number,
  content: string,
  thread?: DynamicCommentRecord,
  answered = thread,
): CommentSubmission => ({
  values: [thread?.id, answered?.id, content],
  send: () => sendComment(article_id, content, thread, answered),
  made: async () => {
    const { data } = await readComments(article_id, 1, thread?.id, false)
    // Matches what sendComment writes: an answer's `reply_id` is the `send_id` of the person
    // answered, not the id of a comment. This keeps the same words to somebody else in the thread
    // from being taken for this answer.
    const isAlike = ({ reply_id }: DynamicCommentRecord) => reply_id === answered?.send_id
    return ownComment(answered ? data.filter(isAlike) : data, content)
  },
})

async function sendComment(
  article_id: number,
  content: string,
  thread?: DynamicCommentRecord,
  answered?: DynamicCommentRecord,
): Promise<void> {
  const { id, avatar, user_nickname } = storedUserInfo()
  // A comment on the post itself carries none of the four reply fields. In an answer, `parent_id`
  // and `last_id` both name the thread's first comment, while `reply_id` and `replyname` name the
  // person answered; `answered` is set whenever `thread` is, through the default in commentOnPost.
  const data = {
    type: COMMENT,
    content,
    article_id,
    send_id: id,
    useravatar: avatar,
    username: user_nickname,
    create_time: '刚刚',
    likestatus: false,
    ...(thread && {
      parent_id: thread.id,
      last_id: thread.id,
      reply_id: answered!.send_id,
      replyname: answered!.username,
    }),
  }
  await request.send('/dynamic/Interactive/SendDynamicComment', data)
}

const liking = submitGuards()

/** Likes a comment, or no longer; resolves by how much its likes have changed, 0 when they have not. */
export async function likeComment(
  comment: DynamicCommentRecord,
  post_author: number,
): Promise<number> {
  let change = 0
  await liking(comment.id).run(async () => {
    const { id: user_id } = storedUserInfo()
    const url = `${config.host}/dynamic/Interactive/SetLikeForComment`
    const data = { user_id, to_like_id: comment.send_id, comment_id: comment.id }
    const liked = await turnOver(`comment ${comment.id}`, !comment.likestatus, async () => {
      const answer = answerOf(await request.post(url, data))
      // Throwing here skips the updates below, so a refused like leaves the record as it was and
      // the result at 0.
      if (answer?.code !== 1) throw refusalOf(answer)
      return answer.msg === LIKED
    })
    // From not liked to liked gives 1 - 0 = 1, the way back gives -1, and an unchanged state gives
    // 0. It has to be worked out before `likestatus` is overwritten.
    change = Number(liked) - Number(Boolean(comment.likestatus))
    comment.likestatus = liked
    comment.like_count = Math.max(0, comment.like_count + change)
    if (user_id === post_author) comment.author_like = liked
  }, showFailure)
  return change
}

const deleting = submitGuards()

/** Deletes an own comment of a list after a question; true when it is gone. */
export async function deleteComment(
  { id, article_id }: DynamicCommentRecord,
  list: PagedList<DynamicCommentRecord>,
): Promise<boolean> {
  if (!(await confirm({ title: '删除评论', msg: '您确定要删除此评论吗？' }))) return false
  const isThis = (comment: DynamicCommentRecord) => comment.id === id
  let isGone = false
  await deleting(id).run(
    async () => {
      const data = { articleid: article_id, id }
      await request.send('/dynamic/interactive/DeleteDynamicComment', data)
      void showToast('删除成功')
      list.remove(isThis)
      isGone = true
    },
    async (reason) => {
      showFailure(reason)
      // It may be gone although no answer came.
      await list.renew()
      // After a failure the renewed list decides: the comment counts as gone when its id is no
      // longer among the items.
      isGone = !list.items.some(isThis)
    },
  )
  return isGone
}
