/*
 * Serves topics, their posts and followers, and a board of the members who contribute most. Topics
 * are found through `namedTopic`, which refuses unknown ones; the board and the post lists are
 * worked out from the visible posts on each call.
 */
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { isMarked, setMark } from '../records/marks.ts'
import { memberCard, members } from '../records/members/members.ts'
import { feedRow, topicRow, visiblePosts } from '../records/posts.ts'
import { topicCategories, topics } from '../records/topics.ts'

const namedTopic = (call: Call, name: string) =>
  topics.get(call.number(name, '请选择话题')) ?? refuse('话题不存在')

/** Members by what their posts in topics have brought. */
function contributions(call: Call) {
  // Asked for without a visitor, so the board's scores are the same for everyone.
  const posts = visiblePosts().filter(({ topic_id }) => topic_id)
  // Each post brings 10 and each like on it 1: two posts with 3 likes and none give 23. Members
  // without any drop out.
  const board = members.all
    .map((member) => ({
      ...memberCard(member),
      member_id: member.id,
      count: posts
        .filter(({ member_id }) => member_id === member.id)
        .reduce((sum, post) => sum + 10 + post.liked_by.length, 0),
    }))
    .filter(({ count }) => count)
    .toSorted((a, b) => b.count - a.count)
  const { visitor } = call
  // Gives -1 for a visitor who isn't on the board, which then becomes a `rownum` of 0 with a count
  // of 0.
  const place = board.findIndex(({ id }) => id === visitor?.id)
  const self = visitor && {
    ...memberCard(visitor),
    count: board[place]?.count ?? 0,
    rownum: place + 1,
  }
  return { list: call.rows(board), self: self ?? {} }
}

export default answers({
  main: {
    '/v1/dynamic/topic_category/lists': (call) => call.dataPage(topicCategories),
    '/dynamic/topic_dynamic/TopicDynamicDetail': (call) =>
      topicRow(namedTopic(call, 'id'), call.visitor),
    '/dynamic/topic_dynamic/TopicDynamicList': (call) => {
      const topic = namedTopic(call, 'id')
      const posts = visiblePosts(call.visitor).filter(({ topic_id }) => topic_id === topic.id)
      return call.dataPage(posts.map((post) => feedRow(post, call.visitor)))
    },
    '/dynamic/dynamic_detail/CollectionTopic': (call) => {
      const { member } = call
      const { followers } = namedTopic(call, 'topicid')
      // A toggle: the call carries no direction, and the answer is the new state.
      const on = !isMarked(followers, member)
      setMark(followers, member, on)
      return on
    },
  },
  new: { '/v1/article/topicContribution/page': contributions },
})
