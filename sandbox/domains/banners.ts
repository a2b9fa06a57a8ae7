/*
 * Answers a banner group with its slides, built on each call from the fixed table below. The group
 * number feeds the ids and picture numbers, so both stay the same between calls.
 */
import { answers } from '../answers.ts'
import { photo, type Scene } from '../records/pictures.ts'

/** The banner groups of the app, each with its pictures. */
const GROUPS: Record<number, [title: string, scene: Scene, url: string][]> = {
  1: [
    ['环岛半程马拉松开始报名', 'running', '/packageA/activity/competition-detail?id=2'],
    ['周末去海边动一动', 'sea', '/packageA/activity/activity-detail?id=3'],
  ],
  2: [['城市场馆一键预订', 'stadium', '']],
  3: [
    ['晒出你的晨跑', 'running', '/packageB/topicdetail/topicdetail?id=1'],
    ['环岛骑行 86 公里', 'cycling', '/packageB/topicdetail/topicdetail?id=8'],
  ],
  4: [['青少年运动季', 'school', '']],
  5: [['完成任务，领取翎币', 'park', '']],
  6: [['本周热门赛事', 'badminton', '/packageA/activity/competition-detail?id=1']],
}

export default answers({
  main: {
    '/home/slides/read': (call) => {
      // A group of 0 falls back to 1; a number outside the table gives an empty list.
      const group = call.number('id') || 1
      // The second slide of group 3 gets id 31 and picture 531.
      const items = (GROUPS[group] ?? []).map(([title, scene, url], index) => ({
        id: group * 10 + index,
        title,
        url,
        pic: photo(scene, 500 + group * 10 + index),
        image: photo(scene, 500 + group * 10 + index),
      }))
      return { data: [{ id: group, items }] }
    },
  },
})
