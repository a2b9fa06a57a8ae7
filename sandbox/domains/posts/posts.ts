import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { isMarked, setMark } from '../../records/marks.ts'
import { postOf, posts, Visibility } from '../../records/posts.ts'

const COLLECTION = 2

function ownPost(call: Call, name: string) {
  const { member } = call
  const post = postOf(call.number(name, '请选择动态'), member)
  return post.member_id === member.id ? post : refuse('只能管理自己的动态')
}

export default answers({
  main: {
    '/v1/dynamic/dynamic/doLike': (call) => {
      const { member } = call
      const post = postOf(call.number('article_id', '请选择动态'), member)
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
      if (level !== Visibility.everyone && level !== Visibility.author) refuse('请选择可见范围')
      post.display_level = level
    },
    '/home/article/delete': (call) => {
      posts.remove(ownPost(call, 'article_id').id)
      return succeed('删除成功')
    },
  },
})
