/*
 * Lists the videos of a challenge, takes new ones, and counts likes and looks. An upload runs
 * through the checks on the challenge's status, end, campaign and source before its record is
 * added. It also drives the challenge itself: the upload to a waiting challenge moves it on to
 * pending, and uploads are refused from then on until it is running.
 */
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import {
  campaignOn,
  type Challenge,
  challengeOf,
  ChallengeStatus,
  hasEnded,
} from '../../records/challenges/challenges.ts'
import { videoRecord } from '../../records/challenges/figures.ts'
import { challengeVideos, entriesTo, VideoCheck, videoOf } from '../../records/challenges/videos.ts'
import { setMark } from '../../records/marks.ts'
import { moment, newestFirst } from '../../records/seeded.ts'
import { venueOf } from '../../records/venues/venues.ts'

const asked = (call: Call) => challengeOf(call.number('subject_id', '请选择挑战'), call.visitor)

const named = (call: Call) => videoOf(call.number('video_id', '请选择视频'))

function lists(call: Call) {
  const challenge = asked(call)
  // The member's own videos are listed whatever their check status; otherwise entriesTo decides
  // which ones belong in the list.
  const found = call.flag('is_self')
    ? challengeVideos.filter(
        (one) => one.subject_id === challenge.id && one.member_id === call.member.id,
      )
    : entriesTo(challenge)
  return call.listPage(newestFirst(found).map((one) => videoRecord(one, call.visitor)))
}

/** A campaign takes videos of its members, while it runs or lets members in. */
function checkCampaign(call: Call, challenge: Challenge) {
  const campaign = campaignOn(challenge)
  if (!campaign) return
  if (!campaign.joined.includes(call.member.id)) refuse('请先报名该挑战所属的活动')
  const now = moment()
  const { start_time, end_time, join_start_time, join_end_time } = campaign
  // One open window is enough. The ends are exclusive, so a call at the very start_time is not yet
  // inside that window.
  const isOpen =
    (start_time < now && now < end_time) || (join_start_time < now && now < join_end_time)
  if (!isOpen) refuse('活动不在开放时间内')
}

/** Lengths count in whole seconds, and only where both limits are set. */
function durationOf(call: Call, { min_duration, max_duration }: Challenge): number {
  const duration = call.number('duration', '无法读取视频时长')
  if (duration <= 0) refuse('无法读取视频时长')
  // With limits of 10 and 60, a video of 60.9 seconds counts as 60 and passes, 61 is refused, and
  // 9.8 counts as 9 and is refused. A limit of 0 counts as not set. The length is returned
  // unrounded.
  if (min_duration && max_duration) {
    if (Math.floor(duration) > max_duration) refuse('视频时长超过要求')
    if (Math.floor(duration) < min_duration) refuse('视频时长低于要求')
  }
  return duration
}

function checkSource(call: Call, { upload_type }: Challenge) {
  const source = call.number('upload_type', '请选择视频来源')
  if (![1, 2].includes(source)) refuse('请选择视频来源')
  // An empty list accepts both sources. Going by the replies, 1 is a video filmed on the spot and
  // 2 is one from the album.
  if (upload_type.length && !upload_type.includes(source)) {
    refuse(source === 1 ? '该挑战只接受相册中的视频' : '该挑战只接受现场拍摄的视频')
  }
}

/** The creator's first video becomes the challenge's own, and the challenge is reviewed with it. */
function join(call: Call) {
  const { member } = call
  const challenge = asked(call)
  const isOpening = challenge.status === ChallengeStatus.waiting
  if (!isOpening && challenge.status !== ChallengeStatus.running) refuse('该挑战尚未开始')
  if (hasEnded(challenge)) refuse('该挑战已结束')
  checkCampaign(call, challenge)
  checkSource(call, challenge)
  const venue_id = call.number('venue_id')
  const video_url = call.text('video_url', '请上传视频')
  // The length and the venue are checked while the record is put together, so a refusal there
  // still comes before anything is added.
  challengeVideos.add({
    subject_id: challenge.id,
    member_id: member.id,
    video_url,
    duration: durationOf(call, challenge),
    venue_id: venue_id && venueOf(venue_id).id,
    look_count: 0,
    liked_by: [],
    check_status: VideoCheck.pending,
    score: 0,
    check_desc: '',
    create_time: moment(),
  })
  if (!isOpening) return succeed('参与成功')
  // The query asks the video's host for a JPEG still from offset 0, 320 wide, so no picture has to
  // be uploaded.
  const image = `${video_url}?vframe/jpg/offset/0/w/320`
  Object.assign(challenge, { video_url, image, status: ChallengeStatus.pending })
  return succeed('上传成功，请等待审核')
}

function like(call: Call) {
  const { member } = call
  const { liked_by } = named(call)
  // Refuses a call without a choice, which would otherwise pass for taking the like back.
  call.text('is_like', '请选择点赞或取消')
  setMark(liked_by, member, call.flag('is_like'))
}

export default answers({
  main: {
    '/battle/video/lists': lists,
    '/battle/video/add': join,
    '/battle/video/doLike': like,
    '/battle/video/doLook': (call) => void named(call).look_count++,
  },
})
