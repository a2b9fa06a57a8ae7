/*
 * Answers the requests with which members and organisations publish, edit, list and withdraw
 * meet-ups, and fill the albums that go with them. A form passes through one set of checks, which
 * either refuses it or returns clean fields; creating adds these as a new record, updating writes
 * them over an existing one. A refusal ends the call, so the checks come before the first change
 * to a record. Meet-ups live in the shared trendyPlays collection, album items in a collection of
 * their own here. Changes to an existing meet-up or its album begin by fetching it through
 * ownPlay, which settles whether the caller may touch it.
 */
import { readSeconds } from '../../src/values/dates.ts'
import { ORDER_TYPE } from '../../src/common/enums.ts'
import { answers, refuse, succeed } from '../answers.ts'
import type { Call, Values } from '../call.ts'
import { Collection } from '../records/collection.ts'
import { cancelOrder, ordersFor, OrderStatus } from '../records/orders/orders.ts'
import { cents } from '../records/money.ts'
import { managedBy } from '../records/organisations/organisations.ts'
import { photo, type Scene, video } from '../records/pictures.ts'
import { moment } from '../records/seeded.ts'
import { trendySports } from '../records/sports.ts'
import {
  managesPlay,
  type TrendyPlay,
  trendyPlays,
  trendyRecord,
  trendyState,
} from '../records/trendyPlays.ts'

const LONGEST_NAME = 20
const MOST_PICTURES = 9
const PICTURE = 1
const VIDEO = 2

/** The organisation that the caller runs, and names. */
function tenantOf(call: Call): number {
  // A member who manages nothing yields undefined here, which equals no id and so ends in the
  // refusal.
  const id = call.number('tenant_id', '请选择组织')
  return managedBy(call.member)?.id === id ? id : refuse('您不是该组织的管理员')
}

/** "2026-12-24 08:00:00" for what the app sends without seconds. */
function timeOf(call: Call, name: string, missing: string): string {
  const text = call.text(name, missing)
  if (Number.isNaN(readSeconds(text))) refuse(missing)
  // "2026-12-24 08:00" has 16 characters and gains ":00". The uniform length matters because
  // valuesOf compares these times as text.
  return text.length === 16 ? `${text}:00` : text
}

function wholeNumber(value: unknown, what: string, least: number): number {
  // Number turns '' into 0 and undefined into NaN. With a least of 1, both are refused, and so is
  // 1.5.
  const number = Number(value)
  return Number.isInteger(number) && number >= least ? number : refuse(`${what}应为数字`)
}

/**
 * Builds the groups afresh from the form. The former groups serve only to carry their ids over, so
 * a group that the form leaves out is gone after an update.
 */
function groupsOf(call: Call, former: TrendyPlay['projects'] = []): TrendyPlay['projects'] {
  const groups = call.list<Values>('projects', '请添加分组')
  return groups.map(({ id, name, price, max_count }, index) => {
    // A blank price means that the group is free.
    const fee = Number(price || 0)
    // Written as a negation because NaN fails every comparison: `fee < 0` would let text such as
    // "abc" through.
    if (!(fee >= 0)) refuse('单人费用应为数字')
    if (fee !== cents(fee)) refuse('单人费用最多两位小数')
    // A known id must survive an edit, since switchSale finds the orders of a group by it. A new
    // group takes the current millisecond plus its index, so three groups made at 1000 get 1000,
    // 1001 and 1002.
    return {
      id: former.find((one) => one.id === Number(id))?.id ?? Date.now() + index,
      name: String(name || `第${index + 1}组`),
      price: fee,
      min_count: 1,
      max_count: wholeNumber(max_count, '活动人数', 1),
    }
  })
}

/**
 * Checks the whole form and returns only what the form may set. Owner, organisation, city, players
 * and withdrawal are absent, which is why update can assign the result without losing them.
 */
