/*
 * Walks through the ten after-sale states and compares label, possible act and deadline with what
 * the table and the record's times yield.
 */
import { expect, it } from 'vitest'
import { afterSaleDeadline, type AfterSaleRecord, REFUND_STATE } from './afterSale'

/**
 * The three times differ, so a deadline counted from the wrong one fails: state 6 expects 2 May
 * plus 72 hours, 5 May. Months count from 0 in `Date`, so 4 is May.
 */
const record = (status: number) =>
  ({
    status,
    createtime: '2026-05-01 10:00:00',
    agreereturngoodstime: '2026-05-02 10:00:00',
    returngoodstime: '2026-05-04 10:00:00',
  }) as AfterSaleRecord

it.each([
  [1, '等待商家审核', 'cancel', new Date(2026, 4, 3, 10)],
  [2, '商家同意退款，退款已完成', undefined, undefined],
  [3, '商家已拒绝退款', undefined, undefined],
  [4, '您已撤销退款', 'remove', undefined],
  [5, '申请退货中', 'cancel', new Date(2026, 4, 3, 10)],
  [6, '商家已同意退货，请退货', 'send', new Date(2026, 4, 5, 10)],
  [7, '商家已拒绝退货', undefined, undefined],
  [8, '您已撤销退货', undefined, undefined],
  [9, '已退货，等待商家收货', undefined, new Date(2026, 4, 11, 10)],
  [10, '商家收到退货，退款已完成', undefined, undefined],
])('knows what state %i asks of whom until when', (status, label, act, deadline) => {
  const state = REFUND_STATE[status]!
  expect([state.label, state.act, afterSaleDeadline(record(status))]).toEqual([
    label,
    act,
    deadline?.getTime(),
  ])
})
