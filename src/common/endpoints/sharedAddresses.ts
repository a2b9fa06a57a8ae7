import { config } from '../config'
import { withBase } from './withBase'

/** The addresses that stand in both `constitutionConfig` and `simpleConfig`. */
export const sharedAddresses = {
  ...withBase(config.host, {
    checkFace: '/user/profile/checkFace',
    publishTimeline: '/home/article/setArticle',
    userInfo: '/user/Profile/userInfo',
    userAuthStatus: '/school/profile/authList',
    schoolList: '/school/auth/schoolList',
    schoolDepartmentList: '/school/auth/agencyList',
    schoolCollegeList: '/school/auth/collegeList',
    schoolGradeList: '/school/auth/enrollList',
    schoolAuthStudent: '/school/auth/student',
    schoolAuthTeacher: '/school/auth/teacher',
    schoolNoticeList: '/school/notice/lists',
    schoolNoticeDetail: '/school/notice/detail',
    schoolPointList: '/school/point/lists',
    schoolPointDetail: '/school/point/detail',
    schoolPointAdd: '/school/point/add',
    schoolPointEdit: '/school/point/edit',
    schoolPointDelete: '/school/point/delete',
    runDataSimple: '/school/profile/count',
    runRules: '/school/profile/rule',
    uploadStepData: '/run/upload/step',
    runDataDetail: '/run/record/count',
    runWeekData: '/run/statistic/weekCount',
    stepRankAll: '/run/statistic/stepRank',
    runRankAll: '/run/statistic/runRank',
    runRankSchool: '/school/statistic/runRank',
    scoreRankSchool: '/school/statistic/scoreRank',
    stepRankSchool: '/school/statistic/stepRank',
    marathonLine: '/marathon/point/lists',
    marathonPartnerList: '/marathon/point/partnerLists',
  }),
  ...withBase(config.newHost, {
    votePage: '/v1/gov/manage/vote/page',
    voteCreate: '/v1/gov/manage/vote/create',
    voteEdit: '/v1/gov/manage/vote/update/',
    voteDelete: '/v1/gov/manage/vote/delete/',
    voteUpSale: '/v1/gov/manage/vote/upSale/',
  }),
}
