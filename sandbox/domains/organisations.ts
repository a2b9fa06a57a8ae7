/*
 * Answers members about the organisation they work for: its invitations, activities, votes, fund
 * and colleagues. The organisation is derived from the calling member through the staff records,
 * and an organisation id in the request is not read. Handlers that need a staff row or an
 * organisation look it up first and then narrow the shared records to it, so records of other
 * organisations stay out. Accepting an invitation changes the very staff row that those lookups
 * read, which is what opens the other calls to the member.
 */
import { answers, refuse, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import { stepsSince } from '../records/health/steps.ts'
import { members } from '../records/members/members.ts'
import { memberOfToken } from '../records/members/tokens.ts'
import { redeemFundCard } from '../records/organisations/fundCards.ts'
import { fundRecordsOf, fundYearsOf } from '../records/organisations/fundRecords.ts'
import { fundPlaces } from '../records/organisations/fundShops.ts'
import { grantManagerToken } from '../records/organisations/managerTokens.ts'
import { organisations } from '../records/organisations/organisations.ts'
import {
  colleaguesIn,
  invitationOf,
  organisationOf,
  ownOrganisation,
  staff,
  staffOf,
  staffRecord,
  StaffStatus,
} from '../records/organisations/staff.ts'
import {
  joinStaffActivity,
  type StaffActivity,
  staffActivities,
  staffActivityRow,
} from '../records/organisations/staffActivities.ts'
import { staffRanking, staffRunDays } from '../records/organisations/staffRanking.ts'
import { photo } from '../records/pictures.ts'
import { feedRow, visiblePosts } from '../records/posts.ts'
import { monday, weekDistanceOf } from '../records/runs/runFigures.ts'
import { trendyPlays, trendyRecord } from '../records/trendyPlays.ts'
import { VoteOwner, voteRecord, votes } from '../records/votes.ts'

function invitation({ member }: Call) {
  const { tenant_id, number, username } = invitationOf(member) ?? refuse('没有待处理的邀请')
  // Relies on every invitation naming an organisation that exists; a dangling `tenant_id` would
  // throw here.
  return { tenant_name: organisations.get(tenant_id)!.name, number, username }
}

/** An accepted invitation makes the member one of the staff; a refused one is gone. */
function answerInvitation(call: Call) {
  const invited = invitationOf(call.member) ?? refuse('没有待处理的邀请')
  // Only 1 accepts. Any other number counts as a refusal and removes the invitation.
  const accepts = call.number('status', '请选择是否加入') === 1
  // Checked for acceptance only, so someone who is already staff elsewhere can still turn an
  // invitation down. It must precede the assignment, which would make the member staff twice.
  if (accepts && staffOf(call.member)) refuse('您已是其他单位的成员')
  // The invitation and the staff row are one record: it is changed in place and keeps its id,
  // number and name.
  if (accepts) Object.assign(invited, { member_id: call.member.id, status: StaffStatus.active })
  else staff.remove(invited.id)
  return succeed(accepts ? '您已加入单位' : '您已拒绝加入')
}

function topUp(call: Call) {
  // The staff row is settled before the card is redeemed, so no card is spent for a member who has
  // nowhere to book the amount.
  const own = staffOf(call.member) ?? refuse('您还不是单位成员')
  const amount = redeemFundCard(own, call.text('card_pwd', '请输入卡密'))
  return succeed(`充值成功，${amount}元已到账`)
}

/** Activities of the caller's organisation, the latest first; others have none. */
const activities = (call: Call) => {
  // Undefined for a member without an organisation. No activity has that as its `tenant_id`, so
  // the list comes out empty and nothing is refused.
  const id = organisationOf(call.member)?.id
  // The start times are compared as text, which gives the order in time only while they are
  // written year first and padded with zeros: "2024-03-09" sorts before "2024-03-10", but
  // "2024-3-9" would not.
  return staffActivities
    .filter((one) => one.tenant_id === id && one.is_published && !one.delete_time)
    .sort((one, other) => other.begin_time.localeCompare(one.begin_time))
    .map((activity) => staffActivityRow(activity, call.member))
}

/**
 * Finds the activity that a request names, for the caller's own organisation only. `name` is the
 * field holding the id, since some calls use `id` for it and others `activity_id`.
 */
function activityIn(call: Call, name = 'id'): StaffActivity {
  const activity = staffActivities.get(call.number(name, '请选择活动'))
  // A missing activity gives undefined here and fails the same comparison, so an unknown id and
  // one of another organisation get the same answer.
  if (activity?.tenant_id !== ownOrganisation(call).id) return refuse('活动不存在')
  return activity.delete_time ? refuse('活动已删除') : activity
}

function join(call: Call) {
  // Asked before the activity is looked up, so someone who is not staff hears about that and not
  // about the activity.
  if (!staffOf(call.member)) refuse('您还不是单位成员')
  joinStaffActivity(activityIn(call), call.member)
}

function runsForActivity(call: Call) {
  const activity = activityIn(call, 'activity_id')
  // This is the id of the staff row, not of the member. It is compared with the activity's
  // organisation below, so staff of other organisations are reported as not existing.
  const participant = staff.get(call.number('staff_id', '请选择成员'))
  return participant?.tenant_id === activity.tenant_id
    ? staffRunDays(participant, activity)
    : refuse('成员不存在')
}

/**
 * An empty list gives 0; dividing would give 0 / 0, which is NaN.
 */
const average = (values: number[]) =>
  values.length ? values.reduce((sum, value) => sum + value, 0) / values.length : 0

/** The week of the staff together. */
function teamFigures(call: Call) {
  // Every staff row counted here must point to an existing member, or the figures below would
  // receive undefined.
  const team = colleaguesIn(ownOrganisation(call)).map(({ member_id }) => members.get(member_id)!)
  // Both figures are averages per head, not sums. `toFixed` returns text, hence the conversion
  // back: distances of 3, 4 and 4 average 3.666…, become "3.67" and are sent as the number 3.67.
  return {
    count: team.length,
    distance: Number(average(team.map(weekDistanceOf)).toFixed(2)),
    step: Math.round(average(team.map((member) => stepsSince(monday(), member)))),
  }
}

function openVotes(call: Call) {
  const { id } = ownOrganisation(call)
  // The kind of owner is compared as well as the id, because `object_id` alone does not say what
  // sort of record it refers to.
  const found = votes.filter(
    ({ relate_type, object_id, is_sale }) =>
      relate_type === VoteOwner.tenant && object_id === id && is_sale,
  )
  return call.page(found.map((vote) => voteRecord(vote, call.member)))
}

/** Meet-ups that colleagues have called for. */
function staffPlays(call: Call) {
  const colleagues = colleaguesIn(ownOrganisation(call)).map(({ member_id }) => member_id)
  // Selected by who called for the meet-up; the row is still built for the caller, who may be
  // another colleague.
  const found = trendyPlays.filter(
    ({ owner_id, is_withdrawn }) => colleagues.includes(owner_id) && !is_withdrawn,
  )
  return call.page(found.map((play) => trendyRecord(play, call.member)))
}

/** What colleagues have posted for everybody. */
function colleaguePosts(call: Call) {
  const colleagues = colleaguesIn(ownOrganisation(call)).map(({ member_id }) => member_id)
  // Starts from what the caller may see and then keeps the colleagues' posts, so being a colleague
  // does not reveal a hidden post.
  const found = visiblePosts(call.member).filter(({ member_id }) => colleagues.includes(member_id))
  return call.dataPage(found.map((post) => feedRow(post, call.member)))
}

/**
 * The organisation is looked up only as a condition. Its data is not used, and the banners are the
 * same for each one.
 */
const staffBanners = (call: Call) => ({
  swiper: ownOrganisation(call) && [
    { id: 1, type: 2, url: '/packageC/gov/activity-list', pic: photo('running', 1140) },
    { id: 2, type: 2, url: '/packageC/gov/fund-mall', pic: photo('gym', 1141) },
  ],
})

export default answers({
  main: {
    '/gov/staff/getActivate': invitation,
    '/gov/staff/doActivate': answerInvitation,
    '/gov/staff/info': ({ member }) => {
      // Someone who is not staff gets the empty result of the lookup and no refusal, so this call
      // can be used to ask whether the member belongs to an organisation.
      const own = staffOf(member)
      return own && staffRecord(own)
    },
    '/gov/activity/lists': (call) => call.listPage(activities(call)),
    '/gov/activity/joinList': (call) =>
      call.listPage(activities(call).filter(({ is_join }) => is_join)),
    '/gov/activity/detail': (call) => staffActivityRow(activityIn(call), call.member),
    '/gov/activity/rank': (call) => staffRanking(activityIn(call)),
    '/gov/activity/join': join,
    '/gov/activity/runList': runsForActivity,
    '/gov/record/year': (call) => call.rows(fundYearsOf(call.member), 100),
    '/gov/record/lists': (call) => call.listPage(fundRecordsOf(call.member)),
    '/gov/statistic/team': teamFigures,
    '/v1/gov/index/index': staffBanners,
    '/v1/dynamic/dynamic/enterpriseCircle': colleaguePosts,
  },
  new: {
    '/v1/gov/card/doRecharge': topUp,
    '/v1/gov/vote/page': openVotes,
    '/v1/gov/tide-play/page': staffPlays,
    '/v1/gov/shop': (call) =>
      call.page(
        fundPlaces(call.flag('is_shop'), {
          lat: call.number('latitude'),
          lng: call.number('longitude'),
        }),
      ),
  },
  gov: {
    '/api/v1/permission/auth/loginByMemberToken': (call) =>
      grantManagerToken(memberOfToken(call.text('token')) ?? refuse('登录已过期，请重新登录')),
  },
})
