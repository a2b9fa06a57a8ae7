export interface CardVenue {
  id: number
  name: string
  thumbnail?: string
  address?: string
}

/** A venue's card that the member holds. */
export interface OwnedCard {
  id: number
  /** 1 stored value, 2 for a time, 3 for a number of uses. */
  card_type: number
  status: number | string
  card?: { name: string }
  expire_time?: string
  from_venue?: { name: string } | null
  balance?: number
  day?: number
  times?: number
  /** Where the card counts. */
  support_venue?: CardVenue[]
}

export interface SuperCard {
  id?: number
  end_time?: string
  /** 1 bought by an order, 2 had for a gift card. */
  type?: number
}

export const STOPPED = -1
export const ON_LEAVE = 2

/** What stands behind the name of a card that does not simply count. */
const memberCardMap: Record<number, string> = { '-2': '过期', '-1': '停卡', 0: '未开卡', 2: '请假' }

export function cardName({ card, status }: OwnedCard): string {
  const label = status === '' ? undefined : memberCardMap[Number(status)]
  return `${card?.name ?? ''}${label ? `(${label})` : ''}`
}

/** What kind of card it is, and how much is left. */
export function cardContent({ card_type, balance, day, times }: OwnedCard): string {
  if (card_type === 1) return `类型：储值卡丨余额：¥${balance ?? ''}`
  if (card_type === 2) return `类型：时效卡丨${day ?? ''}天`
  return card_type === 3 ? `类型：次数卡丨${times ?? ''}次` : ''
}

/** The link to where the card counts; none when nobody knows. */
export function venueLink({ support_venue: venues = [] }: OwnedCard): string {
  if (venues.length > 1) return '查看适用多个场馆'
  return venues.length ? '查看适用场馆落地页' : ''
}
