// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { prompts } from '@/runtime/prompts'
import { SocialInstructorService } from '.'
import { answerWith, sentRequests } from './sentRequests'

vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

beforeEach(() => answerWith())

it('finds instructors only near a position', async () => {
  // The filter has a longitude but no latitude, and half a position must be refused before a
  // request goes out.
  const nowhere = SocialInstructorService.List({ longitude: 122.1 })
  await expect(nowhere).rejects.toMatchObject({ data: { msg: '请开启定位' } })
  expect(sentRequests()).toEqual([])
})

it('keeps the punch-in rules until a refresh, and through one that fails', async () => {
  const path = '/social/punch/rule'
  // An empty list is stored as well. The second call must return it without a request, since
  // having no rules is also a known answer.
  answerWith({ [path]: [] })
  await SocialInstructorService.punchRule(true)
  expect(await SocialInstructorService.punchRule()).toEqual([])
  expect(sentRequests()).toHaveLength(1)

  answerWith({ [path]: [{ distance: 500 }] })
  await SocialInstructorService.punchRule(true)
  // Makes the path fail. The stored rules are replaced only after an answer has arrived, so the
  // distance of 500 must survive the failed refresh.
  answerWith({}, [path])
  await expect(SocialInstructorService.punchRule(true)).rejects.toBeTruthy()
  expect(await SocialInstructorService.punchRule()).toEqual([{ distance: 500 }])
})

it('invites an instructor only after a yes', async () => {
  const declined = SocialInstructorService.reserveAdd(4)
  // The dialog can be popped at once because reserveAdd runs up to its first await during the
  // call, and the question is open by then.
  prompts.dialogs.pop()!.answer(false)
  await expect(declined).rejects.toBe(false)
  const confirmed = SocialInstructorService.reserveAdd(4)
  prompts.dialogs.pop()!.answer(true)
  await confirmed
  expect(sentRequests()).toEqual([['POST /social/reserve/add', { instructor_id: 4 }]])
})

it('likes an evaluation, and takes the like back', async () => {
  // The flag may come as the string '1'. It counts as liked, so the first call sends 0 and the
  // second sends 1.
  const evaluation = { id: 3, is_like: '1' as string | number }
  await SocialInstructorService.evaluateLike(evaluation)
  expect(evaluation.is_like).toBe(0)
  await SocialInstructorService.evaluateLike(evaluation)
  expect(evaluation.is_like).toBe(1)
  expect(sentRequests().map(([, fields]) => fields)).toEqual([
    { id: 3, is_like: 0 },
    { id: 3, is_like: 1 },
  ])
})

it('deletes the evaluation that was meant, although the list has changed', async () => {
  const list = [{ id: 1 }, { id: 2 }]
  const deleted = SocialInstructorService.evaluateDelete(list, 1)
  // Moves evaluation 2 from index 1 to index 2 while the request is pending. Deleting by the old
  // index would remove evaluation 1 instead.
  list.unshift({ id: 0 })
  await deleted
  expect(list).toEqual([{ id: 0 }, { id: 1 }])

  answerWith({}, ['/social/evaluate/delete'])
  // A failed deletion must keep the row and still hide the loading indicator, or the page would
  // stay covered.
  await expect(SocialInstructorService.evaluateDelete(list, 0)).rejects.toBeTruthy()
  expect(list).toHaveLength(2)
  expect(prompts.loading).toBeUndefined()
})

// An empty list gives the word for no restriction. Otherwise a comma follows each name, the last
// one included.
it('names sports', () => {
  expect(SocialInstructorService.getSportName([])).toBe('不限')
  expect(SocialInstructorService.getSportName([{ name: '游泳' }, { name: '跑步' }])).toBe(
    '游泳,跑步,',
  )
})
