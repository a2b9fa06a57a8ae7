import { computed, reactive, toRefs } from 'vue'
import { ORDER_TYPE, PAY_WAY } from '@/common/enums'
import type { HandOff, OfferedWays } from '@/domains/paying/checkout'
import { toFixed } from '@/values/numbers'
import { priceOrder, type FundTerms } from './amounts'
import { coinLimits, type CoinDiscount } from './coins'
import type { CouponRecord } from '@/domains/paying/coupon'
import { askCoins, askCoupons, askFund, type CouponTab } from './offers'

const { COIN, FUND, CARD } = PAY_WAY
const { INSTRUCTOR_PERSONAL, INSTRUCTOR_TEAM } = ORDER_TYPE
const MONEY: OfferedWays = { 1: true, 2: true }

/** One purchase before it is an order: how many, what the member takes off it, and what is left to pay. */
export function purchase(handOff: HandOff) {
  const { orderInfo, goodsInfo } = handOff
  const payWay = goodsInfo.payWay ?? MONEY
  const offered = Object.keys(payWay).filter((way) => payWay[Number(way)])
  const isCardOnly = offered.join() === String(CARD.value)

  const choices = reactive({
    goodsNum: 1,
    remark: '',
    currentCoupon: undefined as CouponRecord | undefined,
    chosenCoins: 0,
    /** 1: the sports fund pays. */
    useStaffType: 0,
  })

  const offers = reactive({
    couponTabs: [
      { name: '可用优惠券', list: [] },
      { name: '不可用优惠券', list: [] },
    ] as CouponTab[],
    coinDiscount: { rate: 0.01 } as CoinDiscount,
    /** Undefined until it is known, and where no fund can pay. */
    fund: undefined as FundTerms | undefined,
    loading: false,
    /** What could not be loaded: without it, the price may be higher than it should be. */
    missing: [] as string[],
  })

  const allprice = computed(() => toFixed((Number(goodsInfo.price) || 0) * choices.goodsNum))
  const total = computed(() => Number(allprice.value))

  const limits = computed(() => coinLimits(total.value, offers.coinDiscount))
  const coinRate = computed(() => Number(toFixed(Number(offers.coinDiscount.rate))))
  const offersCoins = computed(() => {
    const { maxCoin, rateCoin } = limits.value
    return Boolean(payWay[COIN.value] && offers.coinDiscount.discount && maxCoin >= rateCoin)
  })
  /** Fewer goods can allow fewer coins. */
  const useCoin = computed(() =>
    offersCoins.value ? Math.min(choices.chosenCoins, limits.value.maxCoin) : 0,
  )
  const useCoinPrice = computed(() => useCoin.value * coinRate.value)

  const showCoupon = computed(
    () => !choices.useStaffType && offers.couponTabs.some(({ list }) => list.length),
  )

  const amounts = computed(() =>
    priceOrder(total.value, {
      coins: useCoinPrice.value,
      coupon: Number(choices.currentCoupon?.money) || 0,
      fund: choices.useStaffType ? offers.fund : undefined,
    }),
  )

  /** A member card pays an order whole: not one that a coupon, coins or the fund take from. */
  const waysLeft = computed<OfferedWays>(() => {
    const isWhole = !choices.currentCoupon && !useCoin.value && !choices.useStaffType
    return { ...payWay, [CARD.value]: Boolean(payWay[CARD.value]) && isWhole }
  })

  async function loadCoupons() {
    offers.couponTabs = await askCoupons(handOff, allprice.value)
  }
  /** Coins that cannot pay anyway are not missed. */
  async function loadCoins() {
    const asked = askCoins(handOff)
    const discount = await (payWay[COIN.value] ? asked : asked.catch(() => undefined))
    if (discount) offers.coinDiscount = discount
  }
  /** The fund pays by default, unless the member has taken a coupon meanwhile. */
  async function loadFund() {
    const isNew = !offers.fund
    offers.fund = await askFund(handOff)
    if (offers.fund && isNew && !choices.currentCoupon) choices.useStaffType = 1
  }

  /** Loads what can be taken off; called again, it may find what was missing. */
  async function load() {
    if ([INSTRUCTOR_PERSONAL.value, INSTRUCTOR_TEAM.value].includes(orderInfo.type)) return
    const asked = {
      优惠券: !isCardOnly && loadCoupons(),
      翎币: loadCoins(),
      运动基金: Boolean(payWay[FUND.value]) && loadFund(),
    }
    offers.loading = true
    const outcomes = await Promise.allSettled(Object.values(asked))
    offers.missing = Object.keys(asked).filter((_, index) => outcomes[index]?.status === 'rejected')
    offers.loading = false
  }

  /** What the back end is asked for. The fund pays nothing that the member has not seen here. */
  function submission(address_id?: number): Record<string, unknown> {
    const { remark, goodsNum, currentCoupon } = choices
    const use_fund = Number(amounts.value.fundPaid > 0)
    return {
      ...orderInfo,
      ...(address_id && { address_id }),
      ...(remark && { remark }),
      number: goodsNum,
      ...(useCoin.value && { coin: useCoin.value }),
      use_fund,
      ...(currentCoupon && !use_fund && { member_coupon_id: currentCoupon.member_coupon_id }),
    }
  }

  return reactive({
    orderInfo,
    goodsInfo,
    isCardOnly,
    ...toRefs(choices),
    ...toRefs(offers),
    allprice,
    limits,
    coinRate,
    offersCoins,
    useCoin,
    useCoinPrice,
    showCoupon,
    amounts,
    waysLeft,
    load,
    submission,
  })
}
