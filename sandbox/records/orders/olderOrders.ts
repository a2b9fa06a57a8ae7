import type { OrderRecord } from '../../../src/domains/orders/record.ts'
import { OLDER_ORDER_TYPE } from '../../../src/domains/orders/record.ts'
import { photo } from '../pictures.ts'
import { moment, seconds } from '../seeded.ts'

export const olderKindNames: Record<number, string> = {
  [OLDER_ORDER_TYPE.mall]: '商城',
  [OLDER_ORDER_TYPE.course]: '课程预约',
  [OLDER_ORDER_TYPE.venue]: '场馆',
}

type Particulars = Partial<
  Pick<
    OrderRecord,
    'shopdetailtype' | 'payinfo' | 'completion' | 'expresslogisticsinfo' | 'venue_id'
  >
>

const row = (
  type: number,
  status: number,
  days: number,
  [title, name, price]: [title: string, name: string, price: number],
  particulars: Particulars,
  endtime?: string,
) => ({
  no: `${type}00${seconds(-days)}`,
  member_id: 1,
  type,
  status,
  time: seconds(-days),
  payTime: moment(-days),
  payType: 2,
  remark: '',
  title,
  image: photo('stadium', 700 + days),
  price,
  endtime,
  goodsInfo: { name, num: 1 },
  particulars,
})

const { mall, course, venue } = OLDER_ORDER_TYPE

/** What the demo member bought before orders had their present kinds. */
export const olderSeedOrders = () => [
  row(mall, 1, 31, ['澜翎运动旗舰店', '速干运动毛巾', 39], {}),
  row(mall, 2, 34, ['澜翎运动旗舰店', '儿童泳镜', 59], {
    expresslogisticsinfo: { info: { message: '快递公司暂未揽收' } },
  }),
  row(course, 1, 32, ['临城体育中心', '跑步机体验课', 30], {
    venue_id: 1,
    shopdetailtype: 1,
    completion: 6,
    payinfo: { sumnum: 10, evrytime: 45 },
  }),
  row(course, 3, 36, ['临城体育中心', '晚间动感单车', 25], {
    venue_id: 1,
    shopdetailtype: 2,
    payinfo: {
      evrytime: 50,
      close_time: '2023-11-02 19:00',
      stock: 20,
      venueinfo: { name: '二楼单车房' },
    },
  }),
  row(venue, 2, 33, ['蓝湾游泳馆', '平日单次票', 35], { shopdetailtype: 1 }, moment(20)),
  row(venue, 8, 38, ['蓝湾游泳馆', '夜场单次票', 28], { shopdetailtype: 1 }),
]
