/*
 * Serves news and sport articles, with likes, collections and comments. `reading` builds the same
 * five routes for each library, so a change there reaches both. Comments belong to news alone:
 * `articleOf` looks the article up there, and `commentRow` shapes what the page shows. Likes and
 * collections are lists of marks on the records themselves, switched through `setMark`.
 */
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { type Article, articles, news } from '../records/articles.ts'
import type { Collection } from '../records/collection.ts'
import {
  addComment,
  type Comment,
  CommentKind,
  commentOf,
  commentsOn,
  repliesTo,
} from '../records/comments.ts'
import { isMarked, setMark } from '../records/marks.ts'
import { type Member, members } from '../records/members/members.ts'

const LONGEST = 140

/**
 * Takes the mark lists out of the row and sends counts instead. `likes` is a stored base plus the
 * members' own: 120 with three marks shows 123.
 */
const articleRow = ({ liked_by, collected_by, likes, ...text }: Article, viewer?: Member) => ({
  ...text,
  thumbnail: text.image,
  release_time: text.create_time,
  likes: likes + liked_by.length,
  is_like: isMarked(liked_by, viewer),
  collects: collected_by.length,
  is_collect: isMarked(collected_by, viewer),
})

/** The answers of one library of texts. */
const reading = (path: string, texts: Collection<Article>) => {
  const named = (call: Call) => texts.get(call.number('id', '请选择文章')) ?? refuse('文章不存在')
  const inCategory = (call: Call) => {
    // Zero stands for all categories.
    const category = call.number('category_id')
    return texts.filter(({ category_id }) => !category || category_id === category)
  }
  // Returns a handler for one of the two mark lists. It sets the opposite of the present state, so
  // calling twice restores the first one.
  const toggle = (marks: 'liked_by' | 'collected_by') => (call: Call) => {
    const { member } = call
    const text = named(call)
    setMark(text[marks], member, !isMarked(text[marks], member))
  }
  return {
    // An article without a city shows everywhere, one with a city just to callers there.
    [`${path}/page`]: (call: Call) =>
      call.page(
        inCategory(call)
          .filter(({ city_code }) => !city_code || city_code === call.city)
          .map((text) => articleRow(text, call.visitor)),
      ),
    // Has no city filter, so a collected article stays listed after the member moves to another
    // city.
    [`${path}/collectPage`]: (call: Call) => {
      const { member } = call
      const kept = inCategory(call).filter(({ collected_by }) => isMarked(collected_by, member))
      return call.page(kept.map((text) => articleRow(text, member)))
    },
    [`${path}/detail`]: (call: Call) => {
      const text = named(call)
      // Raised before the row is built, so the reader's own view is counted: 10 stored views
      // answer 11.
      text.views += 1
      return articleRow(text, call.visitor)
    },
    [`${path}/doLike`]: toggle('liked_by'),
    [`${path}/doCollect`]: toggle('collected_by'),
  }
}

function commentRow(comment: Comment, viewer?: Member) {
  const author = members.get(comment.member_id)!
  // A reply gets no replies of its own, which keeps threads one level deep. The row previews the
  // first two but counts all: five replies give a count of 5 and two entries.
  const replies = comment.parent_id ? [] : repliesTo(comment)
  return {
    id: comment.id,
    member_id: author.id,
    member_name: author.user_nickname,
    member_avatar: author.avatar,
    content: comment.content,
    create_time: comment.create_time,
    human_time: comment.create_time.slice(5, 16),
    location: ['浙江', author.cityname],
    like_count: comment.liked_by.length,
    like_status: Boolean(isMarked(comment.liked_by, viewer)),
    reply_count: replies.length,
    reply_list: replies.slice(0, 2).map((reply) => ({
      member_name: members.get(reply.member_id)!.user_nickname,
      content: reply.content,
    })),
    replyname: members.get(comment.reply_id)?.user_nickname ?? '',
  }
}

const articleOf = (call: Call) =>
  news.get(call.number('sports_info_id', '请选择文章')) ?? refuse('文章不存在')

function commentPage(call: Call) {
  // One route serves both levels: 12 lists the replies to comment 12. The order is newest first,
  // compared as text.
  const parent = call.number('parent_id')
  const found = commentsOn(CommentKind.news, articleOf(call).id)
    .filter(({ parent_id }) => parent_id === parent)
    .sort((one, other) => other.create_time.localeCompare(one.create_time))
  return call.page(found.map((comment) => commentRow(comment, call.visitor)))
}

function sendComment(call: Call) {
  const { member } = call
  const { id } = articleOf(call)
  // A longer comment is cut to 140 UTF-16 units, not refused. The article is looked up first, so a
  // missing one is refused before the content is read.
  const content = call.text('content', '请输入评论内容').slice(0, LONGEST)
  return addComment(
    member,
    { kind: CommentKind.news, object_id: id, content },
    call.number('parent_id'),
  ).id
}

export default answers({
  new: {
    ...reading('/v1/news', news),
    ...reading('/v1/sport/article', articles),
    '/v1/news/comment/page': commentPage,
    '/v1/news/comment/doSend': sendComment,
    '/v1/news/comment/doLike': (call) => {
      const { member } = call
      const { liked_by } = commentOf(call.number('comment_id', '请选择评论'))
      setMark(liked_by, member, !isMarked(liked_by, member))
    },
  },
})
