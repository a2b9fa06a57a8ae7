/*
 * Works out how members stand in a campaign, for its ranking, its page and a member's list of
 * runs. A campaign goes one of two ways: if challengeOf finds a video challenge, judgementOf
 * supplies score and likes; otherwise progressOf measures the member's runs against the target.
 * Rows of the ranking carry the figures of both ways, with zeros for the one that does not apply,
 * so that one sort serves both.
 */
import { type Campaign, CampaignType, RUNNING } from './campaigns.ts'
import { challenges, SCORED } from './challenges/challenges.ts'
import { judgementOf } from './challenges/figures.ts'
import { isMarked } from './marks.ts'
import { type Member, members } from './members/members.ts'
import { counted, faultOf, type RunRule } from './runs/countedRuns.ts'
import { byPeriod, distanceOf, totalsOf } from './runs/runFigures.ts'
import { beginningOf, runsOf } from './runs/runs.ts'

/**
 * Ten characters, the date without the time of day, so that byPeriod groups the runs by day.
 */
const DAY_LENGTH = 'yyyy-MM-dd'.length

/**
 * The period is that of the campaign itself, not of its sign-up. A rule type other than RUNNING
 * counts walks, as in the campaign with rule type 2.
 */
const ruleOf = ({ start_time, end_time, rule }: Campaign): RunRule => ({
  start_time,
  end_time,
  kind: rule.type === RUNNING ? 'run' : 'walk',
})

/**
 * A run belongs to a campaign by the id it carries; one made in the same period without that id
 * adds nothing.
 */
const campaignRunsOf = (member: Member, { id }: Campaign) =>
  runsOf(member).filter(({ campaign_id }) => campaign_id === id)

/** What a member has run for a campaign, and how much of the target that is. */
function progressOf(member: Member, campaign: Campaign) {
  const valid = counted(campaignRunsOf(member, campaign), ruleOf(campaign))
  const { total_distance, total_duration, total_times } = totalsOf(valid)
  const target = campaign.rule.rule
  if (campaign.type === CampaignType.mileage) {
    // Not capped: 120 against a target of 100 gives 1.2, which ranks above a member who just
    // reached it. The target must not be 0.
    const complete_rate = total_distance / target.total_distance!
    return { total_distance, total_duration, total_times, complete_rate }
  }
  // A day counts once, however many runs it has, if its runs together reach the minimum distance.
  const reached = byPeriod(valid, DAY_LENGTH).filter(
    ([, runs]) => distanceOf(runs) >= target.pre_min_distance!,
  ).length
  // With a target of 20, 15 such days give 0.75. The total_times returned below is this number of
  // days, while a mileage campaign returns the number of runs.
  const complete_rate = reached / target.total_times!
  return { total_distance, total_duration, total_times: reached, complete_rate }
}

/** The video challenge that a campaign runs on, if it does. */
const challengeOf = ({ type, rule }: Campaign) =>
  type === CampaignType.challenge ? challenges.get(rule.type_id) : undefined

/** Everybody who takes part, the best first. */
export function campaignRanking(campaign: Campaign) {
  const challenge = challengeOf(campaign)
  const rows = campaign.joined.map((member_id) => {
    const member = members.get(member_id)!
    const { avatar, user_nickname } = member
    return {
      member_id,
      member: { avatar, user_nickname },
      ...(challenge
        ? { ...judgementOf(member_id, challenge), complete_rate: 0, total_distance: 0 }
        : { ...progressOf(member, campaign), score: 0, like_count: 0 }),
    }
  })
  // In a campaign of runs like_count is 0 in every row, so the sort falls through to the
  // completion rate and then the distance.
  const judged = challenge?.type === SCORED ? 'score' : 'like_count'
  return rows
    .sort(
      (one, other) =>
        other[judged] - one[judged] ||
        other.complete_rate - one.complete_rate ||
        other.total_distance - one.total_distance,
    )
    .map((row, index) => ({ ...row, rownum: index + 1 }))
}

/** A campaign as lists and its own page read it. */
export function campaignRecord(campaign: Campaign, viewer?: Member) {
  const { joined, ...record } = campaign
  const is_join = isMarked(joined, viewer)
  const challenge = challengeOf(campaign)
  // Own figures are only for a viewer who has joined; the assertion relies on isMarked being false
  // without a viewer.
  const own = is_join ? viewer! : undefined
  return {
    ...record,
    count_join: joined.length,
    is_join,
    battle: challenge && {
      id: challenge.id,
      type: challenge.type,
      ...(own && judgementOf(own.id, challenge)),
    },
    run: own && !challenge ? progressOf(own, campaign) : {},
  }
}

/** The member's runs for a campaign, with why one does not count. */
export const campaignRunRecords = (member: Member, campaign: Campaign) =>
  campaignRunsOf(member, campaign).map((run) => {
    const fault = faultOf(run, ruleOf(campaign))
    return {
      start_time: beginningOf(run),
      distance: run.distance,
      is_valid: Number(!fault),
      fail_type: fault ? [{ type_name: fault }] : [],
    }
  })
