/*
 * Answers the general requests that belong to no single domain: lists of sports, regions and
 * cities, search words, upload permits, step counts and the release check. Most handlers return a
 * record list as it is. A few write: a visit stamps the member, a chosen city is kept on the
 * visitor, and steps are recorded for the member.
 */
import app from '../../package.json' with { type: 'json' }
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { cities, cityOf } from '../records/cities.ts'
import { regionTree } from '../records/regions.ts'
import { associationSports, instructorSports, sports, trendySports } from '../records/sports.ts'
import { recordSteps } from '../records/health/steps.ts'
import { grantUpload } from '../records/uploadPermits.ts'
import { moment } from '../records/seeded.ts'

/**
 * Compared with the type in the sport list request; any other type, or none, gets the full list.
 */
const TRENDY_PLAY = 10

function takeSteps(call: Call) {
  const { member } = call
  const step = call.number('step', '请上传步数')
  // Has to come before the recording. Whole numbers from 0 to 200,000 pass, both ends included;
  // 200,001 or 10.5 is refused.
  if (!Number.isInteger(step) || step < 0 || step > 200_000) refuse('步数异常')
  recordSteps(member.id, step)
}

/** The release that is out; the same one that runs. */
const release = () => ({
  version: app.version,
  is_silently: false,
  url: '',
  title: '发现新版本',
  contents: '',
})

export default answers({
  main: {
    '/home/Public/setting': () => ({
      sport_list: {
        sport: sports,
        venue: sports,
        association: associationSports,
        interest: sports,
        social_instructor: instructorSports,
        tide_play: trendySports,
      },
    }),
    '/home/region/treeLists': () => [{ label: '中国', value: '100000', children: regionTree }],
    '/sport/lists': () => sports,
    '/home/Sport/lists': () => sports,
    '/home/sport/lists': (call) => (call.flag('is_instructor') ? instructorSports : sports),
    '/home/Index/hotKeyword': () => [
      '羽毛球',
      '环岛骑行',
      '游泳馆',
      '半程马拉松',
      '飞盘',
      '亲子运动',
    ],
    '/user/Other/uploadToken': (call) => grantUpload(call.member),
    '/user/index/visit': (call) => {
      call.member.last_visit = moment()
    },
    '/run/upload/step': takeSteps,
    '/v1/run/upload/wxStep': takeSteps,
  },
  new: {
    '/v1/common/region/treeList': () => regionTree,
    '/v1/common/region/cityList': () => cities,
    '/v1/common/region/detail': (call) => cityOf(call.city),
    '/v1/common/sport/list': (call) =>
      call.number('type') === TRENDY_PLAY ? trendySports : sports,
    '/v1/member/belong': (call) => {
      const city = call.text('city_code', '缺少城市代码')
      // The city is read before this test, so it is required of everyone, but it is kept only if
      // there is a visitor.
      if (call.visitor) call.visitor.located_city = city
    },
  },
  base: {
    '/common/v1/app/updateNotify': (call) => {
      // The result of an update is only logged; nothing is stored.
      console.log(`Update of ${call.text('pre_version')}: ${call.text('result', '缺少安装结果')}`)
    },
  },
  www: {
    '/api/common/checkVersion': release,
    '/api/common/lastversion': release,
  },
})
