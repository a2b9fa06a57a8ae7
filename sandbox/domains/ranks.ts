import { answers } from '../answers.ts'
import type { Call } from '../call.ts'
import { feedRow, visiblePosts } from '../records/posts.ts'
import { likePlace, type RankedGroup, ranking } from '../records/ranks.ts'

function ranks(call: Call, group: RankedGroup, measure: number) {
  const places = ranking(group, measure || 1, call.visitor)
  return {
    data: call.rows(places),
    member_date: places.find(({ id }) => id === call.visitor?.id) ?? null,
  }
}

const like = (group: RankedGroup) => (call: Call) =>
  likePlace(call.member, {
    group,
    measure: call.number('type') || 1,
    member: call.number('to_member_id', '请选择要点赞的人'),
    on: call.flag('status'),
  })

export default answers({
  new: {
    '/v1/run/statistic/rank': (call) => ranks(call, 'run', call.number('rank_type')),
    '/v1/mon/statistic/rank': (call) => ranks(call, 'school', call.number('rank_type')),
  },
  main: {
    '/gov/statistic/rank': (call) => ranks(call, 'gov', call.number('type')),
    '/v1/run/statistic/like': like('run'),
    '/v1/school/statistic/like': like('school'),
    '/v1/gov/statistic/like': like('gov'),
    '/v1/dynamic/dynamic/alumniCircle': (call) =>
      call.dataPage(visiblePosts(call.visitor).map((post) => feedRow(post, call.visitor))),
  },
})
