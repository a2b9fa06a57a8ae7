import { describe, expect, it } from 'vitest'
import { cardButton, type TrendyPlayRecord } from './trendyPlay'

describe('the button of a meet-up', () => {
  it.each([
    [0, undefined, false, '未开始', true],
    [1, undefined, false, '立即报名', false],
    [1, { id: 1 }, false, '已报名', false],
    [1, { id: 1, status: 0 }, false, '待支付', false],
    [1, { id: 1, status: -1 }, false, '立即报名', false],
    [2, { id: 1 }, false, '已结束', true],
    [0, undefined, true, '查看影集', false],
    [2, undefined, true, '查看影集', false],
  ])('state %i, order %o, own %s: %s', (status, order, isMine, label, disabled) => {
    const play = { status, order } as TrendyPlayRecord
    expect(cardButton(play, isMine)).toEqual({ label, disabled })
  })
})
