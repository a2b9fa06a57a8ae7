/*
 * Answers everything about activities: finding them, signing up, signing in at the desk and
 * publishing. An activity is joined through one of its projects, each with its own price. Signing
 * up runs through the orders: `offer` checks the form and packs the sign-up into the order, and
 * `paid` stores it once the order is paid. Later the member reads the desk's code, which sets
 * `signed_time` on that sign-up. Publishing creates an activity together with its projects, or
 * changes an existing one.
 */
import { ORDER_TYPE } from '../../src/common/enums.ts'
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import {
  activities,
  type Activity,
  activityDetail,
  activityOf,
  type ActivityProject,
  activityProjectOf,
  activityProjects,
  activityProjectsOf,
  activityRow,
  type ActivitySignUp,
  activitySignUps,
  ActivityState,
  checkSignUp,
  ownsActivity,
  signUpIn,
  signUpsOf,
  stateOf,
} from '../records/activities.ts'
import { clubOf, managedClub, managerOf } from '../records/clubs.ts'
import { type Member, members } from '../records/members/members.ts'
import { dropUnpaid, sell, submitOrder } from '../records/orders/orders.ts'
import { moment } from '../records/seeded.ts'

/**
 * Eleven digits without spaces: a 1, then 3 to 9, then nine more. A number that begins with 12 is
 * refused.
 */
const MOBILE = /^1[3-9]\d{9}$/

const named = (call: Call) => activityOf(call.number('id', '请选择活动'))

/** Those that can still be joined come first, the next one on top. */
function findActivities(call: Call): Activity[] {
  const keyword = call.text('keyword')
  const sport = call.number('sport_id')
  const club = call.number('cid') || call.number('club_id')
  // Absent filters let everything through: an empty keyword is part of any title, and 0 stands for
  // no chosen sport or club.
  const found = activities.filter(
    (one) =>
      one.title.includes(keyword) &&
      (!sport || one.sport_id === sport) &&
      (!club || one.club_id === club),
  )
  // A number, so that it can be subtracted: ended minus not ended is 1, which puts the ended one
  // behind, whatever its date.
  const isOver = (one: Activity) => Number(stateOf(one) === ActivityState.ended)
  return found.sort(
    (one, other) =>
      isOver(one) - isOver(other) || one.activity_time.localeCompare(other.activity_time),
  )
}

const rows = (call: Call, found: Activity[]) =>
  call.listPage(found.map((one) => activityRow(one, call.visitor)))

/** Only those who manage the activity see phone numbers. */
function signUpRows(call: Call) {
  const activity = named(call)
  const isOwner = ownsActivity(activity, call.visitor)
  const keyword = call.text('keyword')
  const found = signUpsOf(activity).filter((one) => one.username.includes(keyword))
  // `Call` cuts the default size of 1000 down to 500. With 501 sign-ups and no size asked, the
  // first page has 500 rows and says that more follow.
  return call.listPage(
    found.map(({ phone, ...one }) => ({
      ...one,
      avatar: members.get(one.member_id)!.avatar,
      phone: isOwner ? phone : '',
      project_name: activityProjectOf(one.project_id).name,
    })),
    1000,
  )
}

sell(ORDER_TYPE.ACTIVITY, {
  offer(call, member) {
    const project = activityProjectOf(call.number('progrom_id', '请选择活动项目'))
    // The member's earlier unpaid order for this project goes first, so `checkSignUp` judges
    // without it. Orders for the activity's other projects stay until every field has passed, so a
    // mistyped phone number does not cost the member those.
    dropUnpaid(ORDER_TYPE.ACTIVITY, project.id, member)
    const activity = checkSignUp(project, member)
    const phone = call.text('phone', '请填写手机号')
    if (!MOBILE.test(phone)) refuse('请填写正确的手机')
    const { title, image } = activity
    const signUp = {
      activity_id: activity.id,
      project_id: project.id,
      member_id: member.id,
      username: call.text('username', '请填写用户名'),
      phone,
      sex: call.text('sex', '请选择性别'),
    }
    // Nobody stands in an activity twice: the other projects' orders go, too, now that this one counts.
    for (const { id } of activityProjectsOf(activity)) dropUnpaid(ORDER_TYPE.ACTIVITY, id, member)
    // `signUp` travels inside the order, as `paid` has no call from which it could read the form.
    return {
      title,
      image,
      price: project.expenses,
      goodsInfo: { id: project.id, name: project.name, image, num: 1, signUp },
    }
  },
  paid(order) {
    // The cast relies on `offer` above having put `signUp` there. An empty `signed_time` means
    // that the member has yet to sign in.
    const signUp = order.goodsInfo.signUp as Omit<ActivitySignUp, 'id' | 'order_id'>
    activitySignUps.add({ ...signUp, order_id: order.id, signed_time: '', create_time: moment() })
  },
})

/** The code at an activity's desk is read by its members, who sign in with it. */
const DESK_CODE = /^activity-(\d+)$/

function signIn(call: Call) {
  // The number is the id of a project, not of an activity: "activity-12" belongs to project 12.
  // Text of another form leaves `id` undefined, which becomes NaN for `activityProjectOf`.
  const [, id] = DESK_CODE.exec(call.text('code', '缺少签到码')) ?? []
  const project = activityProjectOf(Number(id))
  const signUp = signUpIn(activityOf(project.activity_id), call.member)
  // Covers two cases: no sign-up at all, and one for another project of the same activity, whose
  // desk has a different code.
  if (signUp?.project_id !== project.id) return refuse('您没有报名该活动，无法签到')
  if (signUp.signed_time) refuse('您已签到，请勿重复签到')
  signUp.signed_time = moment()
  return { signed_time: signUp.signed_time }
}

