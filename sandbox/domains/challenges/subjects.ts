/*
 * Lists, creates and shows challenges, and ranks those who take part. A new challenge starts out
 * waiting, without picture or video; join in videos.ts fills these in with the first upload.
 * Reading goes by the visitor, which decides what can be seen, while creating a challenge needs
 * the member.
 */
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import {
  challengeOf,
  challenges,
  ChallengeStatus,
  LIKED,
  seesChallenge,
} from '../../records/challenges/challenges.ts'
import { challengeRanking, challengeRecord } from '../../records/challenges/figures.ts'
import { challengeVideos } from '../../records/challenges/videos.ts'
import { moment, newestFirst, seconds } from '../../records/seeded.ts'
import { sports } from '../../records/sports.ts'

const LONGEST_NAME = 50
const LONGEST_PERIOD = 365

const NOTES = `1. 视频须由本人完成，内容积极健康，不得含有广告。
2. 上传后由评委审核，结果一般在三个工作日内公布。
3. 对成绩有疑问，可在我的挑战中提交申诉。
4. 请量力而行，注意运动安全。`

/** Those that the member has joined, or all that can be seen and match the keyword. */
function lists(call: Call) {
  const keyword = call.text('keyword')
  // Without the flag the set stays undefined and joining filters nothing; with it, a member who
  // has joined none gets an empty set and thus an empty list. Having a video under a challenge is
  // what counts as joined.
  const joined = call.flag('is_join')
    ? new Set(
        challengeVideos
          .filter(({ member_id }) => member_id === call.member.id)
          .map(({ subject_id }) => subject_id),
      )
    : undefined
  const found = challenges.filter(
    (one) =>
      seesChallenge(one, call.visitor) &&
      one.name.includes(keyword) &&
      (!joined || joined.has(one.id)),
  )
  return call.listPage(newestFirst(found).map(challengeRecord))
}

function add(call: Call) {
  const { member } = call
  const name = call.text('name', '请输入挑战主题')
  if (name.length > LONGEST_NAME) refuse(`挑战主题最多${LONGEST_NAME}个字`)
  const days = call.number('expire_day', '请填写挑战期限')
  // Both ends are allowed: 1 and 365 pass, while 0, 366 and 1.5 are refused.
  if (!Number.isInteger(days) || days < 1 || days > LONGEST_PERIOD) {
    refuse(`挑战期限应为1至${LONGEST_PERIOD}天的整数`)
  }
  const sport_id = call.number('sport_id', '请选择挑战项目')
  // The sport has to exist, because its name is copied into the challenge below.
  const sport = sports.find(({ id }) => id === sport_id) ?? refuse('请选择挑战项目')
  const { id } = challenges.add({
    creator_id: member.id,
    name,
    image: '',
    sport_id,
    sport_name: sport.name,
    status: ChallengeStatus.waiting,
    type: LIKED,
    upload_type: [],
    min_duration: 0,
    max_duration: 60,
    expire_time: seconds(days),
    rule: call.text('rule'),
    award: '',
    video_url: '',
    create_time: moment(),
  })
  return { id }
}

/**
 * The name is a parameter because rank sends the id as subject_id and detail sends it as id.
 */
const asked = (call: Call, name: string) =>
  challengeOf(call.number(name, '请选择挑战'), call.visitor)

export default answers({
  main: {
    '/battle/subject/lists': lists,
    '/battle/subject/add': add,
    '/battle/subject/setting': () => ({ rule: NOTES }),
    '/battle/subject/rank': (call) => call.listPage(challengeRanking(asked(call, 'subject_id'))),
    '/battle/subject/detail': (call) => challengeRecord(asked(call, 'id')),
    '/battle/sport/lists': () => sports.map(({ id, name }) => ({ id, name })),
  },
})
