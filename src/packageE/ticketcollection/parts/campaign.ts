import { answerOf, type ApiResponse, noAnswer } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'

export interface TicketCollectionRecord {
  id: number
  actiontype: number
  /** 1: its tickets can be claimed and shown. */
  status: number
  actionname: string
  actionpic: string
  /** Addresses as JSON text. */
  actionpiclist?: string | null
  actionusername: string
  actionstarttime: string
  actiontips: string
  allnum: number
  nownum: number
  alreadycheck: number
  alreadyget: number
  starttime: string
  endtime: string
  /** Tickets are still checked at the entrance. */
  hadtime?: number | boolean
  /** The member who organises it. */
  bindid: number
  luckyuser?: { id: number; avatar: string; user_nickname: string } | null
  tips: string
  asktips: string
  rewardtips: string
}

export interface TicketCollectionEntrantRecord {
  id: number
  /** The member. */
  userid: number
  name: string
  pic: string
  workcompony: string
  /** Only the organiser gets it. */
  phone?: string
  num: number
  status: number
}

/** The member's ticket. */
export interface TicketClaimRecord {
  /** `CHECKED`: let in. */
  status: number
}

/** The member's ticket, or their entry in a vote contest. */
export type OwnRecord = Partial<TicketCollectionEntrantRecord> & TicketClaimRecord

export const CampaignKind = { tickets: 1, votes: 2 } as const
export const EntrantStatus = { approved: 1, waiting: 2, disqualified: 3 } as const
const CHECKED = 2

/** What the back end does with a campaign, by its numbers. */
export const Operation = {
  load: 1,
  logIn: 2,
  claim: 3,
  checkTicket: 4,
  edit: 5,
  vote: 6,
  enter: 7,
  judge: 8,
  draw: 9,
} as const

/** Asks for an operation; resolves with refusals too, and rejects where no answer came. */
export async function operate<Data = unknown>(
  type: number,
  fields: Record<string, unknown>,
): Promise<ApiResponse<Data>> {
  const url = `${config.host}/activity/ticket/opaction`
  const answer = answerOf(await request.post<Data>(url, { type, ...fields }))
  if (typeof answer?.code !== 'number') throw noAnswer()
  return answer
}

/** As `operate`; a refusal rejects with its message. */
export async function demand(type: number, fields: Record<string, unknown>): Promise<string> {
  const { code, msg } = await operate(type, fields)
  if (code !== 1) throw msg
  return msg
}

export function readBanners(text: string): string[] {
  try {
    const banners: unknown = JSON.parse(text)
    return Array.isArray(banners) ? banners.map(String) : []
  } catch {
    return []
  }
}

/** Why a ticket is no longer let in; empty while it is. */
export function ticketCover(
  { hadtime }: TicketCollectionRecord,
  ticket: TicketClaimRecord,
): string {
  if (!hadtime) return '活动验票已结束'
  return ticket.status === CHECKED ? '您的票已被核销' : ''
}

export function drawResult({ luckyuser }: TicketCollectionRecord, member: number): string {
  if (!luckyuser) return '未开奖'
  return luckyuser.id === member ? '恭喜您中奖了' : `用户id:${luckyuser.id}`
}

/** How the member stands in a vote contest. */
export function entryState(own?: OwnRecord): string {
  if (!own) return ''
  if (own.status === EntrantStatus.approved) return `我的票数:${own.num}`
  return own.status === EntrantStatus.waiting ? '等待审核' : '已被取消资格'
}

/** A long name does not fit on the poster. */
export const posterName = (name: string) => (name.length > 10 ? `${name.slice(0, 9)}...` : name)

export interface EntryForm {
  name: string
  phone: string
  workcompony: string
  pic: string
}

/** The first thing that an entry lacks. */
export function missingInEntry({ name, pic, phone, workcompony }: EntryForm): string | undefined {
  if (!name) return '姓名不能为空'
  if (!pic) return '请上传照片'
  if (phone.length !== 11) return '请输入正确手机号码'
  if (!workcompony) return '参赛单位不能为空'
}
