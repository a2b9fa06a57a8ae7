/*
 * Lets a member appeal against the score of an own video, and keeps the personal details and card
 * pictures that a member hands in for prizes. Appeals are added one by one and listed from the
 * same records, while the proof is one record per member: editProof finds it through proofOf, then
 * changes it or adds it. The checks run before either store is written, so a refused call leaves
 * the records as they were.
 */
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { appeals, AppealStatus } from '../../records/challenges/appeals.ts'
import { challenges } from '../../records/challenges/challenges.ts'
import { prizeProofs } from '../../records/challenges/proofs.ts'
import { VideoCheck, videoOf } from '../../records/challenges/videos.ts'
import type { Member } from '../../records/members/members.ts'
import { moment, newestFirst } from '../../records/seeded.ts'

const LONGEST_REASON = 150
const MOST_PICTURES = 4

function ownAppeals(call: Call) {
  const own = appeals.filter(({ member_id }) => member_id === call.member.id)
  // The rows leave out member_id, and reach the challenge's name through the video; the lookup
  // takes for granted that the challenge exists.
  return call.listPage(
    newestFirst(own).map(({ member_id: _member, video_id, ...appeal }) => ({
      ...appeal,
      subject_name: challenges.get(videoOf(video_id).subject_id)!.name,
    })),
  )
}

function appeal(call: Call) {
  const { member } = call
  const video = videoOf(call.number('video_id', '请选择视频'))
  if (video.member_id !== member.id) refuse('只能对自己的视频申诉')
  if (video.check_status !== VideoCheck.scored) refuse('该视频尚未评分，无法申诉')
  const content = call.text('content', '请填写申诉原因')
  if (content.length > LONGEST_REASON) refuse(`申诉原因最多${LONGEST_REASON}个字`)
  const images = call.list<string>('images')
  if (images.length > MOST_PICTURES) refuse(`最多上传${MOST_PICTURES}张图片`)
  appeals.add({
    member_id: member.id,
    video_id: video.id,
    content,
    images,
    status: AppealStatus.pending,
    handle_desc: '',
    create_time: moment(),
  })
}

const proofOf = ({ id }: Member) => prizeProofs.find(({ member_id }) => member_id === id)

/** Whatever record the call names, it changes the caller's own. */
function editProof(call: Call) {
  const { member } = call
  // Empty entries go before the count below, so ['a', ''] is one picture and is refused.
  const card_images = call.list<string>('card_images').filter(Boolean)
  const proof = {
    username: call.text('username', '请输入姓名'),
    mobile: call.text('mobile', '请输入手机号码'),
    address: call.text('address', '请输入详细地址'),
    province: call.text('province', '请选择地区信息'),
    city: call.text('city', '请选择地区信息'),
    district: call.text('district'),
    province_code: call.text('province_code', '请选择地区信息'),
    city_code: call.text('city_code', '请选择地区信息'),
    district_code: call.text('district_code'),
    location: call.record('location'),
    card_images,
  }
  // Eleven digits: a 1, then 3 to 9, then nine more, so a number starting with 12 fails.
  if (!/^1[3-9]\d{9}$/.test(proof.mobile)) refuse('请输入正确的手机号码')
  if (card_images.length < 2) refuse('请上传身份证正反面图片')
  const stored = proofOf(member)
  // The new values hold no member_id, so the stored record keeps its owner.
  if (stored) Object.assign(stored, proof)
  else prizeProofs.add({ member_id: member.id, ...proof })
  return succeed('提交成功')
}

export default answers({
  main: {
    '/battle/appeal/lists': ownAppeals,
    '/battle/appeal/add': appeal,
    '/battle/prove/detail': ({ member }) => proofOf(member),
    '/battle/prove/edit': editProof,
  },
})
