import { noAnswer } from '@/common/answers'
import { config } from '@/common/config'
import { withBase } from '@/common/endpoints/withBase'
import type { RawResponse, RequestOptions } from '@/common/request'
import { requestModule } from '@/common/SimpleRequest'

const { host, newHost } = config

const { simpleConfig, request, ...module } = requestModule({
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

/** Members read that the network fails, without a number. */
const parseResponse: typeof module.parseResponse = async (response) => {
  const { statusCode } = response
  if (statusCode !== 200) throw noAnswer('网络异常', statusCode)
  return module.parseResponse(response)
}

const ask = async <Data>(options: RequestOptions): Promise<Data> =>
  parseResponse<Data>((await request(options)) as RawResponse)

/** The request module of the video challenges. */
export const ChallengeRequest = { simpleConfig, request, parseResponse, ask }
