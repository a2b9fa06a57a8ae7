/*
 * Tells `sell` how mall orders are offered, paid and cancelled, and handles purchases with coins.
 * One order type covers ordinary goods, team classes and membership, so each handler first works
 * out which it has. Stock is checked while the offer is built but taken only on payment, so an
 * unpaid order reserves nothing.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { addressRecord, ownAddress } from '../addresses.ts'
import { type CourseGoods, courseGoods } from './courseGoods.ts'
import { mallGoods, takeFromStock, wantedGoods } from './mallGoods.ts'
import { spendCoins } from '../members/coinRecords.ts'
import type { Member } from '../members/members.ts'
import {
  extendMembership,
  MEMBERSHIP_GOODS,
  membershipOffer,
  MembershipSource,
} from '../members/superMembership.ts'
import { type Order, placeOrder, sell } from './orders.ts'
import { wantedNumber } from './quantity.ts'

const SHOP = '澜翎运动旗舰店'

/** What a member wants of the mall, and where it goes. */
export function mallOffer(call: Call, member: Member) {
  const { goods, item, number } = wantedGoods(call)
  // Two bottles at 89 yuan make a price of 178. The make's id is kept even if the buyer chose
  // none, because `moveStock` needs it to find the right make.
  const offer = {
    title: SHOP,
    image: goods.images[0],
    price: item.price * number,
    goodsInfo: {
      id: goods.id,
      // Who chose no make is told of none.
      name: call.number('item_id') ? `${goods.name} ${item.name}` : goods.name,
      image: goods.images[0],
      num: number,
      item_id: item.id,
    },
    addressInfo: deliveryAddress(call, member),
  }
  return { goods, item, number, offer }
}

function deliveryAddress(call: Call, member: Member) {
  // The fields are copied under the order's own names, so the order holds its own object and not
  // the address record.
  const address = addressRecord(ownAddress(member, call.text('address_id', '请选择收货地址')))
  return {
    name: address.consignee,
    phone: address.mobile,
    provincename: address.provincename,
    cityname: address.cityname,
    areaname: address.areaname,
    moreaddress: address.address,
  }
}

/** Courses are sold as goods, too. */
function courseOffer(call: Call, { id, name, images: image, price, stock }: CourseGoods) {
  // A course has no limit per order, so its stock serves as the upper bound.
  const num = wantedNumber(call, stock)
  return { title: SHOP, image, price: price * num, goodsInfo: { id, name, image, num } }
}

sell(ORDER_TYPE.MALL, {
  offer(call, member) {
    const goods_id = call.number('goods_id')
    const isMembership = call.number('goods_type') === MEMBERSHIP_GOODS
    const course = courseGoods.get(goods_id)
    if (!isMembership && !course) return mallOffer(call, member).offer
    // A course found by the id wins over the membership flag; `membershipOffer` is reached only
    // when there is none.
    const offer = course ? courseOffer(call, course) : membershipOffer(goods_id)
    return { ...offer, addressInfo: deliveryAddress(call, member) }
  },
  paid({ id: order_id, member_id, goodsInfo: { id, item_id, num, goods_type } }) {
    // Returns early: a membership is extended and takes nothing from the stock.
    if (goods_type === MEMBERSHIP_GOODS) {
      return extendMembership(member_id, MembershipSource.order, order_id)
    }
    moveStock(id, item_id, Number(num))
  },
  /** What was paid had been taken from the stock. */
  cancelled({ payTime, goodsInfo: { id, item_id, num } }) {
    // An order without `payTime` never took stock, so putting some back would create goods that
    // don't exist.
    if (payTime) moveStock(id, item_id, -Number(num))
  },
})

/**
 * A positive number takes and a negative one gives back: -2 raises the stock by 2. Courses have
 * only a stock; other goods also need a matching make, and without one nothing moves.
 */
function moveStock(id: unknown, item_id: unknown, number: number) {
  const course = courseGoods.get(Number(id))
  if (course) course.stock -= number
  const goods = mallGoods.get(Number(id))
  const item = goods?.items.find((one) => one.id === item_id)
  if (goods && item) takeFromStock(goods, item, number)
}

/** Buys with coins in place of money; the order is paid at once. */
export function exchangeCoins(call: Call): Order {
  const { member } = call
  const { item, number, offer } = mallOffer(call, member)
  const coinNum = item.coin * number
  const { price: coinPrice } = offer
  // Tested before the order is placed, so a refusal leaves no order behind.
  if (member.coin < coinNum) refuse('翎币余额不足')
  const note = call.text('member_note')
  // Spread after the offer so that the price of 0 replaces the one in yuan, which is kept as
  // original price and coin price. Two bottles cost 3560 coins, with 178 yuan recorded.
  const paid = { price: 0, originalPrice: coinPrice, coinNum, coinPrice }
  const order = placeOrder(member, ORDER_TYPE.MALL.value, { ...offer, ...paid }, note)
  spendCoins(member, coinNum, order)
  return order
}
