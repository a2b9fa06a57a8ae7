export interface Reason {
  id: number
  name: string
}

const numbered = (first: number, names: string[]): Reason[] =>
  names.map((name, index) => ({ id: first + index, name }))

/** Why a buyer wants money back, by the kind of after-sale. */
export const reasons: Record<number, Reason[]> = {
  1: numbered(1, [
    '不想要了',
    '商品款式选错了',
    '收货地址/手机号填错了',
    '有优惠未使用',
    '缺货',
    '其他原因',
  ]),
  2: numbered(11, [
    '不想要了',
    '不喜欢、效果不好',
    '商品与描述不符',
    '质量问题',
    '收到商品少件',
    '商品破损或污渍',
    '商家发错货',
    '其它原因',
  ]),
}
