// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import type { ServiceSiteRecord } from '@/domains/instructors/instructor'
import type { PunchRuleRecord } from '@/service/SocialInstructorService'
import { siteMarkers } from './siteMarkers'

/**
 * Two periods, to show in the expected text that each one ends with a semicolon.
 */
const rules = [
  { on_time: '06:00', off_time: '09:00' },
  { on_time: '18:00', off_time: '21:00' },
] as PunchRuleRecord[]

// Each sport's name is followed by a comma, the last one too; an empty list and an absent one read
// the same.
it.each([
  [[{ name: '太极拳' }, { name: '瑜伽' }], '太极拳,瑜伽,'],
  [[], '不限'],
  [undefined, '不限'],
])('a site for %o says %s', (sports, text) => {
  // The cast lets the record carry just the fields that matter here; without is_work it counts as
  // resting.
  const site = { id: 3, name: '晨练点', latitude: 30, longitude: 122, sports } as ServiceSiteRecord
  const [{ callout }] = siteMarkers([site], rules)
  expect(callout!.content).toBe(
    `晨练点\t 点击查看详情\n 服务时间:06:00-09:00;18:00-21:00;\n 指导项目:${text}`,
  )
})
