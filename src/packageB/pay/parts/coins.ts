/** What the back end says about paying with coins. */
export interface CoinDiscount {
  /** The member's coins. */
  coin?: number | string
  /** What a coin is worth, in yuan. */
  rate: number | string
  /** The largest share of the total that coins may pay. */
  discount?: number | string
}

export interface CoinLimits {
  hasCoin: number
  maxCoin: number
  /** The smallest number: what one yuan costs. */
  rateCoin: number
}

export const CoinChoice = { none: 0, most: 1, own: 2 } as const

export function coinLimits(total: number, { coin, rate, discount }: CoinDiscount): CoinLimits {
  const most = (total * Number(discount ?? 0)) / Number(rate)
  return {
    hasCoin: Math.floor(Number(coin ?? 0)),
    maxCoin: Math.floor(Number(most.toFixed(2))),
    rateCoin: Math.round(1 / Number(rate)),
  }
}

/** The coins that a choice comes to, and what the member is told about it; too few are refused. */
export function chooseCoins(
  choice: number,
  own: number,
  { hasCoin, maxCoin, rateCoin }: CoinLimits,
): { coins: number; message?: string; refused?: boolean } {
  if (choice === CoinChoice.none) return { coins: 0 }
  const asked = choice === CoinChoice.own ? own : maxCoin
  if (asked < rateCoin) return { coins: 0, message: `至少使用${rateCoin}个翎币`, refused: true }
  if (Math.min(asked, maxCoin) > hasCoin) {
    return { coins: hasCoin, message: '使用翎币数超出剩余翎币，已改为使用所有剩余翎币' }
  }
  if (asked > maxCoin) {
    return { coins: maxCoin, message: '超出最大使用个数，帮你使用最大额度' }
  }
  return { coins: asked }
}
