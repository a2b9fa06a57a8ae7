import { Collection } from '../collection.ts'
import { avatar } from '../pictures.ts'
import { type Member } from './members.ts'

/** The photo by which a venue's gate knows a member. */
interface FacePhoto {
  id: number
  member_id: number
  image: string
}

export const facePhotos = new Collection<FacePhoto>(() => [
  { member_id: 2, image: avatar(2, 1) },
  { member_id: 3, image: avatar(3, 2) },
])

export const hasFacePhoto = ({ id }: Member): boolean =>
  facePhotos.find(({ member_id }) => member_id === id) !== undefined
