/*
 * Lists, adds and likes comments on challenge videos. The comments live in the shared comment
 * records, so listing and adding pass the same kind along with the video's id, which videoId takes
 * from the looked-up video. Liking goes by the comment's own id and needs no video.
 */
import { answers } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { threadRecord } from '../../records/challenges/figures.ts'
import { videoOf } from '../../records/challenges/videos.ts'
import { addComment, CommentKind, commentOf, commentsOn } from '../../records/comments.ts'
import { setMark } from '../../records/marks.ts'
import { newestFirst } from '../../records/seeded.ts'

const kind = CommentKind.challengeVideo

const videoId = (call: Call) => videoOf(call.number('video_id', '请选择视频')).id

/** A page of comments with their answers; the total counts the answers, too. */
function lists(call: Call) {
  const all = commentsOn(kind, videoId(call))
  const threads = newestFirst(all.filter(({ parent_id }) => !parent_id))
  const list = call.rows(threads).map((one) => threadRecord(one, call.visitor))
  return { total: all.length, list }
}

function add(call: Call) {
  const { member } = call
  const content = call.text('content', '请输入评论内容')
  const { id } = addComment(member, { kind, object_id: videoId(call), content }, call.number('pid'))
  return { id }
}

function like(call: Call) {
  const { member } = call
  // Read just for its refusal when the choice is missing; the flag read below could not tell that
  // from taking a like back.
  call.text('is_like', '请选择点赞或取消')
  const { liked_by } = commentOf(call.number('evaluate_id', '请选择评论'))
  setMark(liked_by, member, call.flag('is_like'))
}

export default answers({
  main: {
    '/battle/evaluate/lists': lists,
    '/battle/evaluate/add': add,
    '/battle/evaluate/doLike': like,
  },
})
