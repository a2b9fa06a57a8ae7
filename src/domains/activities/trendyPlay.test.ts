import { describe, expect, it } from 'vitest'
import { cardButton, type TrendyPlayRecord } from './trendyPlay'

describe('the button of a meet-up', () => {
  it.each([
    [0, false, false, '未开始', true],
    [1, false, false, '立即报名', false],
    [1, true, false, '已报名', false],
    [2, true, false, '已结束', true],
    [0, false, true, '查看影集', false],
    [2, false, true, '查看影集', false],
  ])('state %i, signed up %s, own %s: %s', (status, signedUp, isMine, label, disabled) => {
    const play = { status, order: signedUp ? { id: 1 } : undefined } as TrendyPlayRecord
    expect(cardButton(play, isMine)).toEqual({ label, disabled })
  })
})
