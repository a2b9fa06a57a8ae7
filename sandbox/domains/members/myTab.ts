/*
 * Fills the member's own tab with their record and the counts beneath it, and lists the badges of
 * a user named by id. Without a signed-in visitor both parts of the tab are null rather than
 * refused.
 */
import { answers } from '../../answers.ts'
import { badges, badgesOf } from '../../records/members/badges.ts'
import { favourites } from '../../records/favourites.ts'
import { follows } from '../../records/members/follows.ts'
import { type Member, ownRecord } from '../../records/members/members.ts'
import { posts } from '../../records/posts.ts'
import { visitorsOf } from '../../records/members/visits.ts'

/**
 * The caller works out `visitor`; the other figures are counted afresh from the shared records,
 * `follows` once in each direction.
 */
const interactions = ({ id }: Member, visitor: number) => ({
  visitor,
  dynamic_count: posts.filter((post) => post.member_id === id).length,
  follow: follows.filter((one) => one.member_id === id).length,
  fans: follows.filter((one) => one.followed_id === id).length,
  collection: favourites.filter((one) => one.member_id === id).length,
  achievementnum: badges.filter(({ holders }) => holders.includes(id)).length,
})

export default answers({
  main: {
    '/user/index/userIndex': ({ visitor }) => ({
      userinfo: visitor ? ownRecord(visitor) : null,
      userinteractiveinfo: visitor ? interactions(visitor, visitorsOf(visitor)) : null,
    }),
    '/achievement/achievement/CheckAchievementList': (call) => ({
      achievementlist: badgesOf(call.number('userid')),
    }),
  },
})
