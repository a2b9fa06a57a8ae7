import type { GoodsEvaluationRecord } from './evaluation'

/** Goods on sale in the mall. Amounts are in yuan. */
export interface MallGoodsRecord {
  id: number
  /** A value of `GoodsKind`. */
  type: number
  name: string
  remark?: string
  price: number | string
  original_price?: number | string
  /** 0 or less: sold out. */
  stock: number
  /** Of the last month. */
  sales?: number
  /** Several pictures of shop goods, else one. */
  images?: string | string[]
  /** Pictures that describe it. */
  content?: string[]
  /** Whether the viewer keeps it among the favourites. */
  follow?: boolean | number
  evaluatelistnum?: number
  evaluatelist?: GoodsEvaluationRecord[]
  /** The shop that sells it. */
  zqid?: number
}

export const GoodsKind = { shop: 1, course: 2, single: 3 } as const

export const goodsPictures = ({ images }: Pick<MallGoodsRecord, 'images'>): string[] =>
  [images ?? []].flat().filter(Boolean)
