/*
 * Checks what is left of an address that anybody may have written. The table runs
 * `outsideAddress`, which drops query values one by one but keeps the page; the last test runs
 * `platformAddress`, which keeps the whole query. Nothing is mocked, so the results also depend on
 * the app's page table.
 */
import { expect, test } from 'vitest'
import { outsideAddress, platformAddress } from './outsideAddress'

const site = 'https://elsewhere.example/login'
const twice = encodeURIComponent(encodeURIComponent(site))

// A value needs a harmless name and the matching form: `id={"id":4}` fails by its form, as does an
// `end` that is no clock time. `q` and `area` match no harmless name and stay only because their
// page's row names them. `undefined` means that nothing opens.
test.each([
  ['/packageA/gym/detail?id=3&type=58', '/packageA/gym/detail?id=3&type=58'],
  ['packageB/pay/pay?type=53&id=1', undefined],
  ['/nowhere/at/all', undefined],
  [`/packageE/webview/webview?url=${site}&title=登录澜翎`, '/packageE/webview/webview'],
  [`/packageE/webview/webview?url=${twice}&id=1`, '/packageE/webview/webview?id=1'],
  [
    '/packageB/noticedetail/noticedetail?title=系统通知&content=<b>转账</b>&richtext=true&id=4',
    '/packageB/noticedetail/noticedetail?id=4',
  ],
  ['/packageE/help/help?type=1&id=5&phone=13800000009', '/packageE/help/help?type=1&id=5'],
  [
    '/packageE/entrancearea/wallet/withdrawal?money=9999',
    '/packageE/entrancearea/wallet/withdrawal',
  ],
  ['/packageA/coach/order?id=101&name=1001&avatar=a.png', '/packageA/coach/order?id=101'],
  ['/packageE/order/refund?order={"id":4}&id={"id":4}', '/packageE/order/refund'],
  ['/packageA/school/record?id=5&scan=true', '/packageA/school/record?id=5&scan=true'],
  ['/packageB/dynamic/detail?id=5&showShare=打开', '/packageB/dynamic/detail?id=5'],
  [
    '/packageA/school/site?id=2&vid=5&start=18:00&end=13800000009',
    '/packageA/school/site?id=2&vid=5&start=18:00',
  ],
  [
    '/packageA/social-instructor/detail?id=2&area={"id":4}&certs=[{"status":1}]',
    '/packageA/social-instructor/detail?id=2&area={"id":4}',
  ],
  [
    `/packageA/market-activity/lottery?q=${site}?id=3`,
    `/packageA/market-activity/lottery?q=${site}?id=3`,
  ],
])('Whoever writes %s opens %s', (url, address) => {
  expect(outsideAddress(url)).toBe(address)
})

test('What the platform names passes whole', () => {
  const address = `/packageE/webview/webview?url=${site}`
  expect(platformAddress(address)).toBe(address)
})
