// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest'
import { noAnswer } from '@/common/answers'
import { type OpenPage, stack } from '@/runtime/pages'
import { prompts } from '@/runtime/prompts'
import { submitGuard } from './submitGuard'

afterEach(() => {
  vi.useRealTimers()
  stack.above = []
})

const LOST = noAnswer()
const CUT_OFF = { errMsg: 'Failed to fetch', unanswered: 'cut off' }
const GIVEN_UP = { errMsg: '请求超时', unanswered: 'timed out' }
const GATEWAY_TIMEOUT = noAnswer('Gateway Timeout', 504)
const SERVER_DOWN = noAnswer('系统繁忙', 503)
const UNKNOWN = noAnswer('请到“我的动态”查看')

/** What becomes of a request: it acts or not, and is answered or not. */
type Fate = 'answered' | 'lost' | 'answer lost' | 'refused'

interface Post {
  id: number
  content: string
}

/** A member publishes posts; the network has the fates of the sendings and the lost readings ready. */
function publisher(fates: Fate[], lostReadings: number[] = []) {
  const posts: Post[] = [{ id: 1, content: '早安' }]
  const guard = submitGuard()
  const accepted = vi.fn((_post: Post) => guard.free())
  const refused = vi.fn()
  let readings = 0
  const publish = (content: string) =>
    guard.run(
      {
        values: { content },
        async send() {
          const fate = fates.shift()
          if (fate === 'refused') throw '已满'
          if (fate === 'lost') throw LOST
          const post = { id: posts.length + 1, content }
          posts.unshift(post)
          if (fate === 'answer lost') throw LOST
          return post
        },
        async made() {
          readings += 1
          if (lostReadings.includes(readings)) throw LOST
          return posts.find((post) => post.content === content)
        },
        accepted,
        unknown: UNKNOWN.errMsg,
      },
      refused,
    )
  return { publish, posts, accepted, refused }
}

test.each<[string, Fate[], number[], number, unknown[]]>([
  ['an answer', ['answered'], [], 2, []],
  ['a refusal', ['refused'], [], 1, ['已满']],
  ['a lost answer', ['answer lost'], [], 2, []],
  ['a lost submission', ['lost'], [], 1, [LOST]],
  ['a lost answer that cannot be made up for', ['answer lost'], [2], 2, [UNKNOWN]],
  ['a lost answer where nobody knows what was there', ['answer lost'], [1], 2, [UNKNOWN]],
])('after %s the page knows how things stand', async (_case, fates, lostReadings, count, told) => {
  const { publish, posts, accepted, refused } = publisher(fates, lostReadings)
  await publish('早安')
  expect(posts).toHaveLength(count)
  expect(refused.mock.calls.flat()).toEqual(told)
  expect(accepted.mock.calls).toEqual(told.length ? [] : [[posts[0]]])
})

test('the same is looked for before it is sent again, and only then', async () => {
  const { publish, posts, accepted, refused } = publisher(
    ['answer lost', 'answered', 'answered'],
    [2, 3],
  )
  await publish('早安')
  await publish('早安')
  expect(refused.mock.calls).toEqual([[UNKNOWN], [UNKNOWN]])
  await publish('早安')
  expect([posts.length, accepted.mock.calls.length]).toEqual([2, 1])
  await publish('晚安')
  await publish('早安')
  expect(posts.map(({ content }) => content)).toEqual(['早安', '晚安', '早安', '早安'])
})

const [done, again, left] = ['done', 'again', 'left'] as const

/** How the member answers the question that is open, if any. */
function answerQuestion(reply: typeof done | typeof again | typeof left) {
  const { actionSheet, dialogs } = prompts
  if (actionSheet) actionSheet.answer({ done: 0, again: 1, left: undefined }[reply])
  else dialogs[0]?.answer(reply === again)
  return Boolean(actionSheet ?? dialogs[0])
}

