// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { noAnswer } from '@/common/answers'
import { request } from '@/common/request'
import { requireLoginHere } from '@/common/tool/navigate'
import { showDialog, showToast } from '@/runtime/prompts'
import { application } from './application'
import { fileForm } from './fileForm'

vi.mock('@/runtime/prompts', async (original) => ({
  ...(await original<object>()),
  showToast: vi.fn(),
  showDialog: vi.fn(),
}))

vi.mock('@/common/tool/navigate', () => ({ requireLoginHere: vi.fn(() => true) }))

type Found = { id: number; status: number } | undefined
const refused = { id: 7, status: -1 }
const steps = ['申请人', '材料']

const toasts = () => vi.mocked(showToast).mock.calls.map(([text]) => text)

beforeEach(() => {
  vi.mocked(showToast).mockReset()
})

it('opens a new form when the back end refuses to name an earlier application', async () => {
  const read = () => Promise.reject('暂无申请记录')
  const loud = application({ steps, read })
  await loud.earlier.reload()
  expect([loud.earlier.content, loud.step, toasts()]).toEqual([{}, 0, ['暂无申请记录']])

  const quiet = application({ steps, read, quiet: true })
  await quiet.earlier.reload()
  expect([quiet.earlier.content, toasts().length]).toEqual([{}, 1])
})

it.each([
  ['the network is lost', false, noAnswer()],
  ['an application that is to be corrected is withheld', true, '系统繁忙'],
])(
  'offers another try when %s: a new form would file a second one',
  async (_what, corrects, why) => {
    const one = application({ steps, read: () => Promise.reject(why), corrects })
    await one.earlier.reload()
    expect(one.earlier.content).toBeUndefined()
    expect(one.earlier.failure).not.toBe('')
  },
)

it('shows how the review stands; a corrected application whose answer is lost is found by its state', async () => {
  let stored: Found = refused
  const one = application<NonNullable<Found>>({
    steps,
    read: async () => stored,
    waiting: { status: 0 },
  })
  await one.earlier.reload()
  expect([one.isFiled, one.earlier.content]).toEqual([true, refused])

  one.goTo(1)
  const send = vi.fn(() => {
    stored = { id: 7, status: 0 }
    return Promise.reject(noAnswer())
  })
  await one.file({ values: 'form', send })
  expect([one.isFiled, one.earlier.content, toasts()]).toEqual([true, stored, []])
})

it('finds a first application whose answer is lost, also where there was nothing to read before', async () => {
  let stored: Found
  const read = async () => stored ?? Promise.reject('暂无申请记录')
  const one = application<NonNullable<Found>>({ steps, read, quiet: true })
  await one.earlier.reload()
  const send = vi.fn(() => {
    stored = { id: 8, status: 0 }
    return Promise.reject(noAnswer())
  })
  await one.file({ values: 'form', send })
  expect([one.isFiled, one.earlier.content, toasts()]).toEqual([true, stored, []])
})

it('files no second application when the form is changed after a lost answer', async () => {
  let stored: Found
  const read = vi.fn(async () => stored)
  const one = application<NonNullable<Found>>({ steps, read })
  await one.earlier.reload()
  const send = vi.fn(() => {
    stored = { id: 8, status: 0 }
    read.mockRejectedValueOnce(noAnswer())
    return Promise.reject(noAnswer())
  })
  await one.file({ values: 'form', send })
  expect([one.isFiled, one.sending.busy]).toEqual([false, false])
  await one.file({ values: 'changed', send })
  expect([one.isFiled, send.mock.calls.length]).toEqual([true, 1])
  expect(showDialog).toHaveBeenCalledWith(
    expect.objectContaining({ content: '您的申请已经提交，之后修改的内容没有计入。' }),
  )
})

it('asks before it sends a new application again that nobody can look up', async () => {
  const accepted = vi.fn()
  const one = application({ read: async () => undefined, corrects: true, accepted })
  await one.earlier.reload()
  const send = vi.fn().mockRejectedValueOnce(noAnswer()).mockResolvedValue(12)
  const file = () => one.file({ values: 'form', send, unanswered: '网络错误,请刷新重试' })

  await file()
  expect([toasts(), one.sending.busy]).toEqual([['网络错误,请刷新重试'], false])
  vi.mocked(showDialog).mockResolvedValueOnce(false).mockResolvedValueOnce(true)
  await file()
  expect([send.mock.calls.length, one.sending.busy]).toEqual([1, false])
  await file()
  expect([send.mock.calls.length, accepted.mock.calls.length]).toEqual([2, 1])
})

it('lets a visitor log in before anything is sent', async () => {
  const one = application({ steps, read: async () => undefined })
  await one.earlier.reload()
  const send = vi.fn()
  vi.mocked(requireLoginHere).mockReturnValueOnce(false)
  await one.file({ values: 'form', send })
  expect([send.mock.calls.length, one.sending.busy]).toEqual([0, false])
})

it('finds a new application whose answer is lost where its form can look it up', async () => {
  const one = application({ read: async () => undefined, corrects: true })
  await one.earlier.reload()
  vi.spyOn(request, 'send').mockRejectedValueOnce(noAnswer())
  const made = vi.fn().mockResolvedValueOnce(0).mockResolvedValue(12)
  const resubmit = vi.fn()
  await fileForm(one, { info: 'form', record: () => ({}), address: '/club', resubmit, made })
  expect([one.isFiled, toasts(), resubmit.mock.calls]).toEqual([true, [], []])
})
