// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { prompts } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'
import { store } from '@/store'
import { MotionCircleService, MotionClubService, Wrapper } from '.'
import { answerWith, sentRequests } from './sentRequests'
import { STORE_HANDLE } from './wrapper/content'

// Replaces only the function that sends, so the services, the catalogue's checks and the wrapper
// run for real, and the tests see what would have gone out.
vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

const HANDLE_APPLICATION = '/club/member/handleClubJoin'
const CHANGE_ROLE = 'POST /club/member/setClubJoinRole'
const member = { id: 31, club_id: 2, user_id: 9, user_nickname: '青柠气泡' }

// Each test starts as a logged-in user with a fresh token time. ListByMy rejects without a login,
// so the token has to be there before any test body runs.
beforeEach(() => {
  Wrapper.setContent(STORE_HANDLE, store)
  storage.set('resetToken_time', Date.now())
  Wrapper.setToken('token')
  answerWith()
})

/** Answers the question that is open. */
async function decide(confirmed: boolean) {
  // The dialog opens some time after the call has started, so this waits for it. Expecting exactly
  // one also catches a question left over from an earlier step.
  await vi.waitFor(() => expect(prompts.dialogs).toHaveLength(1))
  prompts.dialogs.pop()!.answer(confirmed)
}

// Each row holds a name, the call, the expected request and its fields. The fields show defaults
// from two places: ListByMy and ApplyClubJoinList fill in page and size themselves, while
// DynamicList, SearchByAssociation and Follow are called without them here and still send page 1
// and size 10.
it.each([
  [
    'own clubs',
    () => MotionClubService.ListByMy(),
    'GET /home/club/mylists',
    { page: 1, size: 1000, type: 1 },
  ],
  [
    'applications',
    () => MotionClubService.ApplyClubJoinList({ club_id: 2 }),
    'GET /club/member/applyClubJoinList',
    { page: 1, size: 20, club_id: 2 },
  ],
  [
    'posts of clubs',
    () => MotionClubService.DynamicList({ club_id: 2 }),
    'GET /home/article/hotLists',
    { page: 1, size: 10, type: 3, club_id: 2 },
  ],
  [
    'associations',
    () => MotionCircleService.SearchByAssociation({ keyword: '足球' }),
    'GET /home/club/lists',
    { page: 1, size: 10, type: 2, keyword: '足球' },
  ],
  [
    'posts of followed members',
    () => MotionCircleService.Follow({ type: 0 }),
    'GET /home/article/attentionLists',
    { page: 1, size: 10, type: 0 },
  ],
])('reads %s', async (_what, read, request, fields) => {
  await read()
  expect(sentRequests()).toEqual([[request, fields]])
})

it('asks for no clubs of a visitor', async () => {
  // Takes away the login that the setup has just made.
  Wrapper.$clearStorage()
  await expect(MotionClubService.ListByMy()).rejects.toBe('need login')
  expect(sentRequests()).toEqual([])
})

it('gives the list that the store keeps', async () => {
  answerWith({ '/home/club/lists': { list: [{ id: 2 }] } })
  expect(await MotionClubService.List({ page: 1 })).toEqual({ list: [{ id: 2 }] })
})

// The row is looked up before the request is sent. Here index 1 is application 31, and the shift
// moves it to index 0 while the request is pending. Removing by the old index would miss it and
// leave the list at one entry.
it('takes the decided application out of a list that changed meanwhile', async () => {
  const list = [{ ...member, id: 30 }, member]
  const deciding = MotionClubService.UserJoinClubExamine(false, 1, member, list)
  list.shift()
  expect(await deciding).toBe(true)
  expect(sentRequests()).toEqual([
    [`POST ${HANDLE_APPLICATION}`, { club_id: 2, club_join_id: 31, status: -1 }],
  ])
  expect(list).toEqual([])
})

it('decides no application whose club or record is unknown', async () => {
  const list = [member]
  // Each gap overwrites one field of a complete application: first the club with 0, then the
  // record with an empty string. Either one must be refused before sending, and the row must stay
  // in the list because nothing was decided.
  for (const gap of [{ club_id: 0 }, { id: '' }]) {
    const deciding = MotionClubService.UserJoinClubExamine(true, 0, { ...member, ...gap }, list)
    await expect(deciding).rejects.toMatchObject({ code: 300 })
  }
  expect(sentRequests()).toEqual([])
  expect(list).toHaveLength(1)
})

