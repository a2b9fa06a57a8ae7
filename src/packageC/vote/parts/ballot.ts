import type { VoteOptionRecord, VoteRecord } from '@/domains/votes/vote'
import { ToFixed } from '@/values/filters'

type Rules = Pick<VoteRecord, 'is_checkbox' | 'checkbox_min' | 'checkbox_max'>

/** Picks an option or takes it back; one too many takes the place of the earliest. */
export function pickOption(picked: number[], id: number, rules: Rules): number[] {
  if (picked.includes(id)) return picked.filter((one) => one !== id)
  const most = rules.is_checkbox ? rules.checkbox_max : 1
  return [...(picked.length >= most ? picked.slice(1) : picked), id]
}

/** Why these options cannot be voted for; empty when they can. */
export function faultOfBallot(picked: number[], rules: Rules): string {
  if (!picked.length) return '请投出你的选票'
  if (!rules.is_checkbox) return picked.length > 1 ? '只能投一张哟' : ''
  if (picked.length < rules.checkbox_min) return '少于最小选项投票数'
  return picked.length > rules.checkbox_max ? '大于最大选项投票数' : ''
}

type Counted = Pick<VoteRecord, 'is_repeat' | 'vote_count'> & {
  options: Pick<VoteOptionRecord, 'vote_num'>[]
}

/**
 * An option's share in percent: of the voters, or where one voter may give it several votes, of all
 * votes.
 */
export function shareOf({ vote_num }: Pick<VoteOptionRecord, 'vote_num'>, vote: Counted): number {
  const votes = vote.options.reduce((sum, option) => sum + Number(option.vote_num), 0)
  const whole = vote.is_repeat ? votes : Number(vote.vote_count)
  return whole ? (100 * Number(vote_num)) / whole : 0
}

export const writeShare = (percent: number) => `${ToFixed(percent, 0)}%`
