import { labelled, required } from './fields'
import type { ApiGroup } from './types'

const orderPayment = { order_id: labelled('订单ID'), payment_type: labelled('支付类型') }

const payment = { id: labelled('订单ID'), payment: labelled('支付类型') }

const order = { id: labelled('订单ID') }

export const Payment = {
  OrderInfo: { url: '/payment/orderInfo', params: { order_id: labelled('订单ID') } },
  PayInfoByCompetition: { url: '/user/Order_Match/pay', data: orderPayment },
  PayInfoByActivity: { url: '/user/Order_Activity/pay', data: orderPayment },
  PayInfoByClub: { url: '/home/club_join/pay', data: orderPayment },
  PayInfoByInstructor: { url: '/user/Order_Instructor/pay', data: payment },
  PayInfoByVenueCourse: {
    url: '/user/order_venue_grade/pay',
    data: { ...orderPayment, card_id: {} },
  },
  PayInfoByVenueInstructor: {
    url: '/user/order_venue_personal/pay',
    data: { ...orderPayment, card_id: {} },
  },
  PayInfoByCard: {
    url: '/user/Order_Venue_Card/pay',
    data: { id: labelled('会员卡ID'), payment: labelled('支付类型'), amount: {} },
  },
  PayInfoByClubCourse: { url: '/user/order_club_package/pay', data: orderPayment },
  PayInfoByPackage: { url: '/user/Order_Instructor_Grade/pay', data: payment },
  PayInfoByCoachCard: { url: '/user/Order_Instructor_Card/pay', data: payment },
  CheckPayByCoachCard: {
    url: '/user/Order_Instructor_Card/checkPaid',
    desc: '支付约赛订单是否成功',
    params: order,
  },
  PayInfoByMatch: { url: '/user/Order_Def_Match/pay', data: payment },
  CheckPayByMatch: {
    url: '/user/Order_Def_Match/checkPaid',
    desc: '支付约赛订单是否成功',
    params: order,
  },
  PayInfoByTeenagersCamp: {
    url: '/teens_user/order_camp/pay',
    data: {
      id: { require: true },
      order_id: { require: true },
      children_id: {},
      payment: { require: true },
      payment_type: { require: true },
    },
  },
  CheckPayByTeenagersCamp: {
    url: '/teens_user/order_camp/checkPaid',
    params: { id: { require: true }, order_id: { require: true }, children_id: {} },
  },
  PayInfoByTeenagersClub: {
    url: '/teens/club_member/pay',
    data: { ...required('id', 'order_id', 'payment', 'payment_type'), children_id: {} },
  },
  CheckPayByTeenagersClub: {
    url: '/teens/club_member/checkPaid',
    params: required('id', 'order_id', 'children_id'),
  },
  PayInfoByTicket: {
    url: '/user/order_venue_ticket/pay',
    data: {
      order_id: labelled('订单ID'),
      payment: labelled('支付类型'),
      payment_type: labelled('支付类型'),
      card_id: {},
    },
  },
  CheckPayByTicket: { url: '/user/order_venue_ticket/checkPaid', params: order },
  CheckPayByPackage: { url: '/user/Order_Instructor_Grade/checkPaid', params: order },
  CheckPayByClubCourse: { url: '/user/order_club_package/checkPaid', params: order },
  CheckPayByCompetition: { url: '/user/Order_Match/checkPaid', params: order },
  CheckPayByActivity: { url: '/user/Order_Activity/checkPaid', params: order },
  CheckPayByInstructor: { url: '/user/Order_Instructor/checkPaid', params: order },
  CheckPayByClub: {
    url: '/home/club_join/checkPaid',
    params: { ...order, order_id: labelled('订单ID') },
  },
  CheckPayByVenueCourse: { url: '/user/order_venue_grade/checkPaid', params: order },
  CheckPayByCard: { url: '/user/Order_Venue_Card/checkPaid', params: order },
  PayInfoByTeenagersMatchJoin: {
    url: '/teens_user/order_match/pay',
    data: required('id', 'order_id', 'payment', 'payment_type', 'children_id'),
  },
  CheckPayByTeenagersMatchJoin: {
    url: '/teens_user/order_match/checkPaid',
    params: required('id', 'order_id', 'children_id'),
  },
  PayInfoByTeenagersCourseSignup: {
    url: '/teens_user/order_course/pay',
    data: required('id', 'order_id', 'payment', 'payment_type', 'children_id'),
  },
  CheckPayByTeenagersCourseSignup: {
    url: '/teens_user/order_course/checkPaid',
    params: required('id', 'order_id', 'children_id'),
  },
} satisfies ApiGroup