test.each([
  { found: { id: 1 }, reply: done, sent: 1, told: { id: 1 } },
  { found: { id: 1 }, reply: again, sent: 2, told: 'answer' },
  { found: { id: 1 }, reply: left, sent: 1, told: UNKNOWN },
  { found: '2 votes left', reply: again, sent: 2, told: 'answer' },
  { found: '2 votes left', reply: left, sent: 1, told: UNKNOWN },
  { found: true, sent: 1, told: true },
  { found: undefined, sent: 2, told: 'answer' },
])(
  'where nobody knows what was there before a lost answer, and now $found is: $reply',
  async ({ found, reply, sent, told }) => {
    const guard = submitGuard()
    const tell = vi.fn()
    const send = vi.fn(async () => 'answer').mockRejectedValueOnce(LOST)
    const made = vi.fn(async () => found as unknown)
    made.mockRejectedValueOnce(LOST).mockRejectedValueOnce(LOST)
    const submission = { values: 1, send, made, accepted: tell, unknown: UNKNOWN.errMsg }
    await guard.run(submission, () => {})
    const secondTap = guard.run(submission, tell)
    await new Promise((resolve) => setTimeout(resolve))
    expect(answerQuestion(reply ?? left)).toBe(Boolean(reply))
    await secondTap
    expect(send).toHaveBeenCalledTimes(sent)
    expect(tell.mock.calls).toEqual([[told]])
  },
)

test('another vote that counted is not taken for the one that was lost', async () => {
  const guard = submitGuard()
  const counted: string[] = []
  let online = false
  const vote = (option: string) =>
    guard.run(
      {
        values: option,
        async send() {
          if (!online) throw LOST
          counted.push(option)
        },
        made: async () => `${3 - counted.length} left`,
        accepted: guard.free,
        unknown: '',
      },
      () => {},
    )
  await vote('游泳')
  online = true
  await vote('跑步')
  await vote('游泳')
  expect(counted).toEqual(['跑步', '游泳'])
})

/** A form makes one course, whose price its manager changes after a try without an answer. */
function changedForm(change: (id: number) => Promise<number | false>) {
  const guard = submitGuard()
  const courses: number[] = []
  const told = vi.fn()
  let online = false
  const publish = (price: number) =>
    guard.run(
      {
        values: price,
        async send() {
          courses.push(price)
          if (!online) throw LOST
          return courses.length
        },
        async made() {
          if (!online && courses.length) throw LOST
          return courses.length
        },
        change,
        accepted: told,
        unknown: UNKNOWN.errMsg,
      },
      told,
    )
  return { publish, courses, told, reconnect: () => void (online = true) }
}

test('a change after a try that counted goes to what that made, or says why not', async () => {
  const change = vi.fn<(id: number) => Promise<number>>()
  const { publish, courses, told, reconnect } = changedForm(change)
  await publish(10)
  reconnect()
  change.mockRejectedValueOnce(LOST).mockRejectedValueOnce('不能修改').mockResolvedValueOnce(1)
  for (let tap = 0; tap < 3; tap++) await publish(20)
  expect(change.mock.calls).toEqual([[1], [1], [1]])
  expect(told.mock.calls.flat()).toEqual([UNKNOWN, LOST, '不能修改', 1])
  expect(courses).toEqual([10])
})

test('a change whose answer is lost, too, goes to the same record again', async () => {
  const guard = submitGuard()
  const posts: { id: number; content: string }[] = []
  const send = vi.fn(async (content: string) => {
    posts.push({ id: 1, content })
    throw LOST
  })
  const change = vi.fn(async (post: object, content: string) => Object.assign(post, { content }))
  change.mockImplementationOnce(async (post, content) => {
    Object.assign(post, { content })
    throw LOST
  })
  const publish = (content: string) => {
    const made = vi.fn(async () => posts.find((post) => post.content === content))
    if (!posts.length) made.mockResolvedValueOnce(undefined).mockRejectedValueOnce(LOST)
    const submission = { values: content, send: () => send(content), made, unknown: '' }
    return guard.run({ ...submission, change: (post) => change(post, content) }, () => {})
  }
  await publish('早安')
  await publish('晚安')
  await publish('早安')
  expect(send).toHaveBeenCalledTimes(1)
  expect(posts).toEqual([{ id: 1, content: '早安' }])
})

test('a further one is sent where the member wants it', async () => {
  const { publish, courses, told, reconnect } = changedForm(async () => false)
  await publish(10)
  reconnect()
  await publish(20)
  expect(courses).toEqual([10, 20])
  expect(told).toHaveBeenLastCalledWith(2)
})

