import type { ChallengeRecord } from '@/domains/challenges/records'

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** A length in seconds as "01分15秒". */
export function writeVideoLength(duration: number): string {
  const seconds = Math.floor(duration)
  return `${twoDigits(Math.floor(seconds / 60))}分${twoDigits(seconds % 60)}秒`
}

type Limits = Pick<ChallengeRecord, 'min_duration' | 'max_duration'>

/** Why a challenge takes no video of this length; empty when it does. It counts whole seconds. */
export function lengthFault(duration: number, { min_duration, max_duration }: Limits): string {
  if (!max_duration || !min_duration) return ''
  const seconds = Math.floor(duration)
  if (seconds > Math.floor(max_duration)) return '视频时长超过要求'
  return seconds < Math.floor(min_duration) ? '视频时长低于要求' : ''
}
