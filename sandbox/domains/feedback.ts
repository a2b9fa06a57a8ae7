/*
 * Handles two kinds of message from members: general feedback, and reports about venues. Both are
 * stored with an empty reply, and a member is shown only their own. The same lists that are
 * offered as choices also validate what comes in, so a choice and its check cannot drift apart.
 */
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { feedback, feedbackOf, feedbackTypes, feedbackView } from '../records/feedback.ts'
import { moment, newestFirst } from '../records/seeded.ts'
import { reportReasons, venueReports } from '../records/venues/venueReports.ts'
import { venueOf, venues } from '../records/venues/venues.ts'

const MOST_PICTURES = 9
const LONGEST_REASON = 100

/**
 * Serves both as the answer listing the opinions of a type and as the check of the type in submit.
 */
const typesOf = (call: Call) => feedbackTypes[call.number('type')] ?? refuse('反馈类型错误')

function submit(call: Call) {
  const { member } = call
  const opinion = call.number('opinion', '请选择反馈类型')
  // The opinion has to exist under the chosen type, so one that belongs only to another type is
  // refused.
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

/** What the member has reported of venues. */
const reportsOf = (call: Call) =>
  newestFirst(venueReports.filter(({ member_id }) => member_id === call.member.id)).map(
    ({ member_id: _member, ...report }) => ({
      ...report,
      status: report.reply_text ? 1 : 0,
      venue_name: venues.find(({ id }) => id === report.venue_id)?.name ?? '',
    }),
  )

function report(call: Call) {
  const { member } = call
  const { id: venue_id } = venueOf(call.text('venue_id', '请选择场馆'))
  // The number from the call picks the reason, and its text is what gets stored. Later changes to
  // the list therefore leave old reports as they were.
  const type_text = reportReasons[call.number('type', '请选择举报原因')] ?? refuse('请选择举报原因')
  const reason = call.text('reason', '请输入举报理由')
  if (reason.length > LONGEST_REASON) refuse(`举报理由不能超过${LONGEST_REASON}字`)
  // While reply_text is empty, reportsOf gives the report status 0; any reply turns that into 1.
  const answer = { reply_text: '', reply_time: '' }
  const told = { member_id: member.id, venue_id, type_text, reason, create_time: moment() }
  return venueReports.add({ ...told, ...answer }).id
}

export default answers({
  new: {
    '/v1/venue/publicize/getTypeList': () => reportReasons,
    '/v1/venue/publicize/report': report,
    '/v1/venue/publicize/page': (call) => call.page(reportsOf(call)),
    '/v1/suggest/page': (call) => {
      // An absent type leaves an empty text here, which is falsy like 0, and the filter below then
      // lets every type through. The venue works the same way when its number is 0.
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