function valuesOf(call: Call, former?: TrendyPlay) {
  const imgs = call.list<string>('imgs', '请上传图片')
  if (imgs.length > MOST_PICTURES) refuse('最多能上传9张图片')
  const name = call.text('name', '请填写活动标题')
  if (name.length > LONGEST_NAME) refuse('最多可输入20个字符')
  const start_time = timeOf(call, 'start_time', '请选择活动时间')
  const end_time = timeOf(call, 'end_time', '请选择活动时间')
  // This compares text. It agrees with the order in time because zero-padded times of equal length
  // run from year down to second. Equal times are refused too.
  if (end_time <= start_time) refuse('活动结束时间应晚于开始时间')
  // Without a sport, or with 0, the first of trendySports is taken.
  return {
    name,
    imgs,
    start_time,
    end_time,
    join_stop_time: timeOf(call, 'join_stop_time', '请选择报名截止时间'),
    cancel_time: timeOf(call, 'cancel_time', '请选择可退出时间'),
    content: call.text('content', '请填写活动描述'),
    sports_id: call.number('sports_id') || trendySports[0]!.id,
    address: call.text('address'),
    latitude: call.number('latitude', '请选择活动地点'),
    longitude: call.number('longitude', '请选择活动地点'),
    min_count: wholeNumber(call.text('min_count', '请填写最低人数'), '最低人数', 1),
    is_sign: call.flag('is_sign'),
    is_draft: call.flag('is_draft'),
    projects: groupsOf(call, former?.projects),
  }
}

/**
 * A tenant_id of 0 marks a meet-up as the member's own; the personal list picks its rows by that.
 * The member becomes owner_id in either case.
 */
function create(call: Call, tenant_id = 0) {
  const { member } = call
  const values = { ...valuesOf(call), owner_id: member.id, tenant_id, city_code: call.city }
  const play = trendyPlays.add({ ...values, players: [], is_withdrawn: false })
  return succeed(values.is_draft ? '已保存草稿' : '发布成功', play.id)
}

/**
 * The name is that of the parameter holding the id, which is 'id' on some routes and
 * 'tide_play_id' on others.
 */
function ownPlay(call: Call, name: string): TrendyPlay {
  const { member } = call
  const play = trendyPlays.get(call.number(name, '请选择活动')) ?? refuse('该活动不存在')
  return managesPlay(play, member) ? play : refuse('只能管理自己的活动')
}

/** Whoever has not paid for a cancelled meet-up no longer has to. */
function switchSale(call: Call) {
  const play = ownPlay(call, 'id')
  play.is_withdrawn = !call.flag('is_sale')
  // Going back on sale ends here and leaves the orders as they are, so those cancelled earlier
  // stay cancelled.
  if (!play.is_withdrawn) return
  // Orders hang on the groups and not on the meet-up, hence the walk through the projects. Orders
  // in any status but unpaid are passed over.
  play.projects
    .flatMap(({ id }) => ordersFor(ORDER_TYPE.TRENDY_PLAY, id))
    .filter(({ status }) => status === OrderStatus.unpaid)
    .forEach(cancelOrder)
}

function update(call: Call) {
  const play = ownPlay(call, 'id')
  // valuesOf runs in full before the assignment, so a refused form leaves the meet-up unchanged.
  Object.assign(play, valuesOf(call, play))
  return succeed('保存成功', play.id)
}

function page(call: Call, own: (play: TrendyPlay) => boolean) {
  const status = call.number('status')
  // Drafts appear under no status. The own predicate is what separates a member's list from an
  // organisation's.
  const found = trendyPlays.filter(
    (play) => !play.is_draft && own(play) && trendyState(play) === status,
  )
  return call.page(found.toReversed().map((play) => trendyRecord(play, call.member)))
}

const TEMPLATES: [name: string, tips: string, scene: Scene, content: string][] = [
  ['周末海边飞盘局', '新手友好 · 两小时', 'park', '一起来扔飞盘吧！现场教学，男女混合分队。'],
  ['城市慢跑小队', '五公里 · 配速不限', 'running', '绕着海滨跑一圈，跑完一起吃早餐。'],
  ['落日骑行', '三十公里 · 平路', 'cycling', '下班出发，追着落日骑到灯塔。'],
]

