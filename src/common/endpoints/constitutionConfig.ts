import { config } from '../config'
import { sharedAddresses } from './sharedAddresses'
import { withBase } from './withBase'

/**
 * The addresses of the running section. Some lead to newer services than those of the same name in
 * `simpleConfig`.
 */
export const constitutionConfig = {
  host: config.host,
  newHost: config.newHost,
  ...sharedAddresses,
  ...withBase(config.host, {
    uploadRunData: '/v1/run/upload/run',
    runAppeal: '/v1/run/record/appeal',
    runAppealList: '/v1/run/record/appealList',
    runRouter: '/v1/run/router/direct',
    runList: '/v1/run/record/lists',
    runDetail: '/v1/run/record/detail',
    marathonOrderList: '/marathon/order/lists',
    marathonRunRecord: '/marathon/record/lists',
    marathonRealTime: '/marathon/record/run',
    marathonPassPoint: '/marathon/record/pointLists',
    hasFace: '/user/profile/canJoinAI',
    checkAppealTime: '/v1/run/record/appealInfo',
  }),
  ...withBase(config.newHost, {
    schoolCourseList: '/v1/mon/course/page',
    schoolCourseDetail: '/v1/mon/course/detail',
    schoolCourseMemberList: '/v1/mon/order-course/member',
    schoolCourseOrderList: '/v1/mon/order-course/page',
    schoolCourseOrderApply: '/v1/mon/course/join',
    schoolCourseOrderCancel: '/v1/mon/order-course/cancel',
    schoolCourseCollectList: '/v1/mon/order-favorite/page',
    schoolCourseCollectAdd: '/v1/mon/order-favorite/add',
    schoolCourseCollectDel: '/v1/mon/order-favorite/cancel',
    schoolTermList: '/v1/mon/term/list',
    voteClubList: '/v1/club/vote/page',
    voteClubDetail: '/v1/club/vote/detail',
    voteMatchDetail: '/v1/match/vote/detail',
    voteDo: '/v1/vote/member/doVote',
    voteList: '/v1/gov/vote/list',
    voteDetail: '/v1/gov/vote/detail',
  }),
}