interface SecondTap {
  what: string
  /** What the first tap failed with; a broken connection when absent. */
  reason?: object
  /** When the first request counts, in seconds after it failed. */
  arrives?: number
  /** What the member has made of the text by then. */
  content?: string
  leaves?: boolean
  /** The posts cannot be read after the first tap. */
  isUnreadable?: boolean
  sent: number
  posts: string[]
  told?: unknown
  /** How long the button is busy, in seconds. */
  takes: number
}

test.each<SecondTap>([
  { what: 'finds what comes late', arrives: 5, sent: 1, posts: ['早安'], takes: 5 },
  {
    what: 'changes what comes late',
    arrives: 5,
    content: '晚安',
    sent: 1,
    posts: ['晚安'],
    takes: 5,
  },
  {
    what: 'finds what counts after the phone gave up',
    reason: GIVEN_UP,
    arrives: 5,
    sent: 1,
    posts: ['早安'],
    takes: 5,
  },
  {
    what: 'finds what counts after a gateway gave up',
    reason: GATEWAY_TIMEOUT,
    arrives: 5,
    sent: 1,
    posts: ['早安'],
    takes: 5,
  },
  {
    what: 'sends at once what a server failed at',
    reason: SERVER_DOWN,
    sent: 2,
    posts: ['早安'],
    takes: 0,
  },
  { what: 'sends again what never comes', sent: 2, posts: ['早安'], takes: 10 },
  { what: 'sends what was altered as late', content: '晚安', sent: 2, posts: ['晚安'], takes: 10 },
  {
    what: 'sends nothing for who has left',
    leaves: true,
    sent: 1,
    posts: [],
    told: UNKNOWN,
    takes: 10,
  },
  {
    what: 'tells at once that nobody knows',
    isUnreadable: true,
    sent: 1,
    posts: [],
    told: UNKNOWN,
    takes: 0,
  },
])(
  'after a lost answer, the next tap $what',
  async ({
    reason = CUT_OFF,
    arrives,
    content = '早安',
    leaves,
    isUnreadable,
    sent,
    posts,
    told,
    takes,
  }) => {
    vi.useFakeTimers({ toFake: ['performance', 'setTimeout'] })
    vi.setTimerTickMode('nextTimerAsync')
    const guard = submitGuard()
    const stored: { id: number; content: string }[] = []
    const send = vi.fn(async (text: string) => void stored.push({ id: 1, content: text }))
    send.mockImplementationOnce(async (text) => {
      if (arrives) setTimeout(() => stored.push({ id: 1, content: text }), arrives * 1000)
      throw reason
    })
    const refused = vi.fn()
    let isLost = false
    const publish = (text: string) =>
      guard.run(
        {
          values: text,
          send: () => send(text),
          async made() {
            if (isLost) throw LOST
            return stored.find((post) => post.content === text)
          },
          change: async (post) => Object.assign(post, { content: text }),
          unknown: UNKNOWN.errMsg,
        },
        refused,
      )
    await publish('早安')
    expect(refused.mock.lastCall).toEqual([reason])
    isLost = Boolean(isUnreadable)
    if (leaves) setTimeout(() => (stack.above = [{} as OpenPage]), 3000)
    refused.mockClear()
    const tapped = performance.now()
    await publish(content)
    expect(Math.round((performance.now() - tapped) / 1000)).toBe(takes)
    expect(send).toHaveBeenCalledTimes(sent)
    expect(stored.map((post) => post.content)).toEqual(posts)
    expect(refused.mock.calls.flat()).toEqual(told ? [told] : [])
  },
)

test('a page that fails after a success submits nothing again', async () => {
  const guard = submitGuard()
  const send = vi.fn(async () => true)
  const accepted = () => Promise.reject('二次读取失败')
  const submission = { values: 1, send, made: async () => false, accepted, unknown: '' }
  await expect(guard.run(submission, () => {})).rejects.toBe('二次读取失败')
  await guard.run(submission, () => {}).catch(() => {})
  expect(send).toHaveBeenCalledTimes(1)
})
