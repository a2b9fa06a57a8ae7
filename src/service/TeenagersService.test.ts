// @vitest-environment happy-dom
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { prompts } from '@/runtime/prompts'
import { BaseService, TeenagersService, Wrapper } from '.'
import { answerWith, sentRequests } from './sentRequests'
import type { ChildRecord } from './teenagers/records'

// Only the sending is replaced. The checks that refuse a form before it goes out are still the
// real ones.
vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

const child = (id: number) => ({ id, full_name: '林小满' }) as ChildRecord

// The member has to be set before the student, because the chosen student is kept for the member
// who is logged in. The restore undoes spies on the wrapper from earlier tests, and the toast is
// cleared because some tests read its text.
beforeEach(() => {
  vi.restoreAllMocks()
  prompts.toast = undefined
  Wrapper.setUserInfo({ id: 1 })
  TeenagersService.CurrentChild = child(5)
  answerWith()
})

describe('the current student', () => {
  it('belongs to the member who chose it', () => {
    // A second member sees no student, then chooses 9 and clears the choice again. Member 1 must
    // still get 5 afterwards, so clearing affects only the member who does it.
    Wrapper.setUserInfo({ id: 2 })
    expect(TeenagersService.CurrentChild).toBeNull()
    TeenagersService.CurrentChild = child(9)
    TeenagersService.CurrentChild = null
    Wrapper.setUserInfo({ id: 1 })
    expect(TeenagersService._GetChildrenId()).toBe(5)
  })

  // Student 5 is filled in where the call names none, and an explicit 8 wins over it. ClubMember
  // sends no student at all, but turns id into club_id and adds its paging defaults and an empty
  // keyword.
  it('joins a call unless the caller names another', async () => {
    await TeenagersService.ClubDetail(3)
    await TeenagersService.ClubDetail(3, 8)
    await TeenagersService.ChildrenClubExit({ club_id: 3 })
    await TeenagersService.ClubMember({ id: 3 })
    expect(sentRequests()).toEqual([
      ['GET /teens/club/details', { id: 3, children_id: 5 }],
      ['GET /teens/club/details', { id: 3, children_id: 8 }],
      ['POST /teens/club_member/quit', { club_id: 3, children_id: 5 }],
      ['GET /teens/club_member/lists', { club_id: 3, page: 1, size: 20, keyword: '' }],
    ])
  })

  // Three results are told apart: the id where a student is chosen, null when the user declines to
  // choose one, and undefined when the user agrees and is taken to the binding page.
  it('is asked for where there is none', async () => {
    expect(await TeenagersService.JudgeIsChooseChild()).toBe(5)
    TeenagersService.CurrentChild = null
    const confirm = vi.spyOn(Wrapper, '$confirm').mockResolvedValue(false)
    expect(await TeenagersService.JudgeIsChooseChild()).toBeNull()
    confirm.mockResolvedValue(true)
    const toPage = vi.spyOn(Wrapper, '$toPage').mockImplementation(() => {})
    expect(await TeenagersService.JudgeIsChooseChild()).toBeUndefined()
    expect(toPage).toHaveBeenCalledWith('BindingChildren', { isGoBack: 1 })
  })
})

// Each row pairs a call with the message for a missing student. The same text must reach the user
// as a toast and the caller in the rejection, before anything is sent.
it.each([
  [() => TeenagersService.CourseSignUp(4), '请选择要报的学生'],
  [() => TeenagersService.ChildrenMatchDelete({ order_id: 4 }), '请选择学生'],
  [() => TeenagersService.MatchJoin({ match_id: 1 }, 'MatchJoin'), '请选择学生'],
  [() => TeenagersService.JoinClub({ club_id: 1, reamark: '' }), '请选择您要加入俱乐部学生信息'],
])('sends nothing without a student: %s', async (write, message) => {
  TeenagersService.CurrentChild = null
  await expect(write()).rejects.toEqual({ code: 300, data: { msg: message } })
  expect(prompts.toast?.text).toBe(message)
  expect(sentRequests()).toEqual([])
})