/** What a club's manager typed about an activity. */
function typedActivity(call: Call) {
  const activity_time = call.text('activity_time', '请选择活动开始时间')
  const end_time = call.text('end_time', '请选择活动结束时间')
  const registration_time = call.text('registration_time', '请选择报名截止时间')
  // Times are compared as text, which holds while they share one format with the year first and
  // padded parts: "2030-05-01 09:00" comes before "2030-05-01 10:00". An end equal to the start is
  // refused, while registration may close at the very start.
  if (end_time <= activity_time) refuse('活动结束时间应晚于开始时间')
  if (registration_time > activity_time) refuse('报名截止时间应早于活动开始时间')
  const address = call.text('address', '请选择详细地址')
  return {
    title: call.text('title', '请填写活动名称'),
    image: call.text('poster', '请填上传活动图片'),
    description: call.text('description', '请填写活动简介'),
    content: call.text('content', '请填写活动详情'),
    registration_time,
    activity_time,
    end_time,
    cancel_time: call.text('cancel_time', '请选择退款时间'),
    venue: call.text('location') || address,
    address,
    latitude: call.number('latitude'),
    longitude: call.number('longitude'),
    sport_id: call.number('sport_id'),
    sport_name: call.text('sport_name', '请选择运动类型'),
    activity_type: call.text('activity_type', '请选择活动类型'),
    is_signup: call.flag('is_signup') ? 1 : 0,
  }
}

function publish(call: Call) {
  const { member } = call
  const id = call.number('id')
  // An absent id reads as 0 and means a new activity.
  return id ? editActivity(call, activityOf(id), member) : addActivity(call, member)
}

function editActivity(call: Call, activity: Activity, member: Member) {
  if (!ownsActivity(activity, member)) refuse('您没有权限修改该活动')
  // `typedActivity` reads and checks the whole form before `Object.assign` writes anything, so a
  // refusal leaves the activity as it was. Club, owner and projects are not part of it and stay
  // unchanged.
  Object.assign(activity, typedActivity(call))
  return activity.id
}

function addActivity(call: Call, member: Member) {
  const club = clubOf(call.number('club_id') || managedClub(member))
  // Called for its check alone, since the club may be one that the app named and not the member's
  // own.
  managerOf(club, member)
  // Read before the activity is added, so that malformed JSON is refused while nothing is stored.
  const projects = call.list<Partial<ActivityProject>>('project')
  const activity = activities.add({
    ...typedActivity(call),
    club_id: club.id,
    owner_id: member.id,
  })
  const people_number = call.number('people_number')
  // Without a project nobody could sign up, so an empty list gives a single free one. Prices that
  // are negative or no number become 0: "19.9" gives 19.9, but -5 and "abc" give 0. Each project
  // gets the same `people_number`.
  for (const { name, expenses } of projects.length ? projects : [{ name: '参加活动' }]) {
    activityProjects.add({
      activity_id: activity.id,
      name: String(name ?? '参加活动'),
      expenses: Math.max(0, Number(expenses) || 0),
      people_number,
    })
  }
  return activity.id
}

export default answers({
  main: {
    '/home/Activity/lists': (call) => rows(call, findActivities(call)),
    '/club/activity/lists': (call) => {
      // Refuses a missing club id; without this, `findActivities` would take it for no filter and
      // list the activities of all clubs.
      clubOf(call.number('cid', '请选择俱乐部ID'))
      return rows(call, findActivities(call))
    },
    '/activity/recomment/list': (call) => {
      // The shown activity is left out by identity, so `activityOf` and `findActivities` must give
      // the same objects.
      const activity = named(call)
      return findActivities(call)
        .filter((other) => other !== activity)
        .slice(0, 4)
        .map((other) => activityRow(other, call.visitor))
    },
    '/home/Activity/detail': (call) => activityDetail(named(call), call.visitor),
    '/home/Activity/projectList': (call) => activityProjectsOf(named(call)),
    '/home/activity/projectDetail': (call) => {
      const project = activityProjectOf(call.number('id', '请选择活动项目'))
      const isOwner = ownsActivity(activityOf(project.activity_id), call.visitor)
      // The desk's code goes to those who manage the activity; for others the spread of `false`
      // adds nothing.
      return { ...project, ...(isOwner && { code: `activity-${project.id}` }) }
    },
    '/home/Activity/joinList': signUpRows,
    '/club/activity/addActivity': publish,

    '/user/Order_Activity/lists': (call) => {
      const { member } = call
      const state = call.number('state')
      // Filtered before paging, so that the total counts the member's own activities. A `state` of
      // 0 or none keeps them all.
      const own = findActivities(call).filter((one) => signUpIn(one, member))
      return rows(
        call,
        own.filter((one) => !state || stateOf(one) === state),
      )
    },
    '/activity/mine/detail': (call) => {
      const activity = named(call)
      const signUp = signUpIn(activity, call.member) ?? refuse('您没有报名该活动')
      return { ...activityDetail(activity, call.member), signup: signUp }
    },
    '/user/Order_Activity/submit': (call) => submitOrder(call, ORDER_TYPE.ACTIVITY.value).id,
    '/user/Order_Activity/qrcodeDetail': (call) => ({
      qrcode_image: call.text('code', '缺少签到码'),
    }),
    '/user/Order_Activity/doSign': signIn,
  },
})
