/*
 * Builds the demo member's orders of the older kinds, in two lists: those in `olderSeedOrders`,
 * and those marked `olderOnly`. Both go through `row`, which fills in the common fields and counts
 * every time back from now, so the orders keep their age whenever the lists are built. The lists
 * are functions, so the goods and venues they read are looked up on the call and not on import.
 */
import { MALL_ORDER_KIND } from '../../../src/domains/mall/mallOrder.ts'
import type { Values } from '../../call.ts'
import { mallGoods } from './mallGoods.ts'
import { photo } from '../pictures.ts'
import { moment, seconds } from '../seeded.ts'
import { venueOf } from '../venues/venues.ts'
import { SeedParcel } from './parcels.ts'

const { goods, course, membership, venue, activity, coach } = MALL_ORDER_KIND

export const olderKindNames: Record<number, string> = {
  [goods]: '商城',
  [course]: '课程预约',
  [membership]: '会员',
  [venue]: '场馆',
  [activity]: '活动',
  [coach]: '教练',
}

const SHOP = '澜翎运动旗舰店'
/**
 * One minute as a fraction of a day, the unit that `row` counts in: `10 * MINUTE` is an order
 * placed ten minutes ago.
 */
const MINUTE = 1 / 1440

/** What only some of the older kinds have. */
interface Particulars extends Values {
  shopdetailtype?: number
  payinfo?: Values
}

/**
 * `days` is the order's age. It also goes into the order number, so two rows of one type need
 * different ages or they would share a number. Status 0 means unpaid, which leaves the pay time
 * empty and the pay type 0. A given `goodsInfo` must carry the id of existing mall goods, whose
 * first image is used; other rows get a stadium photo numbered by age, 733 for 33 days.
 * `goodsInfo` comes after the spread of `further` so that it is merged, not replaced: `{ id: 2,
 * num: 2 }` keeps the name and overrides the number 1.
 */
const row = (
  type: number,
  status: number,
  days: number,
  [title, name, price]: [title: string, name: string, price: number],
  particulars: Particulars,
  further: { endtime?: string; parcel_id?: number; olderOnly?: true; goodsInfo?: Values } = {},
) => ({
  no: `${type}00${seconds(-days)}`,
  member_id: 1,
  type,
  status,
  time: seconds(-days),
  payTime: status ? moment(-days) : '',
  payType: status ? 2 : 0,
  remark: '',
  title,
  image: further.goodsInfo
    ? mallGoods.get(Number(further.goodsInfo.id))!.images[0]!
    : photo('stadium', 700 + Math.ceil(days)),
  price,
  particulars,
  ...further,
  goodsInfo: { name, num: 1, ...further.goodsInfo },
})

/**
 * Spread over the goods rows only, as the other kinds have nothing to deliver.
 */
const home = {
  addressInfo: {
    name: '林晓翎',
    phone: '13800000001',
    provincename: '浙江省',
    cityname: '澄屿市',
    areaname: '临港区',
    moreaddress: '滨海路 88 号 3 幢 602 室',
  },
}

/** What the demo member bought before orders had their present kinds. */
export const olderSeedOrders = () => [
  { ...row(goods, 1, 31, [SHOP, '速干运动毛巾', 39], {}, { goodsInfo: { id: 2 } }), ...home },
  {
    ...row(
      goods,
      2,
      34,
      [SHOP, '儿童泳镜', 59],
      {},
      { goodsInfo: { id: 7 }, parcel_id: SeedParcel.announced },
    ),
    ...home,
  },
  row(
    course,
    1,
    32,
    ['临城体育中心', '跑步机体验课', 30],
    {
      venue_id: 1,
      shopdetailtype: 1,
      completion: 6,
      payinfo: {
        sumnum: 10,
        evrytime: 45,
        validdays: 90,
        coachinfo: { username: '陈教练', avatar: photo('gym', 733) },
      },
    },
    { endtime: moment(58) },
  ),
  row(course, 3, 36, ['临城体育中心', '晚间动感单车', 25], {
    venue_id: 1,
    shopdetailtype: 2,
    payinfo: {
      id: 501,
      evrytime: 50,
      close_time: '2023-11-02 19:00',
      stock: 20,
      venueinfo: { id: 1, name: '二楼单车房' },
      coachinfo: { username: '苏苏', avatar: photo('yoga', 734) },
    },
  }),
  row(
    venue,
    2,
    33,
    ['蓝湾游泳馆', '平日单次票', 35],
    {
      shopdetailtype: 1,
      venue_id: 2,
      code: '663018207733',
      payinfo: { age_type: 2, effective_day: 60, use_mins: 120 },
    },
    { endtime: moment(20) },
  ),
  row(venue, 8, 38, ['蓝湾游泳馆', '夜场单次票', 28], { shopdetailtype: 1, venue_id: 2 }),
]

/**
 * Starting hours of one-hour slots, used by both the court booking and the coach's lesson. The
 * booking's price of 225 is five slots at 45 yuan, so a longer or shorter list needs a new price
 * there.
 */
const hours = [9, 10, 11, 14, 15]

/** Those of which only the older order service knows. */
export const olderOnlyOrders = () => {
  // `as const` keeps the type as the literal `true`, which the `olderOnly` parameter of `row` asks
  // for; a plain boolean would not compile.
  const onlyOlder = { olderOnly: true } as const
  return [
    {
      ...row(
        goods,
        0,
        10 * MINUTE,
        [SHOP, '速干运动毛巾', 70],
        {},
        { ...onlyOlder, goodsInfo: { id: 2, num: 2 } },
      ),
      ...home,
    },
    row(membership, 1, 40, [SHOP, '澜翎运动超级会员年卡', 169], {}, onlyOlder),
    row(
      venue,
      2,
      3,
      [venueOf(3).name, '羽毛球场', 225],
      {
        shopdetailtype: 2,
        venue_id: 3,
        code: '663018208866',
        payinfo: {
          chooseList: hours.map((hour, index) => ({
            site_name: `${index + 1} 号场`,
            time_name: `${hour}:00-${hour + 1}:00`,
            price: 45,
          })),
        },
      },
      { ...onlyOlder, endtime: moment(6) },
    ),
    row(
      venue,
      2,
      41,
      [venueOf(1).name, '健身季卡', 399],
      { shopdetailtype: 3, venue_id: 1, code: '88010007' },
      { ...onlyOlder, endtime: moment(49) },
    ),
    row(
      activity,
      1,
      42,
      ['环岛马拉松', '环岛马拉松', 99],
      { shopdetailtype: 1, payinfo: { setMeal: { name: '半程套餐（含参赛包）' } } },
      onlyOlder,
    ),
    row(
      coach,
      1,
      43,
      ['陈教练', '陈教练体能训练', 500],
      {
        shopdetailtype: 1,
        payinfo: {
          day: moment(-40).slice(0, 10),
          slot: hours.map((hour) => ({ start: `${hour}:00`, end: `${hour + 1}:00` })),
        },
      },
      onlyOlder,
    ),
  ]
}