/**
 * The texts are the same for every sport; only sports_id and sports_name follow the request, with
 * the first sport standing in for an unknown id. The second template has no picture, so the photos
 * are numbered 950 and 952.
 */
const templates = (sports_id: number) => {
  const sport = trendySports.find(({ id }) => id === sports_id) ?? trendySports[0]!
  return TEMPLATES.map(([name, tips, scene, content], index) => ({
    id: index + 1,
    name,
    tips,
    content,
    imgs: index === 1 ? [] : [photo(scene, 950 + index)],
    sports_id: sport.id,
    sports_name: sport.name,
  }))
}

/** What is kept of a meet-up in its album. */
interface Highlight {
  id: number
  tide_play_id: number
  /**
   * Either PICTURE or VIDEO.
   */
  type: number
  file_url: string
}

/**
 * The rows name no id, here or in later add calls, so the collection has to supply it.
 */
const highlights = new Collection<Highlight>(() => [
  ...[1, 2, 3].map((number) => ({
    tide_play_id: 5,
    type: PICTURE,
    file_url: photo('badminton', 960 + number),
  })),
  { tide_play_id: 4, type: VIDEO, file_url: video(4) },
  ...[1, 2, 3, 4, 5, 6, 7].map((number) => ({
    tide_play_id: 4,
    type: PICTURE,
    file_url: photo('cycling', 970 + number),
  })),
])

export default answers({
  new: {
    '/v1/tide-play/manage/page': (call) =>
      page(call, ({ owner_id, tenant_id }) => owner_id === call.member.id && !tenant_id),
    '/v1/tide-play/manage/create': (call) => create(call),
    '/v1/tide-play/manage/update/:id': update,
    '/v1/gov/manage/tide-play/page': (call) => {
      // Asked once and ahead of the filter, so that a caller who does not run the organisation is
      // refused even if it has no meet-ups.
      const tenant = tenantOf(call)
      return page(call, ({ tenant_id }) => tenant_id === tenant)
    },
    '/v1/gov/manage/tide-play/create': (call) => create(call, tenantOf(call)),
    '/v1/gov/manage/tide-play/update/:id': update,
    '/v1/tide-play/manage/upSale/:id': switchSale,
    '/v1/tide-play/manage/order/doSign': (call) => {
      const { players } = ownPlay(call, 'tide_play_id')
      // The callback runs only if there are players. Without any, the answer is that the member
      // has not joined, even when member_id is missing.
      const player = players.find(({ id }) => id === call.number('member_id', '请选择参与者'))
      if (!player) return refuse('该成员没有报名')
      // An empty sign_time stands for not signed in, so the same route also takes a sign-in back.
      player.sign_time = call.flag('is_sign') ? moment() : ''
    },
    '/v1/tide-play/template/page': (call) => call.page(templates(call.number('sports_id'))),

    '/v1/tide-play/collection/list': (call) =>
      highlights.filter(({ tide_play_id }) => tide_play_id === call.number('tide_play_id')),
    '/v1/tide-play/collection/batchCreate': (call) => {
      const { id } = ownPlay(call, 'tide_play_id')
      for (const file_url of call.list<string>('imgs', '请上传图片')) {
        highlights.add({ tide_play_id: id, type: PICTURE, file_url })
      }
    },
    '/v1/tide-play/collection/create': (call) => {
      const { id } = ownPlay(call, 'tide_play_id')
      // Whatever is not VIDEO is stored as a picture, including a missing type.
      const type = call.number('type') === VIDEO ? VIDEO : PICTURE
      highlights.add({ tide_play_id: id, type, file_url: call.text('file_url', '请上传视频') })
    },
    '/v1/tide-play/collection/batchDelete': (call) => {
      const { id } = ownPlay(call, 'tide_play_id')
      for (const one of call.list<unknown>('ids', '请选择要删除的内容')) {
        // Ids that are unknown or belong to another meet-up's album are skipped silently, and the
        // rest are still deleted.
        if (highlights.get(Number(one))?.tide_play_id === id) highlights.remove(Number(one))
      }
    },
  },
})