// The columns are the role type, the request, its fields and the manager_code that the record
// holds afterwards. Types 0 and 2 share one request and differ in is_vice, and type 3 names only
// the club.
it.each([
  [0, CHANGE_ROLE, { club_id: 2, club_join_id: 31, is_vice: 1 }, 2],
  [1, 'POST /club/profile/transfer', { club_id: 2, user_id: 9 }, 10],
  [2, CHANGE_ROLE, { club_id: 2, club_join_id: 31, is_vice: 0 }, 10],
  [3, 'POST /club/profile/quitVice', { club_id: 2 }, 10],
])('changes a role (%s) once the user agrees', async (roleType, request, fields, manager_code) => {
  const record = { ...member, roleType }
  // The promise must not be awaited before decide has run, since it stays pending until the dialog
  // is answered.
  const declined = MotionClubService.ModifyUserRole(record)
  await decide(false)
  await declined
  // Declining resolves quietly instead of rejecting, so the missing request is the proof that
  // nothing was changed.
  expect(sentRequests()).toEqual([])

  const agreed = MotionClubService.ModifyUserRole(record)
  await decide(true)
  await agreed
  expect(sentRequests()).toEqual([[request, fields]])
  expect(record).toMatchObject({ manager_code })
})

it('removes a member, and nobody when the user declines', async () => {
  const list = [member]
  const declined = MotionClubService.DeleteClubMember(member, list, 0)
  await decide(false)
  // Unlike a declined role change, a declined removal rejects, and with a plain string rather than
  // an error object.
  await expect(declined).rejects.toBe('cancel delete')
  expect(list).toHaveLength(1)

  const agreed = MotionClubService.DeleteClubMember(member, list, 0)
  await decide(true)
  await agreed
  // The member has no type, so DeleteClubMember passes undefined, and the request still carries
  // type 1.
  expect(sentRequests()).toEqual([
    ['POST /club/profile/kickOut', { type: 1, club_id: 2, user_id: 9 }],
  ])
  expect(list).toEqual([])
})

// An empty id resolves to false without a request, which tells the caller that nothing was left.
it('leaves no club without a record', async () => {
  expect(await MotionClubService.ClubCancel('')).toBe(false)
  expect(sentRequests()).toEqual([])
})

it('likes and collects a post, and takes both back', async () => {
  // The like starts as set with a count of 0, so taking it back also checks that the count stops
  // at 0 rather than becoming -1. The collection starts unset and rises from 3 to 4.
  const post = { id: 5, is_like: 1, like_count: 0, is_fav: 0, fav_count: 3 }
  await MotionClubService.LikeCollectionOperator({ detail: post, id: 5, type: 'Like' })
  await MotionClubService.CollectionDetail(post)
  expect(sentRequests()).toEqual([
    ['POST /home/article/cancelRecord', { id: 5, article_id: 5, type: 1 }],
    ['POST /home/article/setArticleRecord', { article_id: 5, type: 2 }],
  ])
  expect(post).toEqual({ id: 5, is_like: 0, like_count: 0, is_fav: 1, fav_count: 4 })
})

it('keeps the ten newest searches, each once', () => {
  MotionCircleService.ClearKeywordByConditionSearch()
  // The blank is ignored and ten words fill the history. The second 三 changes nothing because it
  // is already there, and 海 then pushes out 一, the oldest. The result runs from 海 down to 二.
  for (const word of ['', ...'一二三四五六七八九十', '三', '海']) {
    MotionCircleService.KeywordByConditionSearch = word as never
  }
  expect(MotionCircleService.KeywordByConditionSearch).toEqual([...'海十九八七六五四三二'])
})

it('writes a comment count into every copy of a post in the kept feed', async () => {
  const changed = vi.fn()
  const stop = Wrapper.$on('update_comment_counter', changed)
  // With no feed in the store, the count has nowhere to go and the event must stay silent.
  Wrapper.$setStoreValue('MC_Recomment', null)
  MotionCircleService.CommentCount(5, 8)
  expect(changed).not.toHaveBeenCalled()

  answerWith({ '/home/article/hotLists': { list: [{ id: 5 }, { id: 6 }, { id: 5 }] } })
  await MotionCircleService.Recomment({ page: 1 })
  // The id is passed as a string while the feed holds numbers, and both copies of post 5 must
  // still be found. Post 6 must not gain a count.
  MotionCircleService.CommentCount('5', 8)
  expect(Wrapper.$getStoreValue('MC_Recomment')).toEqual({
    list: [{ id: 5, comment_count: 8 }, { id: 6 }, { id: 5, comment_count: 8 }],
  })
  // One event covers the whole update, although two entries changed.
  expect(changed).toHaveBeenCalledOnce()
  stop()
})
