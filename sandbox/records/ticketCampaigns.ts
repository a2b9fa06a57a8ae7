/*
 * Keeps the ticket and voting campaigns with their tickets, entrants and votes, and builds the
 * record that a page shows. Tickets and entrants point to their campaign by campaign_id, and the
 * record's counts are worked out from the tickets at each call instead of being stored. The
 * organiser's login and the lucky member's id stay on the stored campaign and are taken out or
 * replaced on the way to the page.
 */
import type {
  TicketCollectionRecord,
  TicketCollectionEntrantRecord,
} from '../../src/packageE/ticketcollection/parts/campaign.ts'
import { refuse } from '../answers.ts'
import { Collection, type Kept } from './collection.ts'
import { type Member, members } from './members/members.ts'
import { photo } from './pictures.ts'
import { day, moment } from './seeded.ts'

export const CampaignKind = { tickets: 1, votes: 2 } as const
export const TicketStatus = { claimed: 1, checked: 2 } as const
export const EntrantStatus = { approved: 1, waiting: 2, disqualified: 3 } as const

/** Members claim tickets for a competition, or vote for those who have entered. */
export interface TicketCampaign extends Kept<
  TicketCollectionRecord,
  'actionpiclist' | 'nownum' | 'alreadycheck' | 'alreadyget' | 'hadtime' | 'luckyuser'
> {
  /**
   * A list here; the page's record carries it as JSON text, or null when it is empty.
   */
  actionpiclist: string[]
  /** Until when tickets are checked at the entrance. */
  checked_until: string
  account: string
  password: string
  /**
   * The drawn member's id; when no member is found under it, the record's luckyuser is null.
   */
  lucky_id: number
}

interface Ticket {
  id: number
  campaign_id: number
  member_id: number
  status: number
}

export interface Entrant extends Required<TicketCollectionEntrantRecord> {
  campaign_id: number
}

interface EntrantVote {
  id: number
  campaign_id: number
  member_id: number
  day: string
}

/**
 * What the seeded campaigns share. The slice to 16 characters cuts the seconds off, leaving
 * "yyyy-MM-dd HH:mm", while checked_until keeps them because it is compared with moment() as text.
 */
const both = () => ({
  status: 1,
  starttime: moment(-3, '09:00').slice(0, 16),
  endtime: moment(12, '18:00').slice(0, 16),
  checked_until: moment(14, '21:00'),
  bindid: 0,
  password: 'lanling123',
  lucky_id: 0,
})

export const ticketCampaigns = new Collection<TicketCampaign>(() => [
  {
    ...both(),
    actiontype: CampaignKind.tickets,
    actionname: '澄屿杯羽毛球公开赛决赛领票',
    actionpic: photo('badminton', 1201),
    actionpiclist: [],
    actionusername: '澄屿市羽毛球协会',
    actionstarttime: `${day(14)} 14:00`,
    actiontips: '男单、女单与混双决赛，现场抽取幸运观众。',
    allnum: 200,
    account: 'ticket-desk',
    tips: '每人限领一张，凭入场券二维码入场。\n开赛前三十分钟停止检票。',
    asktips: '',
    rewardtips: '',
  },
  {
    ...both(),
    actiontype: CampaignKind.votes,
    actionname: '职工运动之星评选',
    actionpic: photo('stadium', 1202),
    actionpiclist: [photo('stadium', 1202), photo('running', 1203), photo('basketball', 1204)],
    actionusername: '澄屿市总工会',
    actionstarttime: `${day(12)} 18:00`,
    actiontips: '为身边爱运动的同事投上一票。',
    allnum: 0,
    account: 'vote-desk',
    tips: '每人每天可投三票，可以投给同一位选手。',
    asktips: '须为在职职工，照片应为本人近照。',
    rewardtips: '第一名：运动手表一只\n第二至第五名：健身月卡一张',
  },
])

const COMPANIES = ['澄屿港务集团', '海岛供电所', '滨海医院', '城西学校', '翎动体育']

/**
 * The slice skips the first member and takes up to 14. Votes fall by 7 a place, from 96 down to 96
 * - 13 * 7 = 5, so they stay above zero; a longer slice would soon go below it. The sixth entrant
 * is still waiting for approval.
 */
export const entrants = new Collection<Entrant>(() =>
  members.all.slice(1, 15).map(({ id, user_nickname, avatar, mobile }, index) => ({
    campaign_id: 2,
    userid: id,
    name: user_nickname,
    pic: avatar,
    workcompony: COMPANIES[index % COMPANIES.length]!,
    phone: mobile,
    num: 96 - index * 7,
    status: index === 5 ? EntrantStatus.waiting : EntrantStatus.approved,
  })),
)

/**
 * Every fifth ticket, from the first on, is already checked: with 19 members that makes 4 checked
 * and 15 claimed.
 */
export const tickets = new Collection<Ticket>(() =>
  members.all.slice(3, 22).map(({ id: member_id }, index) => ({
    campaign_id: 1,
    member_id,
    status: index % 5 ? TicketStatus.claimed : TicketStatus.checked,
  })),
)

export const entrantVotes = new Collection<EntrantVote>()

export const ticketCampaignOf = (id: number): TicketCampaign =>
  ticketCampaigns.get(id) ?? refuse('该活动不存在')

/**
 * A bindid of 0 means that no organiser is bound, so nobody passes, and neither does a missing
 * member.
 */
export const isOrganiser = ({ bindid }: TicketCampaign, member?: Member) =>
  Boolean(bindid && bindid === member?.id)

export const ticketsOf = ({ id }: TicketCampaign) =>
  tickets.filter(({ campaign_id }) => campaign_id === id)

export const entrantsOf = ({ id }: TicketCampaign) =>
  entrants.filter(({ campaign_id }) => campaign_id === id)

/** What the page shows of a campaign. */
export function ticketCampaignRecord(campaign: TicketCampaign) {
  // Account and password are named here just to keep them out of the spread record. A new private
  // field of the campaign must be added to this list, or it will reach the page.
  const { account: _account, password: _password, lucky_id, checked_until, ...record } = campaign
  // These tickets give three figures: 200 tickets with 19 claimed leave nownum at 181. A voting
  // campaign has allnum 0, and the lower bound of 0 keeps its figure from going negative.
  const claimed = ticketsOf(campaign)
  const lucky = members.get(lucky_id)
  return {
    ...record,
    actionpiclist: record.actionpiclist.length ? JSON.stringify(record.actionpiclist) : null,
    nownum: Math.max(0, record.allnum - claimed.length),
    alreadyget: claimed.length,
    alreadycheck: claimed.filter(({ status }) => status === TicketStatus.checked).length,
    hadtime: checked_until > moment() ? 1 : 0,
    luckyuser: lucky
      ? { id: lucky.id, avatar: lucky.avatar, user_nickname: lucky.user_nickname }
      : null,
  }
}
