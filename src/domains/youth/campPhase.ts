import type { CheckoutGoods, OrderRequest } from '@/domains/paying/checkout'
import { ORDER_TYPE } from '@/common/enums'
import type { CampPhase, Id, TeenCampRecord } from '@/service/teenagers/records'

const SIGN_UP = 2

/** What the sign-up button reads for a phase in each state. */
export const CampPhaseStatus: Record<number, string> = {
  0: '待审核',
  1: '未开始报名',
  [SIGN_UP]: '立即报名',
  3: '待开始',
  4: '进行中',
  5: '已结束',
  '-1': '未通过',
  '-2': '禁用',
}

export const canSignUp = (phase?: CampPhase) =>
  Boolean(phase?.phase_id) && Number(phase!.status) === SIGN_UP

export const signUpLabel = (phase?: CampPhase) =>
  phase ? (CampPhaseStatus[Number(phase.status)] ?? '') : '立即报名'

/** A phase without a price of its own costs what the camp costs. */
export const priceOf = (camp: Pick<TeenCampRecord, 'price'>, phase?: CampPhase) =>
  Number(phase?.price) || Number(camp.price) || 0

type OrderButton = { label: '查看订单' | '去支付' | '待退款'; opens?: 'order' | 'payment' }

/** What stands in place of the sign-up once the student has an order: its button, if there is one. */
export function orderButton({
  is_pay,
  order_status,
}: Partial<NonNullable<TeenCampRecord['user_info']>>): OrderButton | undefined {
  if (Number(is_pay) === 1) return { label: '查看订单', opens: 'order' }
  if (Number(is_pay) !== 0) return undefined
  return Number(order_status) === -2 ? { label: '待退款' } : { label: '去支付', opens: 'payment' }
}

/** What the checkout gets for a student's place in a phase. */
export function campPurchase(
  camp: TeenCampRecord,
  phase: CampPhase,
  children_id: Id,
): [CheckoutGoods, OrderRequest] {
  const picture = camp.imgs?.[0] ?? ''
  const { camp_name: title, id: camp_id } = camp
  const { phase_id, phase_name: name } = phase
  const goods = {
    ...phase,
    image: picture,
    icon: picture,
    title,
    name,
    price: priceOf(camp, phase),
  }
  return [goods, { type: ORDER_TYPE.T_CAMP.value, camp_id, phase_id, children_id }]
}
