/*
 * Takes members' complaints about activities, keeps them in this module's collection and answers
 * the id of the new one. The checks run in order, type, activity, sign-up and then text, and the
 * first that fails ends the call before anything is stored.
 */
import { answers, refuse } from '../answers.ts'
import { activityOf, signUpIn } from '../records/activities.ts'
import { Collection } from '../records/collection.ts'
import { moment } from '../records/seeded.ts'

/** What a member objects to in something they have signed up for. */
interface Complaint {
  id: number
  member_id: number
  /** 9: an activity. */
  type: number
  object_id: number
  content: string
  create_time: string
}

const ACTIVITY = 9
const LONGEST = 500

const complaints = new Collection<Complaint>()

export default answers({
  main: {
    '/user/Complaint/add': (call) => {
      const { member } = call
      if (call.number('type') !== ACTIVITY) refuse('投诉类型错误')
      const activity = activityOf(call.number('id', '请选择投诉的活动'))
      if (!signUpIn(activity, member)) refuse('您没有报名该活动')
      const content = call.text('content', '请输入投诉内容')
      // A text of exactly 500 characters still passes. The length counts UTF-16 units, so an emoji
      // can count as two.
      if (content.length > LONGEST) refuse(`投诉内容不能超过${LONGEST}字`)
      const about = { type: ACTIVITY, object_id: activity.id, content }
      return complaints.add({ member_id: member.id, ...about, create_time: moment() }).id
    },
  },
})
