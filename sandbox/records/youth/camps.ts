/*
 * Provides the sandbox's youth camps, with phases that are stored as day offsets and so move along
 * with today's date. A camp's record is assembled at each reading: phaseRecord turns offsets into
 * dates and a status, while signUpOf adds the student's own order, if there is one. Sign-ups are
 * not kept here; they are found among the camp orders by the child's id. phaseToJoin is the gate
 * for a new sign-up and relies on both the status and those orders.
 */
import type { CampPhase, TeenCampRecord } from '../../../src/service/teenagers/records.ts'
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import { metresBetween, type Point } from '../../distance.ts'
import { Collection } from '../collection.ts'
import { isPaid, ordersFor } from '../orders/orders.ts'
import { photo, type Scene } from '../pictures.ts'
import { day, seconds } from '../seeded.ts'
import { table } from '../table.ts'
import { programmeId, programmeName } from './programmes.ts'
import { stateName, stateOf, StudentOrderState } from './studentOrders.ts'
import type { Student } from './students.ts'

const PhaseStatus = { soon: 1, signUp: 2, full: 3, running: 4, ended: 5 } as const

interface Phase {
  phase_id: number
  phase_name: string
  /** 0: the camp's own price holds. */
  price: number
  /**
   * The crossed price of a discounted phase, 0 where there is no discount.
   */
  original_price: number
  /** Days from today. */
  start: number
}

export interface Camp {
  id: number
  name: string
  scene: Scene
  programme_id: number
  days: number
  price: number
  suit_crowd: string
  tags: string[]
  address: string
  address_name: string
  latitude: number
  longitude: number
  introduction: string
  phases: Phase[]
}

/** name|sport|scene|days|price|for whom|tags|address|name of the place|position|introduction */
const CAMPS = `
海岛帆船夏令营|帆船|sea|6|2680|8至14岁，会游泳五十米|住宿,小班,含装备|澄屿市临港区滨海路199号|帆影水上运动基地|29.9782,122.2246|六天五夜，从认识风向到独立驾驶小帆船绕标。
山野少年徒步营|攀岩|hills|4|1280|9至15岁|露营,自然教育|澄屿市临港区长岗山路1号|长岗山森林公园|30.0305,122.1268|搭帐篷、看地图、攀岩降，学会照顾自己也照顾同伴。
篮球精英训练营|篮球|basketball|5|980|10至16岁，有一年以上基础|走训,分组对抗|澄屿市临港区海天大道618号|澄屿市体育中心|30.0052,122.1968|每天四小时专项训练，结营日有家长观摩赛。
小飞鱼游泳集训|游泳|pool|10|1580|6至12岁|走训,考级|澄屿市临港区翁山路216号|蓝湾游泳馆|30.0022,122.1478|十次课突破一种泳姿，结营参加等级测试。`

/** When the phases of each camp begin, in days from today: the second camp has some in every state. */
const STARTS = [
  [14, 35, 90],
  [-40, -2, 2, 30, 90],
  [14, 35, 90],
  [14, 35, 90],
]

/**
 * STARTS is matched to the camps by row position, so a new camp needs its own entry there at the
 * same place.
 */
export const camps = new Collection<Camp>(() =>
  table(CAMPS).map((cells, index) => {
    const [name, sport, scene, days, yuan, crowd, tags, address, place, position, text] = cells
    const [latitude, longitude] = position!.split(',').map(Number)
    const price = Number(yuan)
    // The second camp's fifth phase gets id 25. The numerals in the name reach to five, which
    // limits a camp to five phases. Only the first phase is discounted: 2680 yuan becomes a price
    // of 2480 with 2680 as the original one.
    const phase = (number: number, discount: number, start: number): Phase => ({
      phase_id: (index + 1) * 10 + number,
      phase_name: `第${'一二三四五'[number - 1]}期`,
      price: discount ? price - discount : 0,
      original_price: discount ? price : 0,
      start,
    })
    return {
      name: name!,
      scene: scene as Scene,
      programme_id: programmeId(sport!),
      days: Number(days),
      price,
      suit_crowd: crowd!,
      tags: tags!.split(','),
      address: address!,
      address_name: place!,
      latitude: latitude!,
      longitude: longitude!,
      introduction: text!,
      phases: STARTS[index]!.map((start, place) => phase(place + 1, place ? 0 : 200, start)),
    }
  }),
)

export const campOf = (id: number): Camp => camps.get(id) ?? refuse('该训练营不存在')

/**
 * The tests run from the past to the future and each relies on those before it. For the second
 * camp, which lasts 4 days, the offsets -40, -2, 2, 30 and 90 give ended, running, full, signUp
 * and soon. Full comes from the nearness of the start, not from a count of orders.
 */
