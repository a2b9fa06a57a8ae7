import { config } from '../config'
import { withBase } from './withBase'

const newer = <Name extends string>(paths: Record<Name, string>) => withBase(config.newHost, paths)

/** The addresses of the newer API by feature. One that ends in "/" takes a record's id. */
export const apiGroups = {
  follow: newer({
    dynamics: '/v1/follow/article/list',
    visits: '/v1/member/visitList',
    recommendMembers: '/v1/follow/recommendMember/list',
    userVisits: '/v1/member/visitList',
  }),
  common: newer({
    region: '/v1/common/region/cityList',
    regionDetail: '/v1/common/region/detail',
    swiper: '/v1/common/swiper/list',
    notice: '/v1/common/notice/list',
    sport: '/v1/common/sport/list',
  }),
  dynamic: newer({
    topics: '/v1/article/topic/list',
    topicContributions: '/v1/article/topicContribution/page',
    dynamics: '/v1/article/article/list',
  }),
  article: newer({
    page: '/v1/sport/article/page',
    detail: '/v1/sport/article/detail',
    doLike: '/v1/sport/article/doLike',
  }),
  club: newer({
    clubs: '/v1/club/page',
  }),
  member: newer({
    members: '/v1/member/list',
    badge: '/v1/member/badge/title',
  }),
  activity: newer({
    schedules: '/v1/activity/schedule/list',
    my: '/v1/activity/schedule/my',
  }),
  auth: newer({
    appWxLogin: '/v1/auth/appWxLogin',
    miniWxLogin: '/v1/auth/miniWxLogin',
    unbindWx: '/v1/member/unbindWx',
    bindWx: '/v1/member/bindWx',
    refreshWXSessionKey: '/v1/auth/miniRefreshSessionKey',
  }),
  instructor: newer({
    page: '/v1/instructor/page',
  }),
  card: newer({
    detail: '/v1/venue/card/detail',
    personal: '/v1/venue/card/personal',
    team: '/v1/venue/card/team',
    grade: '/v1/venue/card/grade',
    venue: '/v1/venue/card/venue',
  }),
  tidePlay: {
    ...newer({
      page: '/v1/tide-play/page',
      projectList: '/v1/tide-play/project-list',
      info: '/v1/tide-play/info/',
      checkManage: '/v1/tide-play/checkManage',
    }),
    guestbook: newer({
      page: '/v1/tide-play/guestbook/page',
      create: '/v1/tide-play/guestbook/create',
      delete: '/v1/tide-play/guestbook/delete/',
    }),
    manage: newer({
      page: '/v1/tide-play/manage/page',
      create: '/v1/tide-play/manage/create',
      update: '/v1/tide-play/manage/update/',
      delete: '/v1/tide-play/manage/delete/',
      upSale: '/v1/tide-play/manage/upSale/',
    }),
    govManage: newer({
      page: '/v1/gov/manage/tide-play/page',
      create: '/v1/gov/manage/tide-play/create',
      update: '/v1/gov/manage/tide-play/update/',
      delete: '/v1/gov/manage/tide-play/delete/',
      upSale: '/v1/gov/manage/tide-play/upSale/',
    }),
    order: newer({
      page: '/v1/tide-play/order/page',
      create: '/v1/tide-play/order/create',
      qrcode: '/v1/tide-play/order/qrcode',
      sign: '/v1/tide-play/order/sign',
    }),
    highlights: newer({
      page: '/v1/tide-play/collection/list',
      create: '/v1/tide-play/collection/create',
      update: '/v1/tide-play/collection/update/',
      delete: '/v1/tide-play/collection/delete/',
      batchCreate: '/v1/tide-play/collection/batchCreate',
      batchDelete: '/v1/tide-play/collection/batchDelete',
      upSort: '/v1/tide-play/collection/upSort/',
    }),
  },
  cert: newer({
    apply: '/v1/cert/member-tinfo/apply',
    ocr: '/v1/cert/member-tinfo/ocr',
    detail: '/v1/cert/member-tinfo/detail',
    cancel: '/v1/cert/member-tinfo/cancel',
  }),
  contact: newer({
    page: '/v1/member/contact/page',
    create: '/v1/member/contact/create',
    delete: '/v1/member/contact/delete',
    search: '/v1/member/contact/search',
  }),
}
