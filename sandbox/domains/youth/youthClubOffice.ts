import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { readSeconds } from '../../../src/values/dates.ts'
import type {
  TeenClubConsoleRecord,
  TeenCourseOrderRecord,
} from '../../../src/service/teenagers/records.ts'
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { members } from '../../records/members/members.ts'
import { isPaid, type Order, ordersFor } from '../../records/orders/orders.ts'
import { moment } from '../../records/seeded.ts'
import { checkSmsCode } from '../../records/members/smsCodes.ts'
import {
  cancelWithdrawal,
  payeeOf,
  withdraw,
  withdrawalRow,
  withdrawals,
} from '../../records/youth/cash.ts'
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
import { stateName } from '../../records/youth/studentOrders.ts'
import { students } from '../../records/youth/students.ts'

const courseOrders = (club: YouthClub) =>
  coursesOf(club).flatMap(({ id }) => ordersFor(ORDER_TYPE.T_COURSE, id))

const revenueOf = (club: YouthClub) =>
  membersOf(club).length * club.dues +
  courseOrders(club)
    .filter(isPaid)
    .reduce((total, { price }) => total + price, 0)

function consoleOf(call: Call): TeenClubConsoleRecord {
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

/** Asks for a club on the platform, which admits it after a review. */
function settleIn(call: Call): number {
  const imgs = call.list<string>('imgs', '请选择俱乐部图片')
  const name = call.text('club_name', '请输入俱乐部名称')
  if (youthClubs.find((club) => club.name === name)) refuse('该俱乐部名称已被使用')
  const club = youthClubs.add({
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
    dues: call.number('dues', '请填写费用'),
    is_attest: 0,
    creator_id: call.member.id,
    is_open: false,
    create_time: moment(),
  })
  return club.id
}

function editClub(call: Call) {
  Object.assign(ownClub(call), {
    imgs: call.list('imgs'),
    name: call.text('name', '请填写俱乐部名称'),
    avatar: call.text('avatar', '请上传俱乐部头像'),
    address: call.text('address', '请选择位置'),
    latitude: call.number('latitude'),
    longitude: call.number('longitude'),
    dues: Math.max(0, call.number('price')),
    introduction: call.text('introduction', '请输入简介').slice(0, 1000),
  })
}

function applications(call: Call) {
  const club = ownClub(call)
  const rows = memberships
    .filter(({ club_id, status }) => club_id === club.id && status === call.number('status'))
    .map((own) => ({
      ...memberRow(own),
      club_id: club.id,
      status: own.status,
      pay_status: own.is_pay,
      reamark: own.reason,
    }))
  return call.listPage(rows.filter((row) => row.child_name.includes(call.text('keyword'))))
}

function decide(call: Call) {
  const club = ownClub(call)
  const application = memberships.get(call.number('member_id', '请选会员'))
  if (application?.club_id !== club.id) return refuse('没有找到该申请')
  if (application.status !== MembershipStatus.pending) refuse('该申请已处理')
  const isAccepted = call.number('status') === MembershipStatus.member
  if (isAccepted && !application.is_pay) refuse('此用户还没有支付会费')
  application.status = isAccepted ? MembershipStatus.member : MembershipStatus.refused
}

function managedCourse(call: Call, id: string, club: string): ClubCourse {
  const course = courseOf(call.number(id, '请选择课程'))
  return course.club_id === ownClub(call, club).id ? course : refuse('该课程不属于您的俱乐部')
}

/** A course that may still be changed. */
function openCourse(call: Call): ClubCourse {
  const course = managedCourse(call, 'id', 'cid')
  return course.status === CourseStatus.review ? course : refuse('课程已发布，不能修改')
}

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
  if (!(form.join_end_time > form.join_start_time)) refuse('报名结束时间应晚于开始时间')
  if (!(form.end_time > form.start_time)) refuse('课程结束时间应晚于开始时间')
  return form
}

function courseOrderRow(order: Order): TeenCourseOrderRecord {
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

function requestCash(call: Call): number {
  const { member } = call
  const club = ownClub(call)
  checkSmsCode(member.mobile, call.text('captcha', '请填写手机验证码'))
  return withdraw(call, club, member)
}

function cashList(call: Call) {
  const club = ownClub(call)
  const [from, to] = ['start_time', 'end_time'].map((name) => readSeconds(call.text(name)))
  const found = withdrawals.filter(
    ({ club_id, create_time }) =>
      club_id === club.id && !(create_time < from!) && !(create_time > to!),
  )
  return call.listPage(found.reverse().map(withdrawalRow))
}

function managedWithdrawal(call: Call) {
  const request = withdrawals.get(call.number('id', '请选择提现记录'))
  const isManaged = managedClubs(call.member).some(({ id }) => id === request?.club_id)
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
      const { id: club_id } = ownClub(call, 'cid')
      return clubCourses.add({ ...courseForm(call), club_id, status: CourseStatus.review }).id
    },
    '/tclub/course/editCourse': (call) => Object.assign(openCourse(call), courseForm(call)).id,
    '/tclub/course/delCourse': (call) => clubCourses.remove(openCourse(call).id),
    '/tclub/order_course/lists': (call) => {
      const sold = courseOrders(ownClub(call)).toSorted((one, other) => other.time - one.time)
      return call.listPage(sold.map(courseOrderRow))
    },

    '/tclub/cash/getMyWithdrawData': (call) => payeeOf(ownClub(call)),
    '/tclub/cash/addCash': requestCash,
    '/tclub/cash/lists': cashList,
    '/tclub/cash/detail': (call) => withdrawalRow(managedWithdrawal(call)),
    '/tclub/cash/cancel': (call) => cancelWithdrawal(managedWithdrawal(call), call.member),
  },
})