// The ids in the form decide which message comes. A club_id of 0 and one of 2 give different texts
// although both forms lack everything else, and a course release without a club asks for the club
// before it asks for pictures.
it.each([
  [() => TeenagersService.ClubApply({ club_id: 0 }), '请选择俱乐部图片'],
  [() => TeenagersService.ClubApply({ club_id: 2 }), '请上传图片'],
  [() => TeenagersService.ClubCourseRelease({}), '请选择一个俱乐部'],
  [() => TeenagersService.ClubCourseRelease({ id: 2, cid: 3 }), '请上传课程图片介绍'],
])('checks the form by what it is for: %s', async (write, msg) => {
  await expect(write()).rejects.toMatchObject({ data: { msg } })
})

it('reads projects one after the other, with the teams of the student', async () => {
  // Builds a team in which the student has a role. The team with id 1 below has no user_info, so
  // it must not be taken for one of the student's own.
  const team = (team_id: number, team_role: number) => ({ team_id, user_info: { team_role } })
  answerWith({
    '/teens/match_project/lists': [
      { project_id: 1, type: 1 },
      { project_id: 2, type: 2 },
    ],
    '/teens/match/scheduleList': [{ id: 7 }],
    '/teens/match/teamLists': [{ team_id: 1 }, team(2, 2), team(3, 1), team(4, 1)],
  })
  const [single, teams] = await TeenagersService.MatchProject(6)
  expect(single).toEqual({ project_id: 1, type: 1, schedules: [{ id: 7 }] })
  // Role 1 marks myTeam and role 2 marks joinTeam. Teams 3 and 4 both have role 1, and the first
  // one wins.
  expect(teams).toMatchObject({ myTeam: { team_id: 3 }, joinTeam: { team_id: 2 } })
  // The order matters here: the schedule of project 2 is asked for after that of project 1, and
  // teams are read only for project 2, whose type is 2.
  expect(sentRequests()).toEqual([
    ['GET /teens/match_project/lists', { match_id: 6 }],
    ['GET /teens/match/scheduleList', { project_id: 1 }],
    ['GET /teens/match/scheduleList', { project_id: 2 }],
    ['GET /teens/match/teamLists', { children_id: 5, project_id: 2 }],
  ])

  TeenagersService.CurrentChild = null
  expect(await TeenagersService.MatchProject(6)).toHaveLength(2)
  // The count goes on from the four requests above. Without a student just one more is sent, for
  // the project list, and both projects still come back.
  expect(sentRequests()).toHaveLength(5)
  // With no list in the answer, the result is an empty array rather than a failure.
  answerWith()
  expect(await TeenagersService.MatchProject(6)).toEqual([])
})

it('likes and collects posts, and knows nothing else', async () => {
  const detail = { is_like: 1, like_count: 0, is_fav: 0, fav_count: 2 }
  // "View" is neither a like nor a collection, so it must pass without a request or a change. The
  // like count is already 0 and must not fall below it.
  for (const type of ['Like', 'Collection', 'View']) {
    await TeenagersService.LikeCollectionOperator({ detail, id: 3, type })
  }
  expect(detail).toEqual({ is_like: 0, like_count: 0, is_fav: 1, fav_count: 3 })
  expect(sentRequests()).toEqual([
    ['POST /teens/dynamic/cancelRecord', { tdynamic_id: 3, type: 1 }],
    ['POST /teens/dynamic/setRecord', { tdynamic_id: 3, type: 2 }],
  ])
})

it('sends no comment that holds nothing but blanks', async () => {
  // Blanks and a line break make a string that is not empty, so a plain check for emptiness would
  // let it through. Both services have to refuse it.
  const comment = { id: 3, content: ' \n ' }
  await expect(TeenagersService.CommentPublish(comment)).rejects.toMatchObject({ code: 300 })
  await expect(BaseService.CommentPublish(comment)).rejects.toMatchObject({ code: 300 })
  expect(sentRequests()).toEqual([])
})

