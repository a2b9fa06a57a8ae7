import { type CampaignRecord, CampaignType } from '@/domains/races/campaign'
import { cityMoment } from '@/values/cityTime'

type Times = Pick<
  CampaignRecord,
  'is_join' | 'join_start_time' | 'join_end_time' | 'start_time' | 'end_time' | 'clockAhead'
>
type Joinable = Times & Pick<CampaignRecord, 'type' | 'rule'>

const JOINED = 1
const TEAMS = 2

/** What a tap on the button leads to. */
type JoinStep = 'wait' | 'over' | 'videos' | 'run' | 'team' | 'join'

/** Every comparison with a time that cannot be read is false. */
function timesOf(campaign: Times) {
  return {
    joinStartTime: cityMoment(campaign.join_start_time),
    joinEndTime: cityMoment(campaign.join_end_time),
    startTime: cityMoment(campaign.start_time),
    endTime: cityMoment(campaign.end_time),
  }
}

/** The phone's clock may be wrong: a member would find the sign-up closed, or not yet open. */
const timeOf = ({ clockAhead = 0 }: Times) => Date.now() - clockAhead

const isChallenge = ({ type }: Joinable) => type === CampaignType.challenge

export const hasStarted = (campaign: Times, now = timeOf(campaign)) =>
  now > timesOf(campaign).startTime

/** Whether it takes videos now: while it runs, or lets members in. */
export function takesVideos(campaign: Times, now = timeOf(campaign)): boolean {
  const { joinStartTime, joinEndTime, startTime, endTime } = timesOf(campaign)
  return (startTime < now && now < endTime) || (joinStartTime < now && now < joinEndTime)
}

/** The label of the button at the foot; empty where there is nothing to say. */
export function joinLabel(campaign: Joinable, now = timeOf(campaign)): string {
  const { joinStartTime, joinEndTime, startTime, endTime } = timesOf(campaign)
  const over = (text: string) => (isChallenge(campaign) ? '查看挑战' : text)
  if (campaign.is_join === JOINED) {
    if (now < startTime) return '等待开始'
    return now > endTime ? over('活动已结束') : '开始挑战'
  }
  if (now < joinStartTime) return '报名尚未开始'
  if (now > joinEndTime) return over('报名已结束')
  if (now > joinStartTime && now < joinEndTime) return '马上报名'
  return now > endTime ? over('活动已结束') : ''
}

/** From the sign-up to the end; then only videos can still be seen. */
export function isOpen(campaign: Joinable, now = timeOf(campaign)): boolean {
  const { joinStartTime, endTime } = timesOf(campaign)
  return now > joinStartTime && now < endTime
}

export const showsButton = (campaign: Joinable, now = timeOf(campaign)) =>
  isOpen(campaign, now) || (isChallenge(campaign) && now > timesOf(campaign).endTime)

export function joinStep(campaign: Joinable, hasTeam: boolean, now = timeOf(campaign)): JoinStep {
  const { joinEndTime, startTime, endTime } = timesOf(campaign)
  if (campaign.is_join === JOINED) {
    if (now < startTime) return 'wait'
    if (isChallenge(campaign)) return 'videos'
    return now > endTime ? 'over' : 'run'
  }
  if (isChallenge(campaign) && now > joinEndTime) return 'videos'
  return isTeamChallenge(campaign) && !hasTeam ? 'team' : 'join'
}

export const isTeamChallenge = (campaign: Joinable) =>
  isChallenge(campaign) && campaign.rule?.type === TEAMS
