/*
 * Serves the desk of a club's manager: founding and editing a club, deciding on applications,
 * running courses, publishing posts and withdrawing money. Nearly every handler starts from
 * ownClub, which ties the request to a club of the acting member, and then works on the shared
 * records. Clubs and courses enter these records as waiting for review, and a course can be
 * changed only while it waits. Input is read and checked before a record is touched, so a refused
 * request leaves nothing half written.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { IdCardCheck } from '../../../src/common/IdCardCheck.ts'
import { $isMobilePhone } from '../../../src/values/checks.ts'
import { readSeconds } from '../../../src/values/dates.ts'
import type {
  TeenClubConsoleRecord,
  TeenCourseOrderRecord,
} from '../../../src/service/teenagers/records.ts'
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { ReviewStatus } from '../../records/applications.ts'
import { type Member, members } from '../../records/members/members.ts'
import { isPaid, type Order, ordersFor } from '../../records/orders/orders.ts'
import { moment } from '../../records/seeded.ts'
import {
  askWithdrawal,
  cancelWithdrawal,
  payeeOf,
  withdrawalRecord,
  withdrawals,
  withdrawalsFrom,
} from '../../records/members/withdrawals.ts'
import { clubPosts, postFigures } from '../../records/youth/clubPosts.ts'
import {
  clubRecord,
  managedClubs,
  memberRow,
  memberships,
  MembershipStatus,
  membersOf,
  ownClub,
  type YouthClub,
  youthClubs,
} from '../../records/youth/clubs.ts'
import {
  type ClubCourse,
  clubCourses,
  courseOf,
  courseRecord,
  coursesOf,
  CourseStatus,
} from '../../records/youth/courses.ts'
import { endDues } from '../../records/youth/sellers.ts'
import { stateName } from '../../records/youth/studentOrders.ts'
import { students } from '../../records/youth/students.ts'

/** Alipay and WeChat Pay. */
const CASH_MODES = [1, 2]

/**
 * Orders hang on courses and not on clubs, so a club's orders are gathered course by course.
 */
const courseOrders = (club: YouthClub) =>
  coursesOf(club).flatMap(({ id }) => ordersFor(ORDER_TYPE.T_COURSE, id))

/**
 * Adds the dues of all members, at the club's present rate, to the prices of paid course orders.
 * With 10 members at 60 and paid orders of 200 and 300 the result is 1100; unpaid orders add
 * nothing.
 */
const revenueOf = (club: YouthClub) =>
  membersOf(club).length * club.dues +
  courseOrders(club)
    .filter(isPaid)
    .reduce((total, { price }) => total + price, 0)

function consoleOf(call: Call): TeenClubConsoleRecord {
  // The console sends the club's number as id, so the name of the field is passed on.
  const club = ownClub(call, 'id')
  const { id, avatar, name, address, introduction, type } = club
  return {
    club_id: id,
    club_avatar: avatar,
    club_nickname: name,
    address,
    club_introduction: introduction,
    total_revenue: revenueOf(club),
    type,
  }
}

/** Asks for a club on the platform, which admits it after a review. A refused club frees its name. */
function settleIn(call: Call): number {
  const { member } = call
  const imgs = call.list<string>('imgs', '请选择俱乐部图片')
  const name = call.text('club_name', '请输入俱乐部名称')
  // Checked ahead of the other fields, so an applicant whose name is taken hears of it before
  // anything else is asked for.
  checkName(name, member)
  const club = {
    name,
    imgs,
    avatar: call.text('avatar', '请上传俱乐部头像'),
    introduction: call.text('explain', '请填写俱乐部简介').slice(0, 1000),
    type: call.number('club_type', '请选择俱乐部类型'),
    programme_id: call.number('project', '请选择认证项目'),
    district_code: call.text('district_code', '请选择地区'),
    address: call.text('location', '请选择详细地址'),
    latitude: call.number('latitude'),
    longitude: call.number('longitude'),
    dues: duesIn(call, 'dues', '请填写费用'),
    is_attest: 0,
    creator_id: member.id,
    status: ReviewStatus.pending,
    create_time: moment(),
  }
  // Must run before the club is added: a refusal here would otherwise leave an application on
  // record and its name taken.
  checkAdministrator(call)
  return youthClubs.add(club).id
}

