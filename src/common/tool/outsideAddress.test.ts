import { expect, test } from 'vitest'
import { outsideAddress, platformAddress } from './outsideAddress'

const site = 'https://elsewhere.example/login'
const twice = encodeURIComponent(encodeURIComponent(site))

test.each([
  ['/packageA/gym/detail?id=3&name=城北 100%25', '/packageA/gym/detail?id=3&name=城北 100%25'],
  ['packageB/pay/pay?type=53&id=1', undefined],
  ['/nowhere/at/all', undefined],
  [`/packageE/webview/webview?url=${site}`, '/packageE/webview/webview'],
  [`/packageE/webview/webview?url=${twice}&id=1`, '/packageE/webview/webview?id=1'],
  [
    `/packageA/activity/competition-result?result_file="${site}"`,
    '/packageA/activity/competition-result',
  ],
  [
    `/packageA/activity/competition-schedule?schedule={"schedule_file":"${site}"}`,
    '/packageA/activity/competition-schedule',
  ],
  [
    '/packageA/social-instructor/detail?id=2&area={"id":4}',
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
