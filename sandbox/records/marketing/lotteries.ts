import type {
  LotteryRecord,
  LotteryGood as LotteryGoodRecord,
} from '../../../src/packageA/market-activity/parts/lottery.ts'
import { refuse } from '../../answers.ts'
import { metresBetween, type Point } from '../../distance.ts'
import { Collection, type Kept } from '../collection.ts'
import { photo } from '../pictures.ts'
import { seconds } from '../seeded.ts'
import { table } from '../table.ts'
import { venueOf } from '../venues/venues.ts'

/** How prizes are drawn: on a grid, on a wheel, or picked from a list. */
export const LotteryType = { grid: 1, wheel: 2, gifts: 3 } as const

export const DrawnFor = { member: 1, child: 2 } as const

/** Where somebody must be who draws: anywhere, near a point, or anywhere with the position on. */
const AddressType = { none: 0, near: 1, known: 2 } as const

export interface Lottery extends Kept<
  LotteryRecord,
  'latitude' | 'longitude' | 'address' | 'tag' | 'share' | 'goods_list'
> {
  tag_id: number
  venue_id: number
  /** How often a member can draw a day. */
  chances: number
  end_time: number
}

export interface LotteryGood extends Kept<LotteryGoodRecord, 'good_id'> {
  lottery_id: number
  stock: number
  /** What a coupon takes off, and from how many yuan on. */
  money: number
  factor: number
}

interface LotteryTag {
  id: number
  name: string
  description: string
  icon: string
  is_recommend: number
}

const TAGS = `
运动好礼九宫格|每天三次机会，券和好礼等你抽|gift-rose
幸运大转盘|转一转，周末去运动|trophy-gold
新人礼包任选|想要哪个，自己来挑|ticket-orange
帆影基地现场抽奖|到现场扫码，抽桨板体验|map-pin-teal
学生游泳公益券|为孩子领一张免费游泳券|school-blue
夏日回馈|本期已经结束|sun-gold`

export const lotteryTags = new Collection<LotteryTag>(() =>
  table(TAGS).map(([name, description, icon]) => ({
    name,
    description,
    icon: `/pictures/badge/${icon}.png`,
    is_recommend: Number(name !== '夏日回馈'),
  })),
)

const RULES =
  '1. 每位用户每天可抽奖的次数以页面显示为准。\n2. 邀请好友打开活动，可多得一次机会。\n3. 优惠券会放入“卡券”，请在有效期内使用。'

/** The giveaways of the venues are lotteries too, numbered as their venue. */
const FIRST_ID = 101

/** tag|mode|for whom|position|venue|chances|ends in days */
const LOTTERIES = `
1|1|1|0|1|3|9
2|2|1|2|1|3|9
3|3|1|0|2|2|9
4|2|1|1|9|1|9
5|3|2|0|2|1|9
6|1|1|0|1|3|-2`

export const lotteries = new Collection<Lottery>(() =>
  table(LOTTERIES).map((cells, index) => {
    const [tag_id, type, draw_type, address_type, venue_id, chances, end] = cells.map(Number)
    const { name, description } = lotteryTags.get(tag_id!)!
    return {
      id: FIRST_ID + index,
      tag_id: tag_id!,
      name,
      type: type!,
      draw_type: draw_type!,
      description,
      rule_description: RULES,
      address_type: address_type!,
      position_range: 500,
      venue_id: venue_id!,
      chances: chances!,
      end_time: seconds(end, '22:00'),
    }
  }),
)

/**
 * tag|prize|sign|yuan off|from how many yuan on|stock. The grid has eight; the app shows those in the
 * middle of each side as blanks, whatever they are.
 */
const GOODS = `
1|10元运动券|ticket-orange|10|0|500
1|谢谢参与|mood-smile-teal|0|0|0
1|运动毛巾|shirt-blue|0|0|20
1|谢谢参与|mood-smile-teal|0|0|0
1|谢谢参与|mood-smile-teal|0|0|0
1|满100减30券|discount-rose|30|100|200
1|谢谢参与|mood-smile-teal|0|0|0
1|保温水壶|bottle-green|0|0|5
2|5元运动券|ticket-orange|5|0|800
2|满60减15券|discount-rose|15|60|400
2|羽毛球一筒|ball-tennis-green|0|0|30
2|运动水壶|bottle-blue|0|0|10
2|20元订场券|ticket-gold|20|80|100
2|跳绳|jump-rope-purple|0|0|50
3|游泳立减券|pool-blue|15|0|300
3|团课体验券|yoga-purple|20|0|200
3|订场满减券|ticket-orange|25|100|300
4|桨板体验券|kayak-teal|50|100|30
4|防晒袖套|shirt-gold|0|0|60
4|防水手机袋|phone-blue|0|0|80
5|免费游泳券|pool-blue|28|0|500
6|5元运动券|ticket-orange|5|0|0`

const lotteryGoods = new Collection<LotteryGood>(() =>
  table(GOODS).map(([tag, good_name, sign, money, factor, stock], index) => {
    const { id: lottery_id, type } = lotteries.find(({ tag_id }) => tag_id === Number(tag))!
    return {
      id: 1001 + index,
      lottery_id,
      good_name,
      image:
        type === LotteryType.gifts ? photo('poster', 1001 + index) : `/pictures/badge/${sign}.png`,
      res_image: '',
      list_order: 100 - index,
      stock: Number(stock),
      money: Number(money),
      factor: Number(factor),
    }
  }),
)

export const goodsIn = ({ id }: Lottery) =>
  lotteryGoods.filter(({ lottery_id }) => lottery_id === id)

export const hasEnded = ({ end_time }: Lottery) => Date.now() / 1000 > end_time

export const lotteryOf = (id: number): Lottery => lotteries.get(id) ?? refuse('没有找到该抽奖活动')

/** The lottery as the app reads it; one that has ended comes without its prizes. */
export function lotteryRecord(lottery: Lottery) {
  const { chances: _chances, venue_id, tag_id, ...record } = lottery
  const { lat: latitude, lng: longitude, name: address } = venueOf(venue_id)
  const goods_list = goodsIn(lottery).map(
    ({ stock: _stock, money: _money, factor: _factor, ...goods }) => goods,
  )
  return {
    ...record,
    latitude,
    longitude,
    address,
    tag: {
      id: tag_id,
      background_up: photo('stadium', 900 + tag_id),
      background_down: '/pictures/lottery/ground.png',
    },
    share: { thumbnail: photo('stadium', 900 + tag_id), image: photo('poster', 900 + tag_id) },
    ...(!hasEnded(lottery) && { goods_list }),
  }
}

/** The phone's position decides, not what the app makes of it. */
export function checkPlace({ address_type, position_range, venue_id }: Lottery, from: Point) {
  if (address_type === AddressType.none) return
  if (!from.lat || !from.lng) refuse('请打开定位后再参加抽奖')
  if (address_type === AddressType.near && metresBetween(from, venueOf(venue_id)) >= position_range)
    refuse(`请到${venueOf(venue_id).name}现场参加抽奖`)
}
