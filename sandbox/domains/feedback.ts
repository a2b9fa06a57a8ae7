import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { feedback, feedbackOf, feedbackTypes, feedbackView } from '../records/feedback.ts'
import { moment, newestFirst } from '../records/seeded.ts'

const MOST_PICTURES = 9

const typesOf = (call: Call) => feedbackTypes[call.number('type')] ?? refuse('反馈类型错误')

function submit(call: Call) {
  const { member } = call
  const opinion = call.number('opinion', '请选择反馈类型')
  if (!typesOf(call)[opinion]) refuse('请选择反馈类型')
  const description = call.text('description', '请输入反馈内容')
  const imgs = call.list<string>('imgs')
  if (imgs.length > MOST_PICTURES) refuse(`最多上传${MOST_PICTURES}张图片`)
  return feedback.add({
    member_id: member.id,
    type: call.number('type'),
    venue_id: call.number('venue_id'),
    opinion,
    description,
    imgs,
    device: call.text('device'),
    create_time: moment(),
    reply: '',
    reply_time: '',
  }).id
}

export default answers({
  new: {
    '/v1/suggest/page': (call) => {
      const scope = call.text('type') && call.number('type')
      const venue_id = call.number('venue_id')
      const own = feedback.filter(
        (one) =>
          one.member_id === call.member.id &&
          (!scope || one.type === scope) &&
          (!venue_id || one.venue_id === venue_id),
      )
      return call.page(newestFirst(own).map(feedbackView))
    },
    '/v1/suggest/opinion': typesOf,
    '/v1/suggest/submit': submit,
    '/v1/suggest/detail': (call) =>
      feedbackView(feedbackOf(call.member, call.number('id', '没找到该反馈信息！'))),
  },
})
