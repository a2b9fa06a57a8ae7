/*
 * Answers the comment requests for any kind of object, so that several folders of the API can
 * share them. `commentAnswers` builds the paths, and `kindOf` tells for each call which kind is
 * meant. Lists are open to visitors, who merely have no likes or comments marked as their own;
 * publishing, liking and removing need a member.
 */
import type { Call } from './call.ts'
import { requireCommented } from './records/commentedObjects.ts'
import {
  addComment,
  type Comment,
  commentOf,
  commentsOn,
  removeComment,
  repliesTo,
} from './records/comments.ts'
import { isMarked, setMark } from './records/marks.ts'
import { type Member, members } from './records/members/members.ts'

/**
 * Counted after decoding. An emoji such as 😀 takes 2 units then but 12 characters while encoded,
 * so 150 of them fit; cutting the encoded text would leave 25 and could split an escape.
 */
const LONGEST = 300

/** Texts travel URI-encoded, so that their emoji arrive. */
function decoded(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    // A bare percent sign, as in "100%", makes decoding throw; such text is kept as it came.
    return text
  }
}

const reply = (comment: Comment, viewer?: Member) => {
  // The author must still be among the members; a missing one would throw at `author.id`.
  const author = members.get(comment.member_id)!
  return {
    id: comment.id,
    send_id: author.id,
    send_nickname: author.user_nickname,
    send_avatar: author.avatar,
    content: encodeURIComponent(comment.content),
    comment_time: comment.create_time,
    like_count: comment.liked_by.length,
    is_like: isMarked(comment.liked_by, viewer),
    is_me: author.id === viewer?.id ? 1 : 0,
    reply_id: comment.reply_id,
    reply_nickname: members.get(comment.reply_id)?.user_nickname ?? '',
  }
}

const row = (comment: Comment, viewer?: Member) => ({
  ...reply(comment, viewer),
  child: repliesTo(comment).map((one) => reply(one, viewer)),
})

function list(call: Call, kind: number) {
  // An absent `parent_id` reads as 0, which asks for the comments that answer no other.
  const parent = call.number('parent_id')
  const found = commentsOn(kind, call.number('id', '缺少评论对象'))
    .filter((one) => one.parent_id === parent)
    .sort((one, other) => other.create_time.localeCompare(one.create_time))
  if (call.text('sort') !== 'time') {
    // Sorting is stable, so equal likes stay newest first: likes of 2, 5, 2 from new to old become
    // 5, 2, 2 with the newer 2 ahead.
    found.sort((one, other) => other.liked_by.length - one.liked_by.length)
  }
  return call.rows(found).map((one) => row(one, call.visitor))
}

function publish(call: Call, kind: number) {
  const { member } = call
  const values = {
    kind,
    object_id: call.number('id', '缺少评论对象'),
    content: decoded(call.text('content', '请输入评论内容')).slice(0, LONGEST),
  }
  // Comes before `addComment`, so that a comment on an object which this refuses is not stored.
  requireCommented(kind, values.object_id, member)
  return addComment(member, values, call.number('parent_id')).id
}

const like = (on: boolean) => (call: Call) => {
  const { member } = call
  const { liked_by } = commentOf(call.number('comment_id', '请选择评论'))
  // `setMark` has to change the list in place, as the count below is read from the same array.
  setMark(liked_by, member, on)
  return { like_count: liked_by.length }
}

/** What a folder of the API answers about the comments of a kind. */
export const commentAnswers = (
  folder: string,
  deletion: string,
  kindOf: (call: Call) => number,
) => ({
  [`${folder}/lists`]: (call: Call) => list(call, kindOf(call)),
  [`${folder}/setComment`]: (call: Call) => publish(call, kindOf(call)),
  [`${folder}/setLike`]: like(true),
  [`${folder}/cancelLike`]: like(false),
  [`${folder}/${deletion}`]: (call: Call) =>
    removeComment(call.member, call.number('comment_id', '请选择评论')),
})
