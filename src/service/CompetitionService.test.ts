// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { ActivityService, CompetitionService, Wrapper } from '.'
import { answerWith, sentRequests } from './sentRequests'

vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

const SIGN_UP = '/user/Order_Match/submit'
const ACTIVITY_SIGN_UP = '/user/Order_Activity/submit'
const player = { id: 3, progrom_id: 7, username: '林晓翎', sex: 2, phone: '13800000001' }

beforeEach(() => {
  answerWith()
  vi.spyOn(Wrapper, '$toast').mockResolvedValue('ok')
  vi.spyOn(Wrapper, '$toPage').mockReturnValue()
  vi.clearAllMocks()
})

it.each([
  [
    'race news',
    () => CompetitionService.InfomationList(),
    'GET /home/raceinfo/lists',
    { page: 1, size: 10 },
  ],
  [
    'competitions, with known filters only',
    () => CompetitionService.CompetitionListByRegister({ sport_id: 3, colour: 'red' }),
    'GET /home/Match/lists',
    { page: 1, size: 10, sport_id: 3 },
  ],
  [
    'films',
    () => CompetitionService.MatchStyle({ type: 'MatchStyleVideo', match_id: 3 }),
    'GET /home/match_picture/videoLists',
    { match_id: 3, page: 1, size: 10 },
  ],
  [
    'results',
    () => CompetitionService.ProgromResultList({ id: 3, progrom_id: 7, name: '男单', type: 1 }),
    'GET /home/Match/projectResult',
    { id: 3, progrom_id: 7, page: 1, size: 10 },
  ],
  ['programmes', () => CompetitionService.ProgromList(3), 'GET /home/Match/projectList', { id: 3 }],
  [
    'own activities',
    () => ActivityService.MyList({}),
    'GET /user/Order_Activity/lists',
    { page: 1, size: 5 },
  ],
  [
    'the number of players',
    () => ActivityService.SignUpMemberList({ id: 4, page: 1, size: 1 }),
    'GET /home/Activity/joinList',
    { id: 4, page: 1, size: 1, page_size: 1 },
  ],
])('reads %s', async (_what, read, request, fields) => {
  await read()
  expect(sentRequests()).toEqual([[request, fields]])
})

it.each([
  ['a free competition', '', { expenses: '0.00' }, SIGN_UP, 0],
  ['an activity without a fee', 'activity', {}, ACTIVITY_SIGN_UP, 2],
])('confirms %s at once', async (_what, kind, fee, path, tabIndex) => {
  answerWith({ [path]: 88 })
  await CompetitionService.Register({ ...player, ...fee }, kind)
  expect(Wrapper.$toast).toHaveBeenCalledWith('恭喜您报名成功', 1500)
  expect(Wrapper.$toPage).toHaveBeenCalledWith('Activity', { tabIndex })
})

it('leads to the payment of a competition, whose kind stays', async () => {
  answerWith({ [SIGN_UP]: 88 })
  await CompetitionService.Register({ ...player }, '', { match: 3, type: 'x' })
  expect(sentRequests()).toEqual([[`POST ${SIGN_UP}`, { ...player, expenses: 10 }]])
  expect(Wrapper.$toast).not.toHaveBeenCalled()
  expect(Wrapper.$toPage).toHaveBeenCalledWith('OnlinePayment', {
    order_id: 88,
    match: 3,
    type: 'Competition',
  })
})

it('goes nowhere when signing up fails', async () => {
  answerWith({}, [SIGN_UP])
  await expect(CompetitionService.Register({ ...player }, '')).rejects.toBeDefined()
  await expect(CompetitionService.Register({ ...player, phone: '12' }, '')).rejects.toMatchObject({
    code: 300,
  })
  expect(Wrapper.$toPage).not.toHaveBeenCalled()
})

it.each([
  ['competition', CompetitionService, 3, 1, 2, 0],
  ['activity', ActivityService, 4, '1', 1, 1],
])('turns a favourite %s over', async (_what, service, object_type, before, type, after) => {
  const target = { id: 9, is_follow: before }
  await service.FollowOperator(target)
  expect(sentRequests()).toEqual([
    ['POST /user/Favorites/doAction', { object_id: 9, object_type, type }],
  ])
  expect(target.is_follow).toBe(after)

  answerWith({}, ['/user/Favorites/doAction'])
  await expect(service.FollowOperator(target)).rejects.toBeDefined()
  expect(target.is_follow).toBe(after)
})

it('names the units for a picker', async () => {
  answerWith({ '/match/unit/lists': { list: [{ unit_id: 5, unit_name: '澄屿大学' }] } })
  expect(await CompetitionService.UnitList(3)).toMatchObject([{ label: '澄屿大学', value: 5 }])
  for (const answer of [{}, { list: null }, null]) {
    answerWith({ '/match/unit/lists': answer })
    expect(await CompetitionService.UnitList(3)).toEqual([])
  }
})
