import { readPictures } from '@/values/jsonTexts'

/** Who wrote on a venue's board. */
interface Writer {
  avatar?: string
  user_nickname?: string
  supervip?: boolean | number
}

export interface Said {
  id: number
  member_id: number
  userinfo?: Writer
  content: string
  create_time: string
}

interface SaidAnswer extends Said {
  /** The JSON text of a list. */
  images?: string
  /** The pictures of that text. */
  _images_?: string[]
}

/** A message on a venue's board, with what was answered to it. */
export interface MemberSaidRecord extends Said {
  images?: string[]
  piduserinfo?: SaidAnswer[]
}

/** Answers bring their pictures as text; what cannot be read shows none. */
export const withAnswerPictures = (message: MemberSaidRecord): MemberSaidRecord => ({
  ...message,
  piduserinfo: message.piduserinfo?.map((answer) => ({
    ...answer,
    _images_: readPictures(answer.images),
  })),
})
