/*
 * Puts a member's older mail box together on each request from orders, likes, answered feedback
 * and a few fixed letters. Letters themselves are not stored; the only state kept here is the time
 * until which each member has read. lettersOf sorts the letters by creatime and derives readtime
 * from that one time, so there is no reading of a single letter.
 */
import { ORDER_TYPE } from '../../src/common/enums.ts'
import type { MailRecord } from '../../src/packageB/zqmail/parts/letter.ts'
import { Collection, type Kept } from './collection.ts'
import { feedback, feedbackView } from './feedback.ts'
import { DEMO_MEMBER, type Member, members } from './members/members.ts'
import { interactiveNotices } from './notices.ts'
import { type Order, OrderStatus, ordersOf } from './orders/orders.ts'
import { runsOf } from './runs/runs.ts'
import { moment } from './seeded.ts'

/** The kinds of letters in the older mail box. */
const LetterKind = { order: 1, community: 2, account: 4, venue: 5, feedback: 10, run: 11 } as const

interface Letter extends Kept<MailRecord, 'readtime'> {
  attachedinfo: Record<string, unknown> | null
}

/**
 * Goes into attachedinfo.type, while record_type beside it carries the order's own type.
 */
const Family = { goods: 1, ticket: 4 } as const

/** How the mail box numbers what has become of an order. */
function stateOf({ status, type }: Order) {
  // Tickets and other orders are numbered apart: a ticket gives 3 when finished and otherwise 2,
  // any other order gives 2 when ready and otherwise 1. The same number therefore means different
  // things in the two families.
  const isTicket = type === ORDER_TYPE.VENUE_TICKET.value
  if (isTicket) return status === OrderStatus.finished ? 3 : 2
  return status === OrderStatus.ready ? 2 : 1
}

/**
 * The pay time serves as the letter's date, so orders without one are to be left out.
 */
const orderLetters = (member: Member): Letter[] =>
  ordersOf(member, ({ payTime }) => payTime).map((order) => ({
    type: LetterKind.order,
    title: '支付成功',
    tips: order.price.toFixed(2),
    creatime: order.payTime,
    updatetime: order.payTime,
    attachedinfo: {
      id: order.id,
      record_type: order.type,
      type: order.type === ORDER_TYPE.VENUE_TICKET.value ? Family.ticket : Family.goods,
      status: stateOf(order),
      price: order.price.toFixed(2),
      name: order.title,
    },
  }))

const LIKE = 3

const communityLetters = (member: Member): Letter[] =>
  interactiveNotices(member, LIKE).map(({ title, tips, create_time, more }) => {
    const { userinfo, article } = more as Record<string, unknown>
    return {
      type: LetterKind.community,
      title,
      tips,
      creatime: create_time,
      updatetime: create_time,
      attachedinfo: { userinfo, articleinfo: article },
    }
  })

/**
 * Feedback gets a letter once it has a reply, dated by the reply. The added ":00" supplies the
 * seconds, since lettersOf compares times as text and they need one common form.
 */
const feedbackLetters = ({ id }: Member): Letter[] =>
  feedback
    .filter(({ member_id, reply }) => member_id === id && reply)
    .map((one) => ({
      type: LetterKind.feedback,
      title: '意见反馈',
      tips: '',
      creatime: `${one.reply_time}:00`,
      updatetime: `${one.reply_time}:00`,
      attachedinfo: {
        id: one.id,
        opinion_text: feedbackView(one).opinion_name,
        reply: one.reply,
      },
    }))

/** Letters that tell of nothing that the sandbox has a record of. */
function singleLetters(member: Member): Letter[] {
  // These are for the demo member alone; everyone else gets just the letters drawn from records.
  if (member.id !== DEMO_MEMBER) return []
  const letter = (days: number, values: Omit<Letter, 'creatime' | 'updatetime'>): Letter => ({
    ...values,
    creatime: moment(-days, '09:30'),
    updatetime: moment(-days, '09:30'),
  })
  const { avatar, user_nickname } = members.get(7)!
  // The latest letter type needs a run to point to, so it is dropped for a member without runs.
  const [run] = runsOf(member)
  return [
    letter(2, {
      type: LetterKind.account,
      title: '场馆要求绑定您的账号',
      tips: '翎动羽毛球馆邀请您绑定会员账号，绑定后可使用馆内会员卡。',
      attachedinfo: { id: 1 },
    }),
    letter(4, {
      type: LetterKind.venue,
      title: '您的会员说收到了回复',
      tips: '谢谢你的推荐，周三场地确实不错！',
      attachedinfo: { userinfo: { avatar, user_nickname }, venueinfo: { id: 3 } },
    }),
    ...(run
      ? [
          letter(7, {
            type: LetterKind.run,
            title: '校园跑步成绩有效',
            tips: '您提交的跑步记录已通过审核。',
            attachedinfo: { id: run.id },
          }),
        ]
      : []),
  ]
}

/** Until when each member has read their letters. */
const readings = new Collection<{ id: number; member_id: number; until: string }>()

const readingOf = ({ id }: Member) => readings.find(({ member_id }) => member_id === id)

/**
 * Keeps one row per member: the first call adds it, later calls move its time forward.
 */
export function readAllLetters(member: Member): void {
  const reading = readingOf(member)
  if (reading) reading.until = moment()
  else readings.add({ member_id: member.id, until: moment() })
}

export function lettersOf(member: Member) {
  const until = readingOf(member)?.until ?? ''
  // Both the sort and the test for read work on text, which holds because the times run from year
  // down to minute. After reading at 10:00, a letter of 09:30 that day gets 10:00 as its readtime,
  // while one of 10:05 stays unread until the next readAllLetters.
  return [
    ...orderLetters(member),
    ...communityLetters(member),
    ...feedbackLetters(member),
    ...singleLetters(member),
  ]
    .sort((one, other) => other.creatime.localeCompare(one.creatime))
    .map((letter) => ({ ...letter, readtime: letter.creatime <= until ? until : '' }))
}
