import { getcountDownFun } from '@/common/tool_time'
import { readTime } from '@/values/dates'

/** Whose vote it is, as the vote's page is told. */
export const VoteKind = { club: 1, organisation: 2, competition: 3 } as const

/** A vote as cards and lists show it. */
export interface VoteRecord {
  id: number
  name: string
  image: string
  /** Members who have voted. */
  vote_count: number
  start_time: string
  end_time: string
}

/** Without the seconds: "03天04小时05分钟". */
export const timeLeft = (endTime: string) =>
  getcountDownFun(readTime(endTime)?.getTime() ?? 0).slice(0, -3)
