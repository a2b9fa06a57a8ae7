/** A prize: a cell of the grid, a sector of the wheel or a gift. */
export interface LotteryGood {
  id: number
  good_name: string
  image: string
  /** Shown as the result, in place of words. */
  res_image?: string
  /** The highest comes first. */
  list_order: number
  /** -1: the cell that starts the draw. */
  good_id?: number
}

export interface LotteryRecord {
  id: number
  name: string
  /** A value of `LotteryType`. */
  type: number
  /** A value of `DrawType`. */
  draw_type: number
  description: string
  rule_description: string
  /** A value of `AddressType`. */
  address_type: number
  /** Metres. */
  position_range: number
  latitude: number | string
  longitude: number | string
  address: string
  tag?: { background_up?: string; background_down?: string }
  share?: { thumbnail?: string; image?: string } | null
  /** Absent once the lottery has ended. */
  goods_list?: LotteryGood[]
}

export const LotteryType = { grid: 1, wheel: 2, gifts: 3 } as const

export const DrawType = { member: 1, child: 2 } as const

/** Where a member must be: anywhere, near the lottery's point, or anywhere as long as it is known. */
export const AddressType = { none: 0, near: 1, known: 2 } as const

export const START = -1

const startCell: LotteryGood = {
  id: START,
  good_id: START,
  good_name: '开始\n抽奖',
  image: '',
  list_order: 0,
}

const CENTRE = 4

export function sortGoods(goods: LotteryGood[], type: number): LotteryGood[] {
  const sorted = goods.toSorted((one, other) => Number(other.list_order) - Number(one.list_order))
  return type === LotteryType.grid ? sorted.toSpliced(CENTRE, 0, startCell) : sorted
}

/** The cells round the centre of the grid, clockwise from the corner at the top left. */
export const RING = [0, 1, 2, 5, 8, 7, 6, 3]

/** Where the board shows a prize; -1 where it does not. */
export function boardIndex(goods: LotteryGood[], id: number | string, type: number): number {
  const index = goods.findIndex((good) => String(good.id) === String(id))
  return type === LotteryType.grid ? RING.indexOf(index) : index
}

/** The words below a prize that was won; a picture of its own says it without. */
export function prizeWords({ res_image, good_name }: LotteryGood, type: number, at = 0): string {
  if (res_image) return ''
  if (type !== LotteryType.grid) return good_name
  return at % 2 === 1 ? '谢谢参与' : `恭喜你获得${good_name}`
}
