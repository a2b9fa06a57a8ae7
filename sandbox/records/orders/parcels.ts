/*
 * Keeps parcels together with the steps their carrier has reported. Whether a parcel has arrived
 * is not stored apart: it follows from the newest step, so steps must be added at the front.
 */
import type { Parcel as ParcelRecord } from '../../../src/domains/orders/record.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept } from '../collection.ts'
import { moment } from '../seeded.ts'

/** The carriers that take parcels. */
export const couriers = [
  { com: 'shunfeng', name: '顺丰速运' },
  { com: 'zhongtong', name: '中通快递' },
  { com: 'yuantong', name: '圆通速递' },
  { com: 'ems', name: '邮政特快专递' },
]

interface Step {
  ftime: string
  status: string
  context: string
}

/** Goods on their way to a member, or back to the shop. */
interface Parcel extends Kept<ParcelRecord, 'info'> {
  /** The newest comes first. */
  steps: Step[]
}

const SIGNED = '签收'

/**
 * Days count from now, so a negative number gives a step in the past.
 */
const step = (status: string, context: string, days = 0): Step => ({
  ftime: moment(days),
  status,
  context,
})

/** The parcels of the seeds, by their ids. */
export const SeedParcel = { underWay: 1, announced: 2 } as const

export const parcels = new Collection<Parcel>(() => [
  {
    id: SeedParcel.underWay,
    expressname: '顺丰速运',
    expresscode: 'SF1390088260417',
    steps: [
      step('派件', '快件已到达澄屿临港营业点，正在派送途中', -1),
      step('在途', '快件已离开杭州转运中心，发往澄屿', -2),
      step('揽收', '顺丰速运已收取快件', -3),
    ],
  },
  {
    id: SeedParcel.announced,
    expressname: '中通快递',
    expresscode: 'ZT7702318845',
    steps: [],
  },
])

/**
 * The shape of info depends on the steps: a list when there are some, otherwise an object with a
 * message.
 */
export const parcelRecord = ({ id, expressname, expresscode, steps }: Parcel) => ({
  id,
  expressname,
  expresscode,
  info: steps.length ? steps : { message: '快递公司暂未揽收' },
})

/**
 * An unknown carrier code is refused before anything is added. A new parcel begins with its
 * pick-up step.
 */
export function sendParcel(com: string, expresscode: string): Parcel {
  const courier = couriers.find((one) => one.com === com) ?? refuse('请选择快递公司')
  const { name: expressname } = courier
  return parcels.add({
    expressname,
    expresscode,
    steps: [step('揽收', `${expressname}已收取快件`)],
  })
}

/**
 * A parcel without steps counts as under way too, as undefined differs from SIGNED.
 */
export const isUnderWay = ({ steps }: Parcel) => steps[0]?.status !== SIGNED

/**
 * Changes the parcel's own list in place; put at the end, the step would leave isUnderWay true.
 */
export const deliverParcel = ({ steps }: Parcel) =>
  void steps.unshift(step(SIGNED, '快件已签收，感谢使用'))
