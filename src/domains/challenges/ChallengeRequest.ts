import { config } from '@/common/config'
import { withBase } from '@/common/endpoints/withBase'
import { requestModule } from '@/common/SimpleRequest'

const { host, newHost } = config

/** The request module of the video challenges. */
export const ChallengeRequest = requestModule({
  host,
  newHost,
  ...withBase(host, {
    challengeList: '/battle/subject/lists',
    createChallenge: '/battle/subject/add',
    challengeRule: '/battle/subject/setting',
    challengeRank: '/battle/subject/rank',
    challengeDetail: '/battle/subject/detail',
    videoList: '/battle/video/lists',
    videoLike: '/battle/video/doLike',
    videoLook: '/battle/video/doLook',
    videoJoin: '/battle/video/add',
    commentList: '/battle/evaluate/lists',
    commentLike: '/battle/evaluate/doLike',
    comment: '/battle/evaluate/add',
    sportList: '/battle/sport/lists',
    appealList: '/battle/appeal/lists',
    appeal: '/battle/appeal/add',
    voucher: '/battle/prove/detail',
    voucherEdit: '/battle/prove/edit',
    publishTimeline: '/home/article/setArticle',
  }),
})
