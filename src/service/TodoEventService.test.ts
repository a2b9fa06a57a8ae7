// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { TodoEventService, Wrapper } from '.'
import { answerWith, sentRequests } from './sentRequests'

// Only `sendRequest` is replaced; the module's other exports stay real, so each service still
// builds its request in full.
vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

const DETAIL = '/user/message/todoDetail'
const todo = { id: 3, object_id: 12, fail_url: 'Sporter' }

// Clearing the recorded `$toPage` calls lets each test count from zero.
beforeEach(() => {
  answerWith()
  vi.spyOn(Wrapper, '$toPage').mockReset()
})

// 场馆 reopens at -1 and 俱乐部 at 0. 翎翎达人 has no state of its own and opens unless the status is above
// 1; `undefined` passes because NaN > 1 is false.
it.each([
  ['场馆', -1, true],
  ['场馆', '-1', true],
  ['场馆', 0, false],
  ['俱乐部', 0, true],
  ['俱乐部', -1, false],
  ['翎翎达人', 1, true],
  ['翎翎达人', undefined, true],
  ['翎翎达人', 2, false],
])('an application of the kind %s in state %s can be corrected: %s', (kind, status, opens) => {
  TodoEventService.ProcessToDo({ ...todo, object_type: kind, status })
  expect(vi.mocked(Wrapper.$toPage).mock.calls).toEqual(
    opens ? [['Sporter', { id: 12, todo_id: 3, status }]] : [],
  )
})

it('hands further values to the form, and opens nothing without one', () => {
  const params = [
    { field: 'type', value: 2 },
    { field: 'id', value: 9 },
  ]
  // `params` are spread last, so their `id` 9 replaces the 12 taken from `object_id`.
  TodoEventService.ProcessToDo({ ...todo, object_type: '协会', status: 0, params })
  expect(Wrapper.$toPage).toHaveBeenCalledWith('Sporter', { id: 9, todo_id: 3, status: 0, type: 2 })
  TodoEventService.ProcessToDo({ ...todo, object_type: '协会', status: 0, params: null })
  expect(Wrapper.$toPage).toHaveBeenCalledWith('Sporter', { id: 12, todo_id: 3, status: 0 })
  // An empty `fail_url` returns before any navigation, so the count stays at the two calls above.
  TodoEventService.ProcessToDo({ ...todo, object_type: '协会', status: 0, fail_url: '' })
  expect(Wrapper.$toPage).toHaveBeenCalledTimes(2)
})

it('loads the application of a to-do, or says that there is none', async () => {
  answerWith({ [DETAIL]: { id: 7, name: '林晓翎' } })
  expect(await TodoEventService.GetTodoDetail({ id: 7, todo_id: 3 })).toMatchObject({ id: 7 })
  expect(sentRequests()).toEqual([[`GET ${DETAIL}`, { id: 3, object_id: 7, status: -1 }]])

  answerWith({ [DETAIL]: null })
  await expect(TodoEventService.GetTodoDetail({ id: 7, todo_id: 3 })).rejects.toThrow(
    '数据找不到，不能进行重新认证操作',
  )
})

it('sends a corrected venue with the fields that the review reads', async () => {
  await TodoEventService.VenueResubmit({ id: 5, venue_name: '海风球馆', area: '90', status: 1 })
  expect(sentRequests()).toEqual([
    ['POST /user/re_auth/venue', { id: 5, venue_name: '海风球馆', area: '90' }],
  ])
})
