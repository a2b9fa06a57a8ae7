import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { Collection, onReset } from '../collection.ts'
import { photo } from '../pictures.ts'
import { photoOf } from './facePhotos.ts'
import type { Member } from './members.ts'

/** Photos in which a member was recognised. */
const recognised = new Collection<{ id: number; member_id: number; url: string }>()

/** Answers lead the address of a photo to this server; it comes back as it was answered. */
export const isOwnFace = ({ id }: Member, url: string) =>
  Boolean(recognised.find((one) => one.member_id === id && url.endsWith(one.url)))

const SIGHTS = ['own', 'other', 'none'] as const

/** Nothing here compares faces: the tester says whose face the camera sees. */
let seen: (typeof SIGHTS)[number] = 'own'
onReset(() => (seen = 'own'))

export function setSeenFace(call: Call) {
  seen = SIGHTS.find((sight) => sight === call.text('seen')) ?? refuse('own, other or none')
  return seen
}

/** Tells whose face a photo shows. */
export function recognise({ member, files }: Call) {
  if (!files.length) refuse('请上传人脸照片')
  if (!photoOf(member)) refuse('您暂未录入人脸')
  if (seen === 'none') refuse('未识别到人脸，请正对镜头')
  const id = seen === 'own' ? member.id : member.id + 1
  const face_url = `${photo('running', 1190)}?check=${recognised.all.length + 1}`
  recognised.add({ member_id: id, url: face_url })
  return { id, face_url }
}
