import { getcountDownFun } from '@/common/tool_time'
import { cityMoment } from '@/values/cityTime'

/** Whose vote it is, as the vote's page is told. */
export const VoteKind = { club: 1, organisation: 2, competition: 3 } as const

export interface VoteOptionRecord {
  id: number
  name: string
  image?: string
  /** Votes that it has received. */
  vote_num: number
}

export interface VoteRecord {
  id: number
  name: string
  image: string
  description: string
  /** The rules in words. */
  rule_description: string
  start_time: string
  end_time: string
  /** What `number` counts over: 1 the whole vote, 2 each day. */
  period_type: number
  /** Votes that a member may cast. */
  number: number
  /** 1: a vote names several options, as many as the next two say. */
  is_checkbox: number
  checkbox_min: number
  checkbox_max: number
  /** 1: a member may give one option several votes. */
  is_repeat: number
  /** 1: published. */
  is_sale: number
  /** Members who have voted. */
  vote_count: number
  /** Votes that the member has left. */
  member_lave_num: number
  options: VoteOptionRecord[]
}

/** Without the seconds: "03天04小时05分钟". */
export const timeLeft = (endTime: string) => getcountDownFun(cityMoment(endTime) || 0).slice(0, -3)
