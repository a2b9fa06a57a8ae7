// @vitest-environment happy-dom
import { type App, createApp, h, nextTick } from 'vue'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { request } from '@/common/request'
import { bus } from '@/runtime/bus'
import { storage } from '@/runtime/storage'
import RunkList from './RunkList.vue'

interface Sent {
  url: string
  data: Record<string, number>
}

/**
 * The score follows from the id, and `more` overrides or adds fields.
 */
const row = (id: number, more = {}) => ({ id, user_nickname: `选手${id}`, num: id * 100, ...more })

/** What the back end answers; a test may hold an answer back. */
let answer: (sent: Sent) => unknown
let sent: Sent[]
let apps: App[] = []

// Every request goes through this mock, which records it and wraps the test's answer in the back
// end's envelope. The answer is awaited, so a test can give a promise and decide when it arrives.
beforeEach(() => {
  storage.set('user_info', { id: 1 })
  sent = []
  vi.spyOn(request, 'request').mockImplementation((async (options: Sent) => {
    sent.push(options)
    return { statusCode: 200, data: { code: 1, data: await answer(options) } }
  }) as never)
})
afterEach(() => {
  // `splice` empties the shared list, so no app is unmounted twice or carried into the next test.
  for (const app of apps.splice(0)) app.unmount()
  vi.restoreAllMocks()
})

function show(props: Record<string, unknown>) {
  const app = createApp({ render: () => h(RunkList, props) })
  app.component('Icon', { render: () => null })
  app.component('nodata', { props: ['info'], template: '', render: () => '没有数据' })
  Object.assign(app.config.globalProperties, { Image: String, website: '', $R: request })
  const element = document.createElement('div')
  app.mount(element)
  apps.push(app)
  const names = () =>
    [...element.querySelectorAll('.rank-row__texts')].map((name) => name.textContent.trim())
  const tab = (name: string) =>
    [...element.querySelectorAll('button')].find((one) => one.textContent.includes(name))!.click()
  return { element, names, tab }
}

/**
 * The promise's executor runs at once, so `release` already holds the real resolver when the
 * caller gets it.
 */
function heldBack() {
  let release = (_value: unknown) => {}
  const promise = new Promise<unknown>((resolve) => (release = resolve))
  return { promise, release: (value: unknown) => release(value) }
}

const settled = async () => {
  // The timer lets answers that are ready pass through their promise chains; `nextTick` then waits
  // for Vue to draw the result.
  await new Promise((done) => setTimeout(done))
  await nextTick()
}

// The host hears "empty" before the first answer and is corrected once rows arrive; 12 rows are
// cut to the 10 of `max`.
it('shows the first places and tells when there are none', async () => {
  answer = () => ({ data: Array.from({ length: 12 }, (_, index) => row(index + 1)) })
  const onOnDataEmpty = vi.fn()
  const { names } = show({ type: 3, max: 10, onOnDataEmpty })
  expect(onOnDataEmpty).toHaveBeenLastCalledWith(true)
  await settled()
  expect(names()).toHaveLength(10)
  expect(onOnDataEmpty).toHaveBeenLastCalledWith(false)
})

// The first request stays open while the tab changes. Its row 1 arrives last and must not replace
// row 2 of the tab now chosen.
it('does not show the steps under the distances when their answer comes late', async () => {
  const late = heldBack()
  answer = ({ data }) => (data.rank_type === 1 ? late.promise : { data: [row(2)] })
  const { names, tab } = show({ type: 2 })
  tab('里程榜')
  await settled()
  late.release({ data: [row(1)] })
  await settled()
  expect(names()).toEqual(['选手2'])
})

// Member 5 appears twice, as the own record and in the list, so one answer must update both. The
// second tap falls before the first is answered and must send nothing; 1000 likes are shown as
// "999+".
it('likes a member in every row at once, and only once for two taps', async () => {
  const liked = heldBack()
  answer = ({ url }) =>
    url.endsWith('/like')
      ? liked.promise
      : { data: [row(5), row(6)], member_date: row(5, { rownum: 1 }) }
  const { element } = show({ type: 2 })
  await settled()
  const likes = [...element.querySelectorAll<HTMLElement>('.rank-item__like')]
  likes[1]!.click()
  likes[1]!.click()
  liked.release({ like_count: 1000 })
  await settled()
  expect(sent.filter(({ url }) => url.endsWith('/v1/school/statistic/like'))).toHaveLength(1)
  expect(likes.map((like) => like.textContent.trim())).toEqual(['999+', '999+', '0'])
})

it('hands the posts of the school to its host, page after page', async () => {
  answer = ({ data, url }) =>
    url.endsWith('alumniCircle') ? { data: [{ id: data.page }] } : { data: [row(1)] }
  const onSendData = vi.fn()
  const { tab } = show({ type: 2, schoolId: 4, onSendData })
  // A second list of the same type listens on the same bus and is unmounted before the event, so
  // it must not disturb the first list's paging.
  show({ type: 2 })
  tab('动态')
  await settled()
  // `pop` takes the list mounted last, the one without a school.
  apps.pop()!.unmount()
  bus.emit('rankLoadMore', { type: 2 })
  await settled()
  expect(onSendData).toHaveBeenLastCalledWith([{ id: 1 }, { id: 2 }])

  // With the remaining list unmounted, a further event must send no request; the mock records
  // calls at once, so no wait is needed here.
  const before = sent.length
  bus.emit('sportPageRefresh', 2)
  apps.pop()!.unmount()
  bus.emit('rankLoadMore', { type: 2 })
  expect(sent).toHaveLength(before)
})
