/*
 * Runs the campaigns: listing, joining, ranking, teams and the delivery details for prizes.
 * Joining writes the member into the campaign's own joined list, and addPrize later reads that
 * list to decide who may claim. Teams have to exist before a member can join a team challenge,
 * since join only accepts a team the member created. Prize details are added once per member and
 * campaign and changed through editPrize afterwards.
 */
import { answers, refuse, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import { ownAddress } from '../records/addresses.ts'
import {
  campaignTeams,
  organizes,
  prizeDeliveries,
  teamRecord,
} from '../records/campaignEntries.ts'
import { campaignRanking, campaignRecord, campaignRunRecords } from '../records/campaignFigures.ts'
import { campaignOf, campaigns, CampaignType, TEAMS } from '../records/campaigns.ts'
import { lotteries } from '../records/marketing/lotteries.ts'
import { setMark } from '../records/marks.ts'
import { moment } from '../records/seeded.ts'

/**
 * Finds the campaign by the id in the named field; prize calls send it as campaign_id.
 */
const named = (call: Call, name = 'id') => campaignOf(call.number(name, '请选择活动'))

/** The campaigns of a subject, or those of a type. */
function lists(call: Call) {
  const subject = call.number('subject_id')
  // The type is asked for only without a subject, so a call that names a subject need not send
  // one.
  const type = subject ? 0 : call.number('type', '请选择活动类型')
  const found = campaigns.filter((one) =>
    subject ? one.subject_id === subject : one.type === type,
  )
  return call.listPage(found.map((campaign) => campaignRecord(campaign, call.visitor)))
}

function join(call: Call) {
  const { member } = call
  const { joined, join_start_time, join_end_time, type, rule } = named(call)
  if (joined.includes(member.id)) refuse('您已报名该活动')
  // Both ends of the period count: joining at exactly the start or end time is accepted.
  if (moment() < join_start_time) refuse('报名尚未开始')
  if (moment() > join_end_time) refuse('报名已结束')
  // Only a challenge played in teams needs a team; for other campaigns a team_id is ignored.
  if (type === CampaignType.challenge && rule.type === TEAMS) {
    const team = campaignTeams.get(call.number('team_id', '请选择参赛队伍'))
    if (team?.member_id !== member.id) refuse('请选择自己的队伍')
  }
  // joined is the campaign's own list, not a copy, so the mark stays on the campaign. It comes
  // after the checks, so a refused call leaves no mark.
  setMark(joined, member, true)
  return succeed('报名成功')
}

function ranking(call: Call) {
  const rows = campaignRanking(named(call))
  // Searched in the full ranking before it is paged, so members see their own place even when it
  // lies on another page. Without a match it is an empty object.
  const self = rows.find(({ member_id }) => member_id === call.visitor?.id) ?? {}
  return { self, ...call.dataPage(rows, 20) }
}

function addTeam(call: Call) {
  const { member } = call
  const name = call.text('name', '请填写队伍名称')
  const organize_id = call.number('organize_id', '请选择地区')
  if (!organizes.some(({ id }) => id === organize_id)) refuse('请选择地区')
  // Team names are unique across all campaigns and members, because a team belongs to no campaign.
  if (campaignTeams.find((team) => team.name === name)) refuse('该队伍名称已被使用')
  campaignTeams.add({ member_id: member.id, name, organize_id })
}

const ownPrize = (call: Call, campaign_id: number) =>
  prizeDeliveries.find((one) => one.member_id === call.member.id && one.campaign_id === campaign_id)

const prizeFields = (call: Call) => ({
  address_id: ownAddress(call.member, call.text('address_id', '请选择收货地址')).id,
  remark: call.text('remark', '请填写备注'),
})

function addPrize(call: Call) {
  const { member } = call
  const { id: campaign_id, joined } = named(call, 'campaign_id')
  if (!joined.includes(member.id)) refuse('您还没有报名该活动')
  // One claim per member and campaign; ownPrize relies on this when it takes the first match.
  if (ownPrize(call, campaign_id)) refuse('您已填写过领奖信息')
  prizeDeliveries.add({ campaign_id, member_id: member.id, ...prizeFields(call) })
}

function editPrize(call: Call) {
  const prize = prizeDeliveries.get(call.number('id', '缺少领奖信息编号'))
  if (prize?.member_id !== call.member.id) return refuse('没有找到领奖信息')
  // Replaces only address and remark, so a claim cannot move to another campaign or member.
  Object.assign(prize, prizeFields(call))
}

/** The campaign whose members can draw prizes. */
const DRAWN_CAMPAIGN = 3

const drawnLottery = () => {
  // Takes the first lottery, so the collection must hold at least one.
  const { id, tag_id } = lotteries.all[0]!
  return { id, tag_id }
}

export default answers({
  main: {
    '/campaign/campaign/lists': lists,
    '/campaign/campaign/detail': (call) => campaignRecord(named(call), call.visitor),
    '/campaign/campaign/join': join,
    '/campaign/campaign/rank': ranking,
    '/campaign/campaign/pageRecords': (call) =>
      call.dataPage(campaignRunRecords(call.member, named(call))),
    '/campaign/organize/lists': () => organizes,
    '/campaign/team/lists': (call) =>
      call.listPage(
        campaignTeams.filter(({ member_id }) => member_id === call.member.id).map(teamRecord),
        100,
      ),
    '/campaign/team/add': addTeam,
    '/campaign/address/detail': (call) => ownPrize(call, named(call, 'campaign_id').id),
    '/campaign/address/add': addPrize,
    '/campaign/address/edit': editPrize,
    '/v1/activity/lottery/detail': (call) =>
      call.number('activity_id') === DRAWN_CAMPAIGN ? drawnLottery() : null,
  },
})
