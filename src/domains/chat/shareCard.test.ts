/*
 * Sends raw arrays through `readCard` into `cardPage`, the way a card from a chat goes, and
 * compares the address that comes out.
 */
import { expect, test } from 'vitest'
import { cardKindName, cardPage, readCard } from './shareCard'

/**
 * The order's type stands at index 4 and its details at index 5, where `readCard` looks for them.
 */
const order = (type: number | string, info?: string) => [5, 9, '课', '', type, info]
/**
 * Has to be JSON text: `readCard` drops details that are not a string.
 */
const team = JSON.stringify({ goodsInfo: { coach_id: 31 } })

// 53 and '53' must open the same page, and details that are no JSON must give undefined instead of
// throwing.
test.each([
  { opens: '/packageA/gym/detail?id=3', card: [0, '/packageA/gym/detail?id=3', '场馆', ''] },
  { opens: '/packageA/gym/detail?id=3', card: [0, 'packageA/gym/detail?id=3', '场馆', ''] },
  { opens: undefined, card: [0, 'https://elsewhere.example/packageA/gym/detail', '别处', ''] },
  {
    opens: '/packageE/webview/webview',
    card: [0, '/packageE/webview/webview?url=https://elsewhere.example', '', ''],
  },
  { opens: undefined, card: [0, 'packageB/pay/pay?type=53&id=1', '会员卡', ''] },
  { opens: undefined, card: [0, null, '', ''] },
  { opens: '/packageE/mall/detail?id=7', card: [1, 7, '球拍', ''] },
  { opens: '/packageA/gym/card?id=9', card: order(53) },
  { opens: '/packageA/gym/card?id=9', card: order('53') },
  { opens: '/packageA/coach/detail?instructor_id=31', card: order(57, team) },
  { opens: undefined, card: order(57, 'no record') },
  { opens: undefined, card: order(54, team) },
  { opens: '/packageE/health-data?user={"id":2}', card: [10003, 2, '', '', 0, '', '{"id":2}'] },
  { opens: undefined, card: [77, 1, '', ''] },
])('The card $card opens $opens', ({ opens, card }) => {
  expect(cardPage(readCard(card))).toBe(opens)
})

test('What is no card is shown as a share that opens nothing', () => {
  // `String` and `Number` throw on such an object, so this passes only while `plainExtra` empties
  // objects before `readCard` converts them.
  const unreadable = { toString: 1, valueOf: 1 }
  for (const extra of ['text', [unreadable, unreadable, unreadable]]) {
    const card = readCard(extra as never)
    expect([cardKindName(card), cardPage(card)]).toEqual(['分享', undefined])
  }
})
