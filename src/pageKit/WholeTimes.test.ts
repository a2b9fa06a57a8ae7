// @vitest-environment happy-dom
import { createApp, h } from 'vue'
import { expect, test } from 'vitest'
import WholeTimes from './WholeTimes'

test.each([
  ['创建：2026-12-23 20:15:00', ['2026-12-23', '20:15:00']],
  ['06:00-09:00;18:00-21:00;', ['06:00-09:00', '18:00-21:00']],
  ['2026/12/19-01/02', ['2026/12/19-', '01/02']],
  [
    '2026-12-14 08:00:00-2027-01-03 18:00:00',
    ['2026-12-14', '08:00:00-', '2027-01-03', '18:00:00'],
  ],
  ['2026年12月21日 08:00 至 1月2日', ['2026年12月21日', '08:00', '1月2日']],
  ['剩余08天06小时', ['08天', '06小时']],
  ['电话 0580-2021794', []],
])('keeps the text "%s", and its times whole', (text, times) => {
  const element = document.createElement('div')
  createApp({ render: () => h(WholeTimes, { of: text }) }).mount(element)
  expect(element.textContent).toBe(text)
  expect([...element.querySelectorAll('.zir-whole')].map((one) => one.textContent)).toEqual(times)
})
