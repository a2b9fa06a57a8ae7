import { filled, optional, paging, required } from './fields'
import type { ApiGroup } from './types'

export const Venue = {
  DeleteVenueInstructor: {
    url: '/home/venue_instructor/delRecord',
    data: { id: filled('请选择要删除的记录'), i_id: filled('请选择要删除的记录') },
  },
  PrivateClass: {
    url: '/home/venue_course/personal',
    params: { venue_id: filled('请选择场馆'), ...paging(), is_recommend: {} },
    needLogin: true,
  },
  PrivateClassDetail: {
    url: '/home/venue_course/personaldetail',
    params: { course_id: filled('请选择课程') },
  },
  GroupClass: {
    url: '/home/venue_course/schedule',
    params: { venue_id: filled('请选择场馆'), date: {}, is_recommend: {} },
    needLogin: true,
  },
  GroupClassAppointment: {
    url: '/user/order_venue_team/reservate',
    data: {
      course_id: filled('请选择课程'),
      card_id: filled('请选择预约的卡'),
      times: { default: 1 },
    },
  },
  GroupClassSubmit: {
    url: '/user/order_venue_team/submit',
    data: {
      course_id: filled('请选择课程'),
      card_id: {},
      times: { default: 1 },
      payment_type: { require: true },
      member_coupon_id: {},
    },
  },
  GroupClassPay: {
    url: '/user/order_venue_team/pay',
    data: { order_id: { require: true }, card_id: {}, payment_type: { require: true } },
  },
  GroupClassPayStatus: { url: '/user/order_venue_team/checkPaid', data: required('id') },
  CourseClass: {
    url: '/home/venue_course/group',
    params: {
      venue_id: filled('请选择场馆'),
      size: { default: 100 },
      club_id: { default: 0 },
      is_recommend: {},
    },
    needLogin: true,
  },
  CourseClassDetail: {
    url: '/home/venue_course/groupdetail',
    params: { course_id: filled('请选择场馆') },
  },
  CourseClassAppointment: {
    url: '/user/order_venue_grade/submit',
    data: {
      course_id: filled('请选择课程'),
      club_id: { default: 0 },
      member_coupon_id: {},
      card_id: {},
      payment_type: { require: true },
    },
  },
  CourseDetail: {
    url: '/home/venue_course/groupdetail',
    params: { course_id: filled('请选择场馆') },
  },
  AnnounceList: {
    url: '/home/venue/announceList',
    params: { venue_id: filled('请选择场馆'), ...paging() },
    needLogin: true,
  },
  AnnounceDetail: { url: '/home/venue/announceDetail', params: { id: filled('请选择公告') } },
  MembersSaidList: {
    url: '/business/speak/lists',
    params: { venue_id: filled('请选择场馆'), ...paging() },
  },
  MembersSaidAdd: {
    url: '/business/speak/add',
    data: {
      venue_id: filled('请选择场馆'),
      content: filled('请填写内容'),
      speak_id: {},
      images: {},
    },
  },
  MembersSaidLike: {
    url: '/business/speak/like',
    data: { venue_id: filled('请选择场馆'), speak_id: {} },
  },
  MembersSaidDelete: {
    url: '/business/speak/delete',
    data: { venue_id: filled('请选择场馆'), speak_id: filled('请选择留言内容') },
  },
  MemberList: {
    url: '/business/speak/memberList',
    params: { ...paging(20), venue_id: filled('请选择场馆'), keyword: {} },
    needLogin: true,
  },
  Cards: {
    url: '/home/venue_course/getcards',
    params: { course_id: filled('请选择场馆'), type: { default: 1 } },
  },
  InstructorList: {
    url: '/home/venue/getInstructor',
    params: { venue_id: filled('请选择场馆'), ...paging() },
    needLogin: true,
  },
  CardList: {
    url: '/home/venue/getCardList',
    params: { id: filled('请选择场馆'), type: { default: 0 }, ...paging(100), is_recommend: {} },
  },
  CardByPersonalCourse: {
    url: '/home/venue_course/getPersonalByCard',
    params: { venue_id: filled('请选择场馆'), card_id: filled('请选择会员卡') },
  },
  CardByGroupCourse: {
    url: '/home/venue_course/getTeamByCard',
    params: { venue_id: filled('请选择场馆'), card_id: filled('请选择会员卡') },
  },
  getGradeByCard: {
    url: '/home/venue_course/getGradeByCard',
    params: { venue_id: filled('请选择场馆'), card_id: filled('请选择会员卡') },
  },
  RecentlyOrder: { url: '/home/venue/getOrder', params: { venue_id: filled('请选择场馆') } },
  OrderDetail: { url: '/user/Order_Venue/detail', params: { id: filled('请选择一个订单') } },
  Style: {
    url: '/home/venue/style',
    params: { venue_id: filled('请选择场馆'), page: { require: true, default: 1 } },
    needLogin: true,
  },
  VenueCourse: { url: '/home/venue_course/index', params: { venue_id: filled('请选择场馆') } },
  Detail: { url: '/home/Venue/detail', params: { id: filled('请选择场馆') } },
  GetSiteDate: { url: '/home/Venue/getSiteData', params: { id: filled('请选择场馆'), date: {} } },
  SubmitVenueOrder: {
    url: '/user/Order_Venue/submit',
    data: {
      id: filled('请选择场馆'),
      ...optional('date', 'site_id', 'time_id', 'card_id', 'member_coupon_id'),
    },
  },
  UserVenueOrderPay: {
    url: '/user/Order_Venue/pay',
    data: { id: filled('请选择场馆'), card_id: {}, payment: {} },
  },
  DeviceTotal: { url: '/user/public/getDeviceData', autoAlert: false },
} satisfies ApiGroup
