/*
 * Lists, writes, likes and removes the comments on posts. Comments have two levels: those without
 * a parent_id are threads, the others are replies to one. Rows are built for a viewer, since
 * likestatus depends on who looks, and threadsOn also supplies the post page in posts.ts. Listing
 * and sending first find the post through postOf, and liking does so from the comment's own
 * object_id.
 */
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import {
  addComment,
  type Comment,
  CommentKind,
  commentOf,
  commentsOn,
  removeComment,
  repliesTo,
} from '../../records/comments.ts'
import { isMarked, setMark } from '../../records/marks.ts'
import { type Member, members } from '../../records/members/members.ts'
import { type Post, postOf, quoted } from '../../records/posts.ts'
import { newestFirst } from '../../records/seeded.ts'

/**
 * Compared with a string length, which counts UTF-16 units, so an emoji uses up two or more.
 */
const LONGEST = 140
const PAGE_SIZE = 10

function commentRow(comment: Comment, post: Post, viewer?: Member) {
  // Relies on the author still being in members; without that record the fields below could not be
  // read.
  const author = members.get(comment.member_id)!
  return {
    id: comment.id,
    article_id: post.id,
    send_id: author.id,
    userid: author.id,
    username: author.user_nickname,
    useravatar: author.avatar,
    content: quoted(comment.content),
    create_time: comment.create_time,
    like_count: comment.liked_by.length,
    likestatus: Boolean(isMarked(comment.liked_by, viewer)),
    author_like: comment.liked_by.includes(post.member_id),
    IP_address: ['中国', '浙江'],
    parent_id: comment.parent_id,
    last_id: comment.parent_id,
    reply_id: comment.reply_id,
    replyname: members.get(comment.reply_id)?.user_nickname ?? '',
  }
}

/**
 * Returns all replies, newest first. Cutting them to a page is left to the callers.
 */
const repliesOf = (comment: Comment, post: Post, viewer?: Member) =>
  newestFirst(repliesTo(comment)).map((one) => commentRow(one, post, viewer))

/** The comments on a post, newest first, each with its first replies. */
export const threadsOn = (post: Post, viewer?: Member) =>
  newestFirst(commentsOn(CommentKind.post, post.id).filter(({ parent_id }) => !parent_id)).map(
    (comment) => {
      const replies = repliesOf(comment, post, viewer)
      // Has the shape of a first page, so that the rest can be fetched through list with
      // parent_id. With 23 replies it holds 10 rows, total 23 and last_page 3; without replies
      // last_page stays 1.
      const replylist = {
        data: replies.slice(0, PAGE_SIZE),
        total: replies.length,
        current_page: 1,
        last_page: Math.max(1, Math.ceil(replies.length / PAGE_SIZE)),
      }
      return { ...commentRow(comment, post, viewer), replylist }
    },
  )

const commentedPost = (call: Call, name = 'article_id') =>
  postOf(call.number(name, '请选择动态'), call.visitor)

function list(call: Call) {
  const post = commentedPost(call)
  const parent_id = call.number('parent_id')
  // Without a parent_id the answer is the threads, with one it is the replies to that comment.
  if (!parent_id) return call.dataPage(threadsOn(post, call.visitor))
  // Searched among this post's comments alone, so the id of a comment on another post is refused
  // as deleted.
  const parent = commentsOn(CommentKind.post, post.id).find(({ id }) => id === parent_id)
  return call.dataPage(repliesOf(parent ?? refuse('该评论已删除'), post, call.visitor))
}

function send(call: Call) {
  const { member } = call
  const post = commentedPost(call)
  const content = call.text('content', '请输入评论内容')
  // Refused before addComment, so that a text too long leaves nothing stored.
  if (content.length > LONGEST) refuse('评论不能超过140字')
  const comment = addComment(
    member,
    { kind: CommentKind.post, object_id: post.id, content },
    call.number('parent_id'),
  )
  const answered = members.get(call.number('reply_id'))
  // The reply_id is a member's id, not a comment's; commentRow turns it into replyname. It is set
  // just for replies, and an unknown member is passed over without a refusal.
  if (comment.parent_id && answered) comment.reply_id = answered.id
  return succeed('评论成功', comment.id)
}

function like(call: Call) {
  const { member } = call
  const comment = commentOf(call.number('comment_id', '请选择评论'))
  // Comment ids are shared with other kinds of object, so the kind is checked before object_id is
  // taken for a post.
  if (comment.kind !== CommentKind.post) refuse('该评论已删除')
  // The result is dropped: the call is here for the refusal that postOf gives when this member
  // cannot have the post.
  postOf(comment.object_id, member)
  // The state is read before it is written, and the message below names the new state.
  const on = !isMarked(comment.liked_by, member)
  setMark(comment.liked_by, member, on)
  return succeed(on ? '点赞成功' : '取消点赞成功')
}

export default answers({
  main: {
    '/v1/dynamic/comment/lists': list,
    '/dynamic/Interactive/SendDynamicComment': send,
    '/dynamic/Interactive/SetLikeForComment': like,
    '/dynamic/interactive/DeleteDynamicComment': (call) =>
      removeComment(call.member, call.number('id', '请选择评论')),
  },
})