/** Only the platform's reviewer sees these; they become no part of the club. */
function checkAdministrator(call: Call) {
  // These reads are made for their messages, each refusing the request when its field is missing;
  // the values are dropped.
  call.text('admin_name', '请填写管理员姓名')
  const number = call.text('admin_ID', '请填写管理员身份证号')
  if (!new IdCardCheck().Check(number)) refuse('请填写正确的管理员身份证号')
  const phone = call.text('admin_phone', '请填写管理员手机号')
  if (!$isMobilePhone(phone)) refuse('管理员手机号格式不正确')
  call.text('agency_prove', '请上传机构证明')
  call.text('idcard_front', '请上传身份证正面')
  call.text('idcard_reverse', '请上传身份证后面')
}

/**
 * An existing club passes itself as own, so that saving it under an unchanged name is no clash.
 * Rejected clubs are passed over, which is what frees their names.
 */
function checkName(name: string, { id }: Member, own?: YouthClub) {
  const namesake = youthClubs.find(
    (club) => club !== own && club.name === name && club.status !== ReviewStatus.rejected,
  )
  if (!namesake) return
  // The applicant's own waiting club gets a message asking for patience; any other namesake,
  // including one of theirs already admitted, means the name is in use.
  const isWaiting = namesake.creator_id === id && namesake.status === ReviewStatus.pending
  refuse(isWaiting ? '您已提交该俱乐部的申请，请等待审核' : '该俱乐部名称已被使用')
}

/**
 * The message is optional because founding a club demands the dues while editing does not. Zero is
 * allowed, and a value that is not a number fails the comparison and is refused with the negative
 * ones.
 */
function duesIn(call: Call, name: string, missing?: string): number {
  const dues = call.number(name, missing)
  return dues >= 0 ? dues : refuse('会费不能为负数')
}

function editClub(call: Call) {
  const club = ownClub(call)
  const name = call.text('name', '请填写俱乐部名称')
  checkName(name, call.member, club)
  // The new values are all read before Object.assign begins, so a missing field leaves the club as
  // it was. The type, the programme and the review status are not in the form and keep their
  // values.
  Object.assign(club, {
    imgs: call.list('imgs'),
    name,
    avatar: call.text('avatar', '请上传俱乐部头像'),
    address: call.text('address', '请选择位置'),
    latitude: call.number('latitude'),
    longitude: call.number('longitude'),
    dues: duesIn(call, 'price'),
    introduction: call.text('introduction', '请输入简介').slice(0, 1000),
  })
}

function applications(call: Call) {
  const club = ownClub(call)
  // Shows one status at a time: 0 is the queue of waiting applications from which a manager
  // decides.
  const rows = memberships
    .filter(({ club_id, status }) => club_id === club.id && status === call.number('status'))
    .map((own) => ({
      ...memberRow(own),
      club_id: club.id,
      status: own.status,
      pay_status: own.is_pay,
      reamark: own.reason,
    }))
  // The name is known only after memberRow has built the row, so the keyword is applied last. It
  // may match any part of the name.
  return call.listPage(rows.filter((row) => row.child_name.includes(call.text('keyword'))))
}

function decide(call: Call) {
  const club = ownClub(call)
  const application = memberships.get(call.number('member_id', '请选会员'))
  // An unknown application and one of another club get the same answer, so a manager learns
  // nothing about other clubs.
  if (application?.club_id !== club.id) return refuse('没有找到该申请')
  // A decision is made once; repeating it could end the dues of somebody already admitted.
  if (application.status !== MembershipStatus.pending) refuse('该申请已处理')
  // Any status other than that of a member counts as a refusal.
  const isAccepted = call.number('status') === MembershipStatus.member
  // Unpaid dues block an approval but not a refusal.
  if (isAccepted && !application.is_pay) refuse('此用户还没有支付会费')
  application.status = isAccepted ? MembershipStatus.member : MembershipStatus.refused
  // Ends the dues after the status is set; an applicant who had paid sees that order cancelled.
  if (!isAccepted) endDues(application)
}

