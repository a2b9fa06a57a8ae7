import { competitions } from '../records/competitions.ts'
import { jsonService } from './service.ts'

/** The service that broadcasts sports events; its web page plays them. */
export const liveSports = jsonService({
  '/api/contest/details': (call) => {
    const contest = competitions.get(call.number('id'))
    return contest
      ? {
          code: 1,
          msg: '成功',
          data: { url: `/documents/schedule/${contest.id}`, contest: contest.name },
        }
      : { code: 0, msg: '直播不存在', data: null }
  },
})
