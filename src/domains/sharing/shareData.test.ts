import { describe, expect, it } from 'vitest'
import { readAddress } from '@/runtime/address'
import { chatCard, shareAddress } from './shareData'

const SHOWN = '/packageA/gym/detail?id=1&type=5'

describe('the page that a shared card opens', () => {
  it.each([
    ['the page on the screen', {}, SHOWN],
    [
      'a page of its own',
      { sharepath: 'packageB/dynamic/detail?id=5' },
      '/packageB/dynamic/detail?id=5',
    ],
    ['an order without a page to buy it', { shareType: 5, orderType: 54 }, SHOWN],
  ])('is %s', (_name, share, page) => {
    const { path, query } = readAddress(shareAddress(share, SHOWN))
    expect([path, query]).toEqual(['/pages/index/index', { url: page }])
  })

  it.each([
    [53, '/packageA/gym/card?id=8'],
    [34, '/packageA/coach/card?id=8'],
    [56, '/packageA/coach/course?id=8'],
    [57, '/packageA/coach/detail?instructor_id=3'],
  ])('is where an order of kind %i can be bought', (orderType, page) => {
    const orderInfo = JSON.stringify({ goodsInfo: { id: 8, coach_id: 3 } })
    expect(shareAddress({ shareType: 5, shareid: 8, orderType, orderInfo }, SHOWN)).toBe(page)
  })
})

it('gives a chat card the shared page, unless its kind says what it points to', () => {
  const club = { shareid: 5, sharepath: 'packageB/club/detail?id=5' }
  expect(chatCard({ sharename: '海滨公园' }, SHOWN)).toMatchObject({ type: 0, id: SHOWN })
  expect(chatCard(club, SHOWN)).toMatchObject({ type: 0, id: '/packageB/club/detail?id=5' })
  expect(chatCard({ ...club, shareType: 2 }, SHOWN)).toMatchObject({ type: 2, id: 5 })
})
