import { type ChallengeRecord, ChallengeStatus } from '@/domains/challenges/records'
import type { IconName } from '@/look/icons'

export interface ChallengeState {
  label: string
  /** The file of its sign, and what stands in for it. */
  picture: string
  icon: IconName
}

const upload = { picture: 'icon_wait_upload.png', icon: 'upload' } as const
const check = { picture: 'icon_wait_check.png', icon: 'hourglass' } as const

/** These hold although the challenge may have ended meanwhile. */
const states: Record<number, ChallengeState> = {
  [ChallengeStatus.waiting]: { label: '待上传', ...upload },
  [ChallengeStatus.reviewed]: { label: '待审核', ...check },
  [ChallengeStatus.approved]: { label: '审核通过', ...check },
  [ChallengeStatus.refused]: { label: '审核不通过', ...check },
  [ChallengeStatus.withdrawn]: { label: '已下架', ...upload },
}

/** What a card says about how far its challenge has come. */
export function stateOf({
  status,
  is_expire,
}: Pick<ChallengeRecord, 'status' | 'is_expire'>): ChallengeState | undefined {
  if (states[status]) return states[status]
  if (is_expire) return { label: '已结束', picture: 'icon_off.png', icon: 'flag' }
  if (status !== ChallengeStatus.running) return undefined
  return { label: '进行中', picture: 'icon_on.png', icon: 'flame' }
}
