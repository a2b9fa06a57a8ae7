/*
 * Runs campaigns that either give out tickets or collect votes for entrants, all through one path
 * whose `type` number picks the operation. Members claim tickets, enter and vote; organisers check
 * tickets, edit, judge entrants and draw a winner, each after passing `managed`. Tickets, entrants
 * and ballots are kept in their own collections and point back to the campaign by its id.
 */
import { answers, refuse, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import { day, moment, Seeded } from '../records/seeded.ts'
import {
  CampaignKind,
  type Entrant,
  entrants,
  entrantsOf,
  EntrantStatus,
  entrantVotes,
  isOrganiser,
  type TicketCampaign,
  ticketCampaignOf,
  ticketCampaignRecord,
  tickets,
  ticketsOf,
  TicketStatus,
} from '../records/ticketCampaigns.ts'

const VOTES_A_DAY = 3
const MOST_PICTURES = 9
/**
 * A 1 followed by exactly ten digits, without spaces or a country code.
 */
const MOBILE = /^1\d{10}$/

const named = (call: Call) => ticketCampaignOf(call.number('actionid', '请选择活动'))

/** The campaign that the member organises; others are refused. */
function managed(call: Call, campaign = named(call)): TicketCampaign {
  return isOrganiser(campaign, call.member) ? campaign : refuse('您不是该活动的管理员')
}

function load(call: Call) {
  const { member } = call
  // This operation names the campaign by `id`, where those using `named` send `actionid`.
  const campaign = ticketCampaignOf(call.number('id', '请选择活动'))
  const data = ticketCampaignRecord(campaign)
  // A ticket campaign answers with the viewer's own ticket and no list; a voting one adds a page
  // of entrants.
  if (campaign.actiontype === CampaignKind.tickets) {
    const info = ticketsOf(campaign).find(({ member_id }) => member_id === member.id)
    return { data, info: info ?? null, list: null }
  }
  const all = entrantsOf(campaign)
  const isManager = isOrganiser(campaign, member)
  /** Only the organiser calls the entrants. */
  const shown = ({ phone, ...entrant }: Entrant) => (isManager ? { ...entrant, phone } : entrant)
  // Searched in the full records, so entrants still find their own phone number in `info`.
  const info = all.find(({ userid }) => userid === member.id)
  return { data, info: info ?? null, list: call.dataPage(all.map(shown)) }
}

function logIn(call: Call) {
  const { member } = call
  const campaign = named(call)
  const [account, password] = [call.text('userid'), call.text('password')]
  if (account !== campaign.account || password !== campaign.password) refuse('账号不存在或密码错误')
  // Binds the campaign to one member; a later login by another replaces the earlier one.
  campaign.bindid = member.id
  return succeed('登录成功')
}

function checkPeriod({ status, starttime, endtime }: TicketCampaign) {
  // The moments are compared as text, which works only while all share one format that runs from
  // year down to the smallest unit. Both ends of the period still count as inside.
  const now = moment()
  if (status !== 1 || now < starttime || now > endtime) refuse('不在活动时间内')
}

/**
 * The checks run from the most personal to the general: someone who has a ticket is told so even
 * after the period ends or the tickets run out.
 */
function claim(call: Call) {
  const { member } = call
  const campaign = named(call)
  if (campaign.actiontype !== CampaignKind.tickets) refuse('该活动不能领券')
  const claimed = ticketsOf(campaign)
  if (claimed.some(({ member_id }) => member_id === member.id)) refuse('您已领券')
  checkPeriod(campaign)
  if (claimed.length >= campaign.allnum) refuse('票已领完')
  tickets.add({ campaign_id: campaign.id, member_id: member.id, status: TicketStatus.claimed })
  return succeed('领券成功')
}

function checkTicket(call: Call) {
  const campaign = managed(call)
  const holder = Number(call.text('userid', '二维码无效'))
  // The scanned code yields the holder's member id, not a ticket number, which is enough because
  // `claim` allows one ticket per member.
  const ticket = ticketsOf(campaign).find(({ member_id }) => member_id === holder)
  if (!ticket) return refuse('没有找到该用户的入场券')
  // Checking has its own deadline, apart from the period in which tickets can be claimed.
  if (campaign.checked_until < moment()) refuse('活动验票已结束')
  if (ticket.status === TicketStatus.checked) refuse('该票已被核销')
  ticket.status = TicketStatus.checked
  return succeed('核销成功')
}

function edit(call: Call) {
  const campaign = managed(call)
  const { values } = call
  // Fields that were not sent stay as they are, while a tip sent empty is cleared.
  for (const name of ['tips', 'asktips', 'rewardtips'] as const) {
    if (name in values) campaign[name] = call.text(name)
  }
  if ('actionname' in values) campaign.actionname = call.text('actionname', '请输入活动名称')
  if ('actionpiclist' in values) {
    // Pictures after the ninth are dropped without a refusal.
    campaign.actionpiclist = call.list<string>('actionpiclist').slice(0, MOST_PICTURES)
  }
  return succeed('更新成功')
}

function vote(call: Call) {
  const { member } = call
  const campaign = named(call)
  checkPeriod(campaign)
  const chosen = call.number('touserid', '请选择选手')
  const entrant = entrantsOf(campaign).find(({ userid }) => userid === chosen)
  // Covers both an unknown entrant and one not approved, as the missing status never equals the
  // approved one.
  if (entrant?.status !== EntrantStatus.approved) return refuse('不能给该选手投票')
  const ballot = { campaign_id: campaign.id, member_id: member.id, day: day() }
  const isSame = (one: typeof ballot) =>
    one.campaign_id === ballot.campaign_id && one.member_id === member.id && one.day === ballot.day
  // The limit counts a member's votes in the whole campaign on one day: two for one entrant and
  // one for another use up all three.
  if (entrantVotes.filter(isSame).length >= VOTES_A_DAY) refuse('今日投票已超额')
  entrantVotes.add(ballot)
  // The ballot doesn't say whom it was for, so the entrant's tally must be raised together with
  // it.
  entrant.num += 1
  return succeed('投票成功')
}

function enter(call: Call) {
  const { member } = call
  const campaign = named(call)
  if (campaign.actiontype !== CampaignKind.votes) refuse('该活动不能报名')
  // Looks at no status, so a waiting or disqualified entrant can't enter again either.
  if (entrantsOf(campaign).some(({ userid }) => userid === member.id)) refuse('您已报名')
  const phone = call.text('phone', '请输入正确手机号码')
  if (!MOBILE.test(phone)) refuse('请输入正确手机号码')
  entrants.add({
    campaign_id: campaign.id,
    userid: member.id,
    name: call.text('name', '姓名不能为空'),
    pic: call.text('pic', '请上传照片'),
    workcompony: call.text('workcompony', '参赛单位不能为空'),
    phone,
    num: 0,
    status: EntrantStatus.waiting,
  })
  return succeed('报名成功，请等待审核')
}

function judge(call: Call) {
  const entrant = entrants.get(call.number('id', '请选择选手')) ?? refuse('没有找到该选手')
  // The campaign is taken from the entrant and not from the call, so organising one campaign gives
  // no say over the entrants of another.
  managed(call, ticketCampaignOf(entrant.campaign_id))
  const status = call.number('status')
  // The number comes from the page, so it must be one of the known states before it is stored.
  if (!Object.values<number>(EntrantStatus).includes(status)) refuse('状态错误')
  entrant.status = status
  return succeed(status === EntrantStatus.disqualified ? '已取消资格' : '操作成功')
}

function draw(call: Call) {
  const campaign = managed(call)
  // The stored winner doubles as the mark that the draw is done; a second draw is refused.
  if (campaign.lucky_id) refuse('已抽取过幸运观众')
  const claimed = ticketsOf(campaign)
  if (!claimed.length) refuse('还没有人领券')
  // Seeded with the current moment, so the pick depends on when the draw is made. The list can't
  // be empty here.
  campaign.lucky_id = new Seeded(moment()).pick(claimed).member_id
  return succeed('抽取成功')
}

/** What the page can ask for, by its numbers. */
const operations: Record<number, (call: Call) => unknown> = {
  1: load,
  2: logIn,
  3: claim,
  4: checkTicket,
  5: edit,
  6: vote,
  7: enter,
  8: judge,
  9: draw,
}

export default answers({
  main: {
    '/activity/ticket/opaction': (call) => {
      const operation = operations[call.number('type')] ?? refuse('操作类型错误')
      return operation(call)
    },
  },
})
