import { PAY_WAY } from '@/common/enums'
import type { OfferedWays } from '@/domains/paying/checkout'

const { ALIPAY, WXPAY, COIN, FUND, CARD } = PAY_WAY

/** How the machines of a venue can be paid. */
export const machineWays: OfferedWays = {
  [ALIPAY.value]: true,
  [WXPAY.value]: true,
  [COIN.value]: false,
  [FUND.value]: true,
  [CARD.value]: false,
}
