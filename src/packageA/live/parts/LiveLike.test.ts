// @vitest-environment happy-dom
import { createApp, h } from 'vue'
import { expect, it, vi } from 'vitest'
import LiveLike from './LiveLike.vue'

const POINT = { pageX: 10, pageY: 20 }

it('reports likes that follow each other together, and the rest when it goes', () => {
  vi.useFakeTimers()
  const reports: unknown[] = []
  const live = [{ id: 1, session_id: 7, status: 1, play_url: '' }]
  const room = { id: 1, status: 1, live }
  const app = createApp({ render: () => h(LiveLike, { room, ref: 'like' }) })
  // The component finds its address and its sender on the app's global properties; this sender
  // keeps only the values, so the reports can be compared without a server.
  Object.assign(app.config.globalProperties, {
    $config: { liveDoLike: 'like' },
    $R: { send: async (_address: string, values: object) => void reports.push(values) },
  })
  app.component('SignPicture', { render: () => null }).component('Icon', { render: () => null })
  const host = app.mount(document.createElement('div'))
  const heart = host.$refs.like as InstanceType<typeof LiveLike>

  // Ten likes come 500 ms apart, and none of these gaps is long enough to set off a report.
  for (let like = 0; like < 10; like++) {
    heart.likeAnim(POINT)
    vi.advanceTimersByTime(500)
  }
  expect(reports).toEqual([])
  // This call adds nothing to the count: the report that follows still says 10, not 11.
  heart.likeAnimOther()
  vi.advanceTimersByTime(2000)
  expect(reports).toEqual([{ session_id: 7, num: 10 }])
  heart.likeAnim(POINT)
  // No time passes after the last like, so its report can only come from the unmounting.
  app.unmount()
  expect(reports).toEqual([
    { session_id: 7, num: 10 },
    { session_id: 7, num: 1 },
  ])
  vi.useRealTimers()
})