function statusOf(phase: Phase, days: number): number {
  if (phase.start + days < 0) return PhaseStatus.ended
  if (phase.start <= 0) return PhaseStatus.running
  if (phase.start <= 3) return PhaseStatus.full
  return phase.start <= 60 ? PhaseStatus.signUp : PhaseStatus.soon
}

/**
 * The offset itself stays out of the record. A phase with start 14 in a camp of 6 days runs from
 * day 14 to day 19, and sign-up opens 60 days before the start, the same limit that statusOf uses,
 * so change both together.
 */
const phaseRecord = ({ start, ...phase }: Phase, { days }: Camp): CampPhase => ({
  ...phase,
  status: statusOf({ start, ...phase }, days),
  join_start_time: seconds(start - 60, '09:00'),
  join_end_time: seconds(start - 3, '18:00'),
  start_time: `${day(start)} 09:00`,
  end_time: `${day(start + days - 1)} 16:00`,
})

/** The phase that comes first. */
export const firstPhase = (camp: Camp) => phaseRecord(camp.phases[0]!, camp)

/** The phase that a student may sign up for; others are refused. */
export function phaseToJoin(camp: Camp, phase_id: number, student: Student): CampPhase {
  const phase = camp.phases.find((one) => one.phase_id === phase_id) ?? refuse('请选择期数')
  const record = phaseRecord(phase, camp)
  // The status is worked out afresh here, so a phase id kept from an earlier reading does not get
  // a student into a phase that has since closed.
  if (record.status !== PhaseStatus.signUp) refuse('该期不在报名时间内')
  if (orderOf(camp, student)) refuse('该学生已经报名')
  return record
}

/**
 * Searches by camp and child, not by phase, so an order for one phase also blocks the camp's other
 * phases in phaseToJoin.
 */
const orderOf = (camp: Camp, student?: Student) =>
  student &&
  ordersFor(ORDER_TYPE.T_CAMP, camp.id).find(
    ({ goodsInfo }) => goodsInfo.children_id === student.id,
  )

/**
 * Ids lie five picture numbers apart and three are used: camp 1 has 705 to 707, camp 2 has 710 to
 * 712.
 */
export const campPictures = ({ id, scene }: Camp) =>
  [0, 1, 2].map((number) => photo(scene, 700 + id * 5 + number))

/**
 * Without a position the distance stays undefined rather than 0, which would read as being on the
 * spot.
 */
const kilometres = (camp: Camp, from?: Point) =>
  from && metresBetween(from, { lat: camp.latitude, lng: camp.longitude }) / 1000

/**
 * Null stands for no student as well as for a student without an order. A refund in progress is
 * reported as -2 in place of the order's own status.
 */
function signUpOf(camp: Camp, student?: Student): TeenCampRecord['user_info'] {
  const order = orderOf(camp, student)
  if (!order) return null
  return {
    phase_id: Number(order.goodsInfo.phase_id),
    order_id: order.id,
    order_sn: order.no,
    is_pay: isPaid(order) ? 1 : 0,
    order_status: stateOf(order) === StudentOrderState.refunding ? -2 : order.status,
    order_status_desc: stateName(order),
  }
}

const DAILY = ['集合报到，分组破冰', '基本功与安全课', '分组实践', '综合演练', '结营展示']

export function campRecord(camp: Camp, student?: Student, from?: Point): TeenCampRecord {
  const { id, name, price, days, suit_crowd, tags, introduction } = camp
  const imgs = campPictures(camp)
  return {
    id,
    price,
    days,
    suit_crowd,
    tags,
    imgs,
    camp_name: name,
    thumbnail: imgs[0]!,
    program: { [camp.programme_id]: programmeName(camp.programme_id) },
    address: camp.address,
    address_name: camp.address_name,
    latitude: camp.latitude,
    longitude: camp.longitude,
    distance: kilometres(camp, from),
    contact_phone: '0580-2026618',
    description: `<p>${introduction}</p><p>教练与学员比例不低于一比六，全程配备安全员。</p>`,
    schedule: DAILY.slice(0, Math.max(2, days)).map((title, index) => ({
      crt_day: `第${index + 1}天`,
      title,
      content: '<p>上午九点开始，下午四点结束，中午统一用餐休息。</p>',
    })),
    notice: '<p>请如实填写孩子的健康情况；开营前三天可全额退款。</p>',
    plan: '<p>换洗衣物、防晒帽、水杯与常用药品，贵重物品请勿携带。</p>',
    phase: camp.phases.map((phase) => phaseRecord(phase, camp)),
    user_info: signUpOf(camp, student),
  }
}
