import { deflateRawSync } from 'node:zlib'
import { refuse } from '../../answers.ts'
import { storeFile } from '../../outside/objectStore.ts'
import { Collection } from '../collection.ts'
import { avatar } from '../pictures.ts'
import { seconds } from '../seeded.ts'
import { type Member } from './members.ts'

/** The photo by which a venue's gate knows a member. */
interface FacePhoto {
  id: number
  member_id: number
  image: string
  /** In seconds. */
  update_time: number
}

export const facePhotos = new Collection<FacePhoto>(() => [
  { member_id: 2, image: avatar(2, 1), update_time: seconds(-40) },
  { member_id: 3, image: avatar(3, 2), update_time: seconds(-12) },
])

export const photoOf = ({ id }: Member) => facePhotos.find(({ member_id }) => member_id === id)

export const hasFacePhoto = (member: Member): boolean => photoOf(member) !== undefined

/** A picture of one colour, as a covered camera takes it, is hardly larger than its head. */
const PLAIN_PICTURE = 1200

/** Gives the photo of an upload, if a face may be on it. */
export async function facePhoto([file]: File[]): Promise<File> {
  if (!file) return refuse('请上传人脸照片')
  const content = new Uint8Array(await file.arrayBuffer())
  if (deflateRawSync(content).length < PLAIN_PICTURE) refuse('未检测到人脸，请正对镜头重新拍摄')
  return file
}

/** Keeps a member's photo in place of the former one. */
export async function registerFace(member: Member, files: File[]): Promise<void> {
  const image = `/files/${await storeFile(await facePhoto(files))}`
  const known = photoOf(member)
  if (known) facePhotos.remove(known.id)
  facePhotos.add({ member_id: member.id, image, update_time: Math.floor(Date.now() / 1000) })
}
