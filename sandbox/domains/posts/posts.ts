/*
 * Answers requests about single posts: the page of one, what to read next, who liked it, marks,
 * visibility and deletion. Reading and marking go through postOf or maySee, while changes by the
 * author go through ownPost. Likes and collections are lists of member ids on the post itself,
 * which setMark changes in place.
 */
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { memberCard, members } from '../../records/members/members.ts'
import { isMarked, setMark } from '../../records/marks.ts'
import {
  feedRow,
  maySee,
  postDetail,
  postOf,
  posts,
  visiblePosts,
  Visibility,
} from '../../records/posts.ts'
import { threadsOn } from './postComments.ts'
import { ownPost } from './releasing.ts'

/**
 * The type that selects collected_by; any other type falls to liked_by.
 */
const COLLECTION = 2

/** Some posts are for few eyes; their page says so. */
const HIDDEN = 2

function detail(call: Call) {
  const { visitor } = call
  // Looks the post up directly instead of through postOf, so that a missing post and a hidden one
  // get different answers, the latter with the code HIDDEN.
  const post = posts.get(call.number('id', '请选择动态')) ?? refuse('该动态不存在或已删除')
  if (!maySee(post, visitor)) refuse('该动态仅作者可见', HIDDEN)
  // Comes after both refusals, so turned-away visits do not count. Repeated visits by the same
  // visitor do.
  post.browse_num++
  const [lat, lng] = [call.number('lat'), call.number('lng')]
  const article = postDetail(post, visitor, lat && lng ? { lat, lng } : undefined)
  return { article, commentlist: call.dataPage(threadsOn(post, visitor)) }
}

/** Further posts to read; those that the caller shows stay away. */
function further(call: Call) {
  // Ids in dynamicdata may arrive as text, and includes compares strictly, so '7' would not match
  // 7 without Number. The post being read is left out too.
  const shown = [call.number('id'), ...call.list<unknown>('dynamicdata').map(Number)]
  const found = visiblePosts(call.visitor).filter(({ id }) => !shown.includes(id))
  // Unlike discover, this does not start over: once all posts have been shown, data is empty.
  return { data: found.slice(0, 10).map((post) => feedRow(post, call.visitor)) }
}

export default answers({
  main: {
    '/v1/dynamic/dynamic/info': detail,
    '/dynamic/dynamic_detail/GetMoreDynamicList': further,
    '/v1/dynamic/dynamic/likeList': (call) => {
      const { liked_by } = postOf(call.number('article_id', '请选择动态'), call.visitor)
      // Reverses a copy, leaving the stored order alone. Ids without a member drop out, so total
      // counts the likers found and can be lower than the length of liked_by.
      const likers = liked_by.toReversed().flatMap((id) => members.get(id) ?? [])
      return { list: call.rows(likers, 20).map(memberCard), total: likers.length }
    },
    '/v1/dynamic/dynamic/doLike': (call) => {
      const { member } = call
      const post = postOf(call.number('article_id', '请选择动态'), member)
      // Sets the state that status asks for, where the next handler flips the present one.
      setMark(post.liked_by, member, call.flag('status'))
    },
    /** Turns the mark over and answers its new state. */
    '/dynamic/dynamic_detail/LikeOrCollectionDynamic': (call) => {
      const { member } = call
      const post = postOf(call.number('article_id', '请选择动态'), member)
      const marks = call.number('type') === COLLECTION ? post.collected_by : post.liked_by
      const on = !isMarked(marks, member)
      setMark(marks, member, on)
      return on
    },
    '/v1/dynamic/dynamic/setAuthority': (call) => {
      const post = ownPost(call, 'id')
      const level = call.number('display_level', '请选择可见范围')
      // Visibility.club is turned down here, as this request names no club; release is where a
      // club is chosen and checked.
      if (level !== Visibility.everyone && level !== Visibility.author) refuse('请选择可见范围')
      post.display_level = level
    },
    '/home/article/delete': (call) => {
      posts.remove(ownPost(call, 'article_id').id)
      return succeed('删除成功')
    },
  },
})
