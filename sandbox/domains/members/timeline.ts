/*
 * Answers a user's home page: their timeline, posts, collected posts, following them, the
 * background picture and a coach's profile. The pages look at a member named in the call through
 * the eyes of `call.visitor`, while changes are made for `call.member`.
 */
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { isFollowing, setFollowing } from '../../records/members/follows.ts'
import { members } from '../../records/members/members.ts'
import { feedRow, visiblePosts } from '../../records/posts.ts'
import { noteVisit } from '../../records/members/visits.ts'
import { coachProfile, collectedPosts, timelineRecord } from '../../records/members/timeline.ts'
import { coachOf } from '../../records/instructors/coaches.ts'

/** A follow is answered with codes of its own. */
const UNFOLLOWED = 100
const FOLLOWED = 200

/**
 * Takes the field's name because the routes call it `touserid`, `userid` or `member_id`.
 */
const memberOf = (call: Call, name: string) =>
  members.get(call.text(name, '请选择用户')) ?? refuse('没有找到该用户')

function toggleFollow(call: Call) {
  const { member } = call
  const target = memberOf(call, 'touserid')
  if (target.id === member.id) refuse('不能关注自己')
  // Read before the change, then used for both the write and the answer. Starting unfollowed, one
  // call answers 200 and the next 100.
  const on = !isFollowing(member, target.id)
  setFollowing(member, target.id, on)
  return on ? succeed('关注成功', null, FOLLOWED) : succeed('已取消关注', null, UNFOLLOWED)
}

export default answers({
  main: {
    '/user/time_line/CheckUserTimeLine': (call) => {
      const member = memberOf(call, 'userid')
      // Noted before the record is built, so the record is made from the state that includes this
      // visit.
      noteVisit(call.visitor, member)
      return timelineRecord(member, call.visitor)
    },
    '/v1/dynamic/dynamic/userLists': (call) => {
      const { id } = memberOf(call, 'userid')
      // Starts from what the visitor may see, then narrows to the author.
      const own = visiblePosts(call.visitor).filter((post) => post.member_id === id)
      return call.dataPage(own.map((post) => feedRow(post, call.visitor)))
    },
    '/dynamic/dynamic_detail/CollectionDynamicList': (call) =>
      call.dataPage(
        collectedPosts(memberOf(call, 'member_id'), call.visitor).map((post) =>
          feedRow(post, call.visitor),
        ),
      ),
    '/user/interactive/memberAttention': toggleFollow,
    '/dynamic/user/setDynamicPic': (call) => {
      const { member } = call
      if (call.number('userid') !== member.id) refuse('只能修改自己的主页背景')
      member.background = call.text('dynamicbgpic', '请上传背景图')
      return succeed('修改成功')
    },
    '/home/Instructor/detail': (call) => coachProfile(coachOf(call.text('id', '请选择教练'))),
  },
})