/**
 * The second and third arguments are names of fields, as the pages send the same two numbers under
 * different names, such as id with cid or course_id with club_id.
 */
function managedCourse(call: Call, id: string, club: string): ClubCourse {
  const course = courseOf(call.number(id, '请选择课程'))
  return course.club_id === ownClub(call, club).id ? course : refuse('该课程不属于您的俱乐部')
}

/** A course that may still be changed. */
function openCourse(call: Call): ClubCourse {
  const course = managedCourse(call, 'id', 'cid')
  // Editing and deleting both come through here, so a course that has left review can be neither
  // changed nor removed.
  return course.status === CourseStatus.review ? course : refuse('课程已发布，不能修改')
}

/**
 * Reads the form shared by adding and editing. It leaves out the id, the club and the status,
 * which the callers supply or keep, so a request cannot set them.
 */
function courseForm(call: Call): Omit<ClubCourse, 'id' | 'club_id' | 'status'> {
  const time = (name: string, missing: string) => readSeconds(call.text(name, missing))
  const form = {
    name: call.text('name', '请填写课程名称').slice(0, 50),
    imgs: call.list<string>('image', '请上传课程图片介绍'),
    price: call.number('price', '请填写课程现价'),
    orign_price: call.number('originalPrice', '请填写课程原价'),
    class_hour: call.number('classHour', '请填写课程节数'),
    buy_max: call.number('peopleNum'),
    join_start_time: time('signupStarttime', '请选择报名开始时间'),
    join_end_time: time('signupEndtime', '请选择报名结束时间'),
    start_time: time('coachStarttime', '请选择课程开始时间'),
    end_time: time('coachEndtime', '请选择课程结束时间'),
    times: {
      start: call.text('starttime', '请选择上课时间'),
      end: call.text('endtime', '请选择下课时间'),
      loop: call.list('loop', '请选择循环规则').map(Number),
    },
    instructor_name: call.text('instructor_name', '请填写教练姓名'),
    description: call.text('des', '请填写课程描述'),
    address: call.text('address', '请选择地址'),
    longitude: call.number('longitude'),
    latitude: call.number('latitude'),
    province_code: call.text('province_code', '请选择地区'),
    city_code: call.text('city_code'),
    district_code: call.text('district_code'),
  }
  if (form.price < 0 || form.orign_price < 0) refuse('价格不能为负数')
  // Written as a negated comparison so that a time that is not a number is refused too; the plain
  // opposite would let it pass. Equal times are refused as well.
  if (!(form.join_end_time > form.join_start_time)) refuse('报名结束时间应晚于开始时间')
  if (!(form.end_time > form.start_time)) refuse('课程结束时间应晚于开始时间')
  // Every save counts as a new filing: the time is renewed and an earlier reason for failure is
  // cleared.
  return { ...form, filed_at: moment(), fail_reason: '' }
}

function courseOrderRow(order: Order): TeenCourseOrderRecord {
  // Relies on every order belonging to a known member; a student who cannot be found merely leaves
  // the name blank.
  const buyer = members.get(order.member_id)!
  return {
    course_id: Number(order.goodsInfo.id),
    course_name: order.title,
    status_name: stateName(order),
    order_sn: order.no,
    user_nickname: buyer.user_nickname,
    child_name: students.get(Number(order.goodsInfo.children_id))?.full_name ?? '',
    phone: buyer.mobile,
    price: order.price,
    pay_time: order.payTime ? readSeconds(order.payTime) : 0,
    avatar: buyer.avatar,
  }
}

