// @vitest-environment happy-dom
import { createApp, nextTick } from 'vue'
import { expect, test, vi } from 'vitest'
import { today } from '@/pageKit/today'
import courseDateItem from './courseDateItem.vue'

test('the strip begins anew when midnight has passed', async () => {
  vi.useFakeTimers({ now: new Date(2026, 11, 24, 23, 50) })
  today.value = '2026-12-24'
  const changed = vi.fn()
  const host = document.createElement('div')
  createApp(courseDateItem, { onChange: changed }).mount(host)
  expect(host.textContent).toContain('今日24')
  vi.setSystemTime(new Date(2026, 11, 25, 0, 1))
  today.value = '2026-12-25'
  await nextTick()
  expect(host.textContent).toContain('今日25')
  expect(changed.mock.lastCall![1]).toMatchObject({ date: 25 })

  host.querySelectorAll<HTMLElement>('button')[2]!.click()
  vi.setSystemTime(new Date(2026, 11, 26, 0, 1))
  today.value = '2026-12-26'
  await nextTick()
  expect(host.querySelector('[aria-pressed="true"]')!.textContent).toContain('27')
  expect(changed).toHaveBeenCalledTimes(2)
})
