/*
 * Sells places in meet-ups and shows their groups and guestbook. `sell` registers three callbacks
 * for this order type: the offer checks and prices a place, payment adds the player, and
 * cancelling removes the player again. The meet-up's id travels in the order's `goodsInfo`, which
 * is how the later two find their way back.
 */
import { ORDER_TYPE } from '../../src/common/enums.ts'
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { Collection } from '../records/collection.ts'
import { members } from '../records/members/members.ts'
import { dropUnpaid, type Order, ordersFor, OrderStatus, sell } from '../records/orders/orders.ts'
import { moment, newestFirst } from '../records/seeded.ts'
import {
  managesPlay,
  playerOf,
  type TrendyPlay,
  trendyPlayer,
  trendyPlays,
  trendyRecord,
  trendyState,
  TrendyState,
} from '../records/trendyPlays.ts'

const LONGEST_MESSAGE = 200

const playOf = (id: number): TrendyPlay => trendyPlays.get(id) ?? refuse('该活动不存在')
const named = (call: Call) => playOf(call.number('tide_play_id', '请选择活动'))

const playersIn = ({ players }: TrendyPlay, group: number) =>
  players.filter(({ project_id }) => project_id === group)

function checkOpen(play: TrendyPlay) {
  const state = trendyState(play)
  if (state === TrendyState.withdrawn) refuse('该活动已下架')
  if (state === TrendyState.ended) refuse('该活动已结束')
  // A meet-up without a stop time can be joined until it ends. The moments are compared as text,
  // so both need the same format.
  if (play.join_stop_time && play.join_stop_time < moment()) refuse('报名时间已结束')
}

sell(ORDER_TYPE.TRENDY_PLAY, {
  // Offers one place in a group. The member's own unpaid orders are dropped from all groups of the
  // meet-up before places are counted; otherwise an earlier try would hold a place against the
  // same member.
  offer(call, member) {
    const play = named(call)
    const group = play.projects.find(({ id }) => id === call.number('project_id', '请选择分组'))
    if (!group) return refuse('该分组不存在')
    checkOpen(play)
    if (playerOf(play, member)) refuse('您已报名')
    for (const { id } of play.projects) dropUnpaid(ORDER_TYPE.TRENDY_PLAY, id, member)
    const waiting = ordersFor(ORDER_TYPE.TRENDY_PLAY, group.id).filter(
      ({ status }) => status === OrderStatus.unpaid,
    )
    // Unpaid orders hold places too: with 10 places, 8 players and 2 unpaid orders make the group
    // full.
    if (playersIn(play, group.id).length + waiting.length >= group.max_count) refuse('该分组已满员')
    const image = play.imgs[0] ?? ''
    return {
      title: play.name,
      image,
      price: group.price,
      goodsInfo: { id: group.id, name: group.name, image, num: 1, tide_play_id: play.id },
    }
  },
  paid(order) {
    const { players } = playOrdered(order)
    // Changes the stored list in place. The `order_id` kept here is what `cancelled` later looks
    // for.
    players.push({
      id: Date.now(),
      member_id: order.member_id,
      project_id: Number(order.goodsInfo.id),
      order_id: order.id,
      sign_time: '',
    })
  },
  cancelled(order) {
    const play = playOrdered(order)
    // An order that was never paid has no player, and the list then stays the same in content.
    play.players = play.players.filter(({ order_id }) => order_id !== order.id)
  },
})

/**
 * Defined after `sell` is called, which works because the callbacks use it only when an order is
 * paid or cancelled.
 */
const playOrdered = ({ goodsInfo }: Order) => playOf(Number(goodsInfo.tide_play_id))

/** What members write to those who hold a meet-up. */
interface GuestbookMessage {
  id: number
  tide_play_id: number
  member_id: number
  content: string
  create_time: string
}

const MESSAGES = [
  '需要自己带装备吗？',
  '上次玩得很开心，这次还来！',
  '附近好停车吗？',
  '可以带小朋友吗？',
]

/**
 * Starts with 26 messages, all for meet-up 2. Authors run through members 2 to 21 and then start
 * again at 2, and the offsets rise from -27 to -2, so later entries get later days.
 */
const guestbook = new Collection<GuestbookMessage>(() =>
  Array.from({ length: 26 }, (_, index) => ({
    tide_play_id: 2,
    member_id: (index % 20) + 2,
    content: MESSAGES[index % MESSAGES.length]!,
    create_time: moment(index - 27, '20:15'),
  })),
)

function messages(call: Call) {
  const id = call.number('tide_play_id')
  const found = newestFirst(guestbook.filter(({ tide_play_id }) => tide_play_id === id))
  return call.page(
    found.map(({ member_id, ...message }) => {
      // Relies on every author being a member; an unknown id would fail here and not be skipped.
      const { avatar, user_nickname: member_name } = members.get(member_id)!
      return { ...message, avatar, member_name }
    }),
  )
}

function writeMessage(call: Call) {
  const { member } = call
  const play = named(call)
  const content = call.text('content', '请输入留言内容')
  // Measured in UTF-16 units, so many emoji count as two or more.
  if (content.length > LONGEST_MESSAGE) refuse(`留言不能超过${LONGEST_MESSAGE}字`)
  const message = { tide_play_id: play.id, member_id: member.id, content }
  return guestbook.add({ ...message, create_time: moment() }).id
}

/** Meet-ups as those see them who take part, or may. */
export default answers({
  new: {
    '/v1/tide-play/info/:id': (call) => trendyRecord(playOf(call.number('id')), call.visitor),
    '/v1/tide-play/checkManage': (call) =>
      managesPlay(playOf(call.number('id', '请选择活动')), call.visitor),
    '/v1/tide-play/project-list': (call) => {
      // Players are stored on the meet-up as one list and sorted into their groups here; a group
      // nobody has joined gets an empty list.
      const play = named(call)
      return play.projects.map((group) => ({
        ...group,
        players: playersIn(play, group.id).map(trendyPlayer),
      }))
    },
    '/v1/tide-play/guestbook/page': messages,
    '/v1/tide-play/guestbook/create': writeMessage,
  },
})