function publishPost(call: Call): number {
  const club = ownClub(call)
  // A post starts without a title, tags, views or likes, since the form has no fields for them.
  const post = clubPosts.add({
    club_id: club.id,
    title: '',
    content: call.text('content', '动态内容不能为空'),
    images: call.list('photo_urls'),
    video_path: call.text('video_path'),
    tags: [],
    address: call.text('address'),
    latitude: call.number('latitude'),
    longitude: call.number('longitude'),
    hit_count: 0,
    liked_by: [],
    collected_by: [],
    create_time: moment(),
  })
  return post.id
}

/**
 * The key under which a club's withdrawals are filed, such as "club 3" for club 3. Filing, listing
 * and looking up must all build it here, or a request would not be found again.
 */
const walletOf = ({ id }: YouthClub) => `club ${id}` as const

/** The money of a club lies with its manager, whose own withdrawals come from the same balance. */
function requestCash(call: Call): number {
  const { id, balance } = call.member
  const club = ownClub(call)
  if (!CASH_MODES.includes(call.number('mode'))) refuse('请选择提现方式')
  // Read only to insist on a QR code, whichever way of payment is chosen.
  call.text('qrcode', '请上传提现二维码')
  // The request is filed under the club's wallet, while the balance and the last argument are
  // those of the member.
  return askWithdrawal(call, walletOf(club), balance, `member ${id}`).id
}

function cashList(call: Call) {
  const [from, to] = ['start_time', 'end_time'].map((name) => readSeconds(call.text(name)))
  // The negated comparisons keep every row when a bound is not a number, as such a comparison is
  // false. Both bounds are inclusive.
  const found = withdrawalsFrom(walletOf(ownClub(call))).filter(
    ({ create_time }) => !(create_time < from!) && !(create_time > to!),
  )
  return call.listPage(found.map(withdrawalRecord))
}

function managedWithdrawal(call: Call) {
  const request = withdrawals.get(call.number('id', '请选择提现记录'))
  // A request stores its wallet and not a club, so the wallets of the member's clubs are compared
  // with it. An unknown request matches none and gets the same answer as one of another club.
  const isManaged = managedClubs(call.member).some((club) => walletOf(club) === request?.wallet)
  return request && isManaged ? request : refuse('没有找到该提现记录')
}

export default answers({
  main: {
    '/teens_user/club/manageLists': (call) => ({
      list: managedClubs(call.member).map((club) => clubRecord(club, postFigures(club))),
    }),
    '/tclub/index/detail': consoleOf,
    '/tclub/index/settleIn': settleIn,
    '/tclub/index/edit': editClub,
    '/tclub/member/lists': applications,
    '/tclub/member/approve': decide,
    '/tclub/dynamic/release': publishPost,

    '/tclub/course/lists': (call) =>
      call.listPage(coursesOf(ownClub(call)).map((course) => courseRecord(course))),
    '/tclub/course/detail': (call) => courseRecord(managedCourse(call, 'course_id', 'club_id')),
    '/tclub/course/addCourse': (call) => {
      // The right to the club is settled before the form is read, so a stranger is refused
      // whatever the form holds.
      const { id: club_id } = ownClub(call, 'cid')
      return clubCourses.add({ ...courseForm(call), club_id, status: CourseStatus.review }).id
    },
    '/tclub/course/editCourse': (call) => Object.assign(openCourse(call), courseForm(call)).id,
    '/tclub/course/delCourse': (call) => clubCourses.remove(openCourse(call).id),
    '/tclub/order_course/lists': (call) => {
      // Newest first: of orders at times 100 and 300, the one at 300 leads. Sorting has to come
      // before paging, or each page would be ordered only within itself.
      const sold = courseOrders(ownClub(call)).toSorted((one, other) => other.time - one.time)
      return call.listPage(sold.map(courseOrderRow))
    },

    '/tclub/cash/getMyWithdrawData': (call) => payeeOf(walletOf(ownClub(call))),
    '/tclub/cash/addCash': requestCash,
    '/tclub/cash/lists': cashList,
    '/tclub/cash/detail': (call) => withdrawalRecord(managedWithdrawal(call)),
    '/tclub/cash/cancel': (call) => cancelWithdrawal(managedWithdrawal(call)),
  },
})
