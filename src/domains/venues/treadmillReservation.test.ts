/*
 * Checks how a reservation's fulfilment and times read together.
 */
import { expect, it } from 'vitest'
import { fulfilmentPieces } from './treadmillReservation'

/**
 * Every case has all the times, so state and absence alone decide which are shown.
 */
const times = { use_start_time: '07:01', use_end_time: '07:29', cancel_time: '06:10' }

it.each([
  [1, false, '履约：未开始'],
  [2, false, '履约：完成丨跑步：07:01-07:29'],
  [3, false, '履约：完成丨跑步：07:01-07:29'],
  [3, true, '履约：爽约'],
  [-1, false, '履约：已取消丨取消时间：06:10'],
])('a reservation in state %i (missed: %s) reads %s', (status, is_miss, line) =>
  expect(fulfilmentPieces({ ...times, status, is_miss }).join('丨')).toBe(line),
)
