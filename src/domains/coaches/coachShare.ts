import type { ShareData } from '@/domains/sharing/shareData'
import { pageAddress } from '@/runtime/address'

interface SharedCoach {
  id: number | string
  avatar: string
  name: string
}

/** Shares a coach's page; the card in a chat is a link to it. */
export const coachShare = ({ id: instructor_id, avatar, name }: SharedCoach): ShareData => ({
  sharepic: avatar,
  sharetype: '分享教练',
  sharename: name,
  sharepath: pageAddress('packageA/coach/detail', { instructor_id, avatar }),
})
