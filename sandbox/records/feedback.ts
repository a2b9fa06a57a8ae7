/*
 * Stores members' feedback and prepares it for display. Names and status are not stored but worked
 * out by feedbackView from the numbers and the reply.
 */
import type { Feedback as FeedbackRecord } from '../../src/packageE/setting/parts/feedback.ts'
import { refuse } from '../answers.ts'
import { Collection, type Kept } from './collection.ts'
import { DEMO_MEMBER, type Member } from './members/members.ts'
import { photo } from './pictures.ts'
import { day, moment } from './seeded.ts'

/** What feedback is about, by the app's numbers: the app itself, or sport on school grounds. */
export const feedbackTypes: Record<number, Record<number, string>> = {
  0: {
    1: '功能异常',
    2: '体验不佳',
    3: '功能建议',
    4: '产品卡顿',
    5: '价格问题',
    6: '入驻问题',
    7: '场馆问题',
    8: '其他问题',
  },
  2: { 21: '预约问题', 22: '核销入校', 23: '场地设施', 24: '开放时间', 25: '其他问题' },
}

interface Feedback extends Kept<
  FeedbackRecord,
  'opinion_name' | 'status' | 'status_name' | 'release_time'
> {
  /**
   * Used to check whose feedback it is; feedbackView leaves it out.
   */
  member_id: number
  venue_id: number
  imgs: string[]
  device: string
}

export const feedback = new Collection<Feedback>(() => [
  {
    member_id: DEMO_MEMBER,
    type: 0,
    venue_id: 0,
    opinion: 3,
    description: '希望跑步结束后能直接把路线分享到跑团群里。',
    imgs: [photo('running', 31)],
    device: '',
    create_time: moment(-6, '20:15'),
    reply: '感谢您的建议！分享到群聊已经上线，在跑步记录右上角点“分享”即可。',
    reply_time: `${day(-5)} 10:02`,
  },
])

/**
 * Someone else's feedback gets the same refusal as an id that does not exist.
 */
export const feedbackOf = ({ id }: Member, wanted: number) =>
  feedback.find((one) => one.id === wanted && one.member_id === id) ?? refuse('没找到该反馈信息！')

export const feedbackView = (one: Feedback) => {
  const { device: _device, member_id: _member, ...view } = one
  // The reply alone decides: an empty one counts as still in progress.
  const [status, status_name] = one.reply ? [1, '已回复'] : [0, '办理中']
  // Opinion numbers are looked up within their type, so 0 and 3 give "功能建议"; a pair that is not
  // listed gives an empty name.
  const opinion_name = feedbackTypes[one.type]?.[one.opinion] ?? ''
  return { ...view, opinion_name, status, status_name, release_time: one.create_time.slice(0, 16) }
}
