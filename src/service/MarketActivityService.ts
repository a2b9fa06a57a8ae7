import { ApiInfo } from '@/common/apiInfo'
import type { ApiEntry } from '@/common/apiInfo/types'
import { ServiceBase, type Fields } from './ServiceBase'

const { MarketActivity: market } = ApiInfo

/** Venue coupons, flash sales, rebates, group buys, lotteries and payments on the spot. */
class MarketActivityServiceClass extends ServiceBase {
  getVenueCouponList = this.reads(market.couponList)
  getCoupon = this.sends(market.getCoupon)
  getMyCouponList = this.reads(market.getMyCouponList)
  getVaildCouponList = this.reads(market.getVaildCouponList)
  getHotRecommend = this.reads(market.HotRecommend)
  getRecommendFlashSale = () => this.Find(market.recommendFlashSale, {})
  getRecommendGroupBuy = () => this.Find(market.recommendGroupBuy, {})
  getRecommendRebate = () => this.Find(market.recommendRebate, {})

  getFlashSaleList = this.reads(market.getFlashSaleList)
  getFlashSaleDetail = this.reads(market.getFlashSaleDetail)
  getFlashSaleBuyerList = this.reads(market.getFlashSaleBuyerList)
  submitFlashSaleOrder = this.sends(market.submitFlashSaleOrder)
  getFlashSaleOrderDetail = this.reads(market.getFlashSaleOrderDetail)
  checkFlashSaleOrderPayState = this.sends(market.checkFlashSaleOrderPayState)
  payFlashSaleOrder = this.sends(market.payFlashSaleOrder)
  cancelFlashSaleOrder = this.sends(market.cancelFlashSaleOrder)
  getFlashSaleOrderList = this.reads(market.getFlashSaleOrderList)

  getRebateList = this.reads(market.getRebateList)
  getRebateDetail = this.reads(market.getRebateDetail)
  getRebateBuyerList = this.reads(market.getRebateBuyerList)
  getRebateRank = this.reads(market.getRebateRank)
  submitRebateOrder = this.sends(market.submitRebateOrder)
  getRebateOrderList = this.reads(market.getRebateOrderList)
  getRebateOrderDetail = this.reads(market.getRebateOrderDetail)
  checkRebateOrderPayState = this.sends(market.checkRebateOrderPayState)
  payRebateOrder = this.sends(market.payRebateOrder)
  cancelRebateOrder = this.sends(market.cancelRebateOrder)

  getGroupBuyList = this.reads(market.getGroupBuyList)
  getGroupBuyDetail = this.reads(market.getGroupBuyDetail)
  groupBuyStart = this.sends(market.groupBuyStart)
  groupBuyJoin = this.sends(market.groupBuyJoin)
  groupBuyPay = this.sends(market.groupBuyPay)
  groupBuyCheckPayState = this.sends(market.groupBuyCheckPayState)
  groupBuyGetBuyerList = this.sends(market.groupBuyGetBuyerList)
  groupBuyOrderState = this.sends(market.groupBuyOrderState)
  groupBuyTeamState = this.sends(market.groupBuyTeamState)
  groupBuyOrderList = this.sends(market.groupBuyOrderList)
  groupBuyOrderRefund = this.sends(market.groupBuyOrderRefund)
  groupBuyOrderCancelRefund = this.sends(market.groupBuyOrderCancelRefund)
  groupBuyOrderCancel = this.sends(market.groupBuyOrderCancel)
  groupBuyOrderDelete = this.sends(market.groupBuyOrderDelete)

  lotteryLately = this.reads(market.lotteryLately)
  lotteryStart = this.sends(market.lotteryStart)
  lotteryGet = this.sends(market.lotteryGet)
  lotteryLeftTimes = this.reads(market.lotteryLeftTimes)
  lotteryGift = this.reads(market.lotteryGift)
  lotteryInvite = this.sends(market.lotteryInvite)
  lotteryRecommend = () => this.Find(market.lotteryRecommend, { is_recommend: 1 })

  flashSubmit = this.sends(market.flashSubmit)
  flashPay = this.sends(market.flashPay)
  flashPayState = this.sends(market.flashPayState)
  flashPayOrderInfo = this.sends(market.flashPayOrderInfo)
  flashPayCancel = this.sends(market.flashPayCancel)
  flashList = this.sends(market.flashPayList)
  lotteryOrder = this.sends(market.lotteryOrder)

  private reads(entry: ApiEntry) {
    return (values: Fields = {}) => this.Find(entry, { ...values })
  }

  private sends(entry: ApiEntry) {
    return (values: Fields = {}) => this.Post(entry, { ...values })
  }
}

export const MarketActivityService = new MarketActivityServiceClass()
