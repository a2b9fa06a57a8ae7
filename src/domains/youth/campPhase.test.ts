/*
 * Checks what a camp phase and an order let a student do, and which price the checkout gets.
 */
import { expect, it } from 'vitest'
import type { CampPhase, TeenCampRecord } from '@/service/teenagers/records'
import { campPurchase, canSignUp, orderButton, signUpLabel } from './campPhase'

const phase = (status: number | string, price = 0) =>
  ({ phase_id: 21, phase_name: '第一期', status, price }) as CampPhase

// The state may come as text, so '2' opens sign-up like 2. Without a phase the button keeps its
// wording but stays shut, and an unknown state has no wording.
it.each([
  [undefined, '立即报名', false],
  [phase(1), '未开始报名', false],
  [phase('2'), '立即报名', true],
  [phase(5), '已结束', false],
  [phase(-2), '禁用', false],
  [phase(9), '', false],
])('signs up for open phases only', (chosen, label, isOpen) => {
  expect([signUpLabel(chosen), canSignUp(chosen)]).toEqual([label, isOpen])
})

// Payment is looked at first: the order's state matters only while is_pay is 0.
it.each([
  [
    { is_pay: 1, order_status: 1 },
    { label: '查看订单', opens: 'order' },
  ],
  [
    { is_pay: 0, order_status: 0 },
    { label: '去支付', opens: 'payment' },
  ],
  [{ is_pay: 0, order_status: -2 }, { label: '待退款' }],
  [{ is_pay: 2, order_status: 1 }, undefined],
])('shows what has become of an order', (order, button) => {
  expect(orderButton(order)).toEqual(button)
})

it('sells a phase without a price of its own for the price of the camp', () => {
  const camp = { id: 2, camp_name: '徒步营', price: 1280, imgs: ['a.jpg'] } as TeenCampRecord
  const priceOf = (chosen: CampPhase) => campPurchase(camp, chosen, 5)[0].price
  // The price 0 counts as none, so the camp's 1280 applies.
  expect([priceOf(phase(2)), priceOf(phase(2, 980))]).toEqual([1280, 980])
})