it('takes the likes of a comment from the answer', async () => {
  answerWith({ '/teens/dynamic_comment/setLike': { like_count: 12 } })
  // The count must become the 12 of the answer and not 5, the old count plus one, since others may
  // have liked the comment meanwhile. The call resolves to the new state of the like, here 1.
  const comment = { id: 3, is_like: 0, like_count: 4 }
  expect(await TeenagersService.CommentLikeCancel(comment)).toBe(1)
  expect(comment).toEqual({ id: 3, is_like: 1, like_count: 12 })
})

describe('an application to a club', () => {
  const unpaid = { id: 3, club_id: 2, pay_status: 0 }

  // The columns after the name are the status, the application, the user's reply, the expected
  // outcome, the number of requests and the toast. The outcome is undefined when unpaid dues stop
  // an approval, true when the decision was sent and false when the manager declines.
  it.each([
    [
      'is not approved before its dues are paid',
      1,
      unpaid,
      true,
      undefined,
      0,
      '此用户还没有支付会费',
    ],
    ['is refused whether paid or not', -1, unpaid, true, true, 1, undefined],
    [
      'stays when the manager declines',
      1,
      { ...unpaid, pay_status: 1 },
      false,
      false,
      0,
      undefined,
    ],
  ])('%s', async (_case, status, item, confirmed, outcome, requests, message) => {
    const confirm = vi.spyOn(Wrapper, '$confirm').mockResolvedValue(confirmed)
    const toast = vi.spyOn(Wrapper, '$toast').mockResolvedValue('ok')
    expect(await TeenagersService.ClubMemberApply({ status, item })).toBe(outcome)
    // A row with a message must stop before the question is asked. In the other rows the manager
    // is asked exactly once.
    expect(confirm).toHaveBeenCalledTimes(message ? 0 : 1)
    expect(toast.mock.calls).toEqual(message ? [[message]] : [])
    expect(sentRequests()).toHaveLength(requests)
  })
})

it('deletes the comment that was chosen, though the list has changed meanwhile', async () => {
  const list = [{ id: 1 }, { id: 2 }]
  const deletion = TeenagersService.MatchCommentDelete({ comment_id: 2, list, index: 1 })
  // The new entry shifts comment 2 from index 1 to index 2. The index given at the call now points
  // at comment 1, which must stay.
  list.unshift({ id: 3 })
  await deletion
  expect(list).toEqual([{ id: 3 }, { id: 1 }])
})

it('gives lists the names that pickers read', async () => {
  answerWith({
    '/teens/coach/levelLists': { 1: '初级', 2: '中级' },
    '/teens/program/lists': [{ id: 7, program_name: '帆船' }],
    '/teens/match_unit/lists': { list: [{ unit_id: 4, unit_name: '海鸥小学' }] },
  })
  // The fields a picker reads: the name three times over, under label, text and name, and the
  // value that is chosen.
  const choice = (name: string, value: unknown) => ({ label: name, text: name, name, value })
  // The levels arrive as an object, so their codes are keys and come out as the strings '1' and
  // '2'. Sports arrive as a list and keep the number 7.
  expect(await TeenagersService.Level()).toEqual([
    { ...choice('初级', '1'), id: '1' },
    { ...choice('中级', '2'), id: '2' },
  ])
  expect(await TeenagersService.SportList()).toMatchObject([{ id: 7, ...choice('帆船', 7) }])
  const { list } = await TeenagersService.MatchUnitList({ match_id: 1 })
  // The picker fields are added to the unit's own, and the list stays inside its surrounding
  // answer.
  expect(list).toEqual([{ unit_id: 4, unit_name: '海鸥小学', ...choice('海鸥小学', 4) }])
})
