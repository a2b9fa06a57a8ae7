import { filled, optional, phone } from './fields'
import type { ApiGroup } from './types'

export const business = {
  login: {
    url: '/venue/account/login',
    desc: '商家登录',
    data: {
      mobile: phone('请输入手机号', '请输入正确的手机号'),
      password: {},
      captcha: {},
      type: filled('登录操作异常'),
    },
  },
  balance: {
    url: '/venue/venue/balance',
    desc: '获取余额',
    params: { venue_id: filled('场馆ID') },
  },
  cash: {
    add: {
      url: '/venue/cash/add',
      desc: '申请提现',
      data: {
        venue_id: filled('场馆ID'),
        money: filled('请填写提现金额'),
        mode: filled('请选择收款方式'),
        account: filled('请输入收款人姓名'),
        qrcode: filled('请上传二维码'),
        captcha: filled('请填写验证码'),
        remark: {},
      },
      autoAlert: false,
    },
    lists: {
      url: '/venue/cash/lists',
      desc: '列表',
      params: {
        venue_id: filled('场馆ID'),
        ...optional('status', 'start_time', 'end_time'),
        size: { default: 15 },
        page: { require: true, default: 1 },
        is_all: {},
        keyword: {},
      },
    },
    cancel: {
      url: '/venue/cash/cancel',
      desc: '取消',
      data: { venue_id: filled('场馆ID'), id: filled('提现ID') },
    },
    detail: {
      url: '/venue/cash/detail',
      desc: '详情',
      params: { venue_id: filled('场馆ID'), id: filled('提现ID') },
    },
    getWay: { url: '/venue/cash/getWay', desc: '收款方式', params: { venue_id: filled('场馆ID') } },
    lastdata: { url: '/venue/cash/lastdata', desc: '详情', params: { venue_id: filled('场馆ID') } },
    getRate: {
      url: '/venue/cash/getRate',
      desc: '提现汇率',
      params: { venue_id: filled('场馆ID') },
    },
  },
  order: {
    url: '/venue/order/flash/lists',
    desc: '订单列表',
    params: {
      venue_id: filled('场馆ID'),
      ...optional('status', 'start_time', 'end_time'),
      size: { default: 15 },
      page: { require: true, default: 1 },
      is_all: {},
    },
  },
} satisfies ApiGroup
