import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { addressRecord, ownAddress } from '../addresses.ts'
import { mallGoods, takeFromStock, wantedGoods } from './mallGoods.ts'
import type { Member } from '../members/members.ts'
import {
  extendMembership,
  MEMBERSHIP_GOODS,
  membershipOffer,
  MembershipSource,
} from '../members/superMembership.ts'
import { type Order, placeOrder, sell } from './orders.ts'

const SHOP = '澜翎运动旗舰店'

/** What a member wants of the mall, and where it goes. */
export function mallOffer(call: Call, member: Member) {
  const { goods, item, number } = wantedGoods(call)
  const offer = {
    title: SHOP,
    image: goods.images[0],
    price: item.price * number,
    originalPrice: goods.original_price * number,
    goodsInfo: {
      id: goods.id,
      name: `${goods.name} ${item.name}`,
      image: goods.images[0],
      num: number,
      item_id: item.id,
    },
    addressInfo: deliveryAddress(call, member),
  }
  return { goods, item, number, offer }
}

function deliveryAddress(call: Call, member: Member) {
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

sell(ORDER_TYPE.MALL, {
  offer(call, member) {
    if (call.number('goods_type') !== MEMBERSHIP_GOODS) return mallOffer(call, member).offer
    const addressInfo = deliveryAddress(call, member)
    return { ...membershipOffer(call.number('goods_id')), addressInfo }
  },
  paid({ id: order_id, member_id, goodsInfo: { id, item_id, num, goods_type } }) {
    if (goods_type === MEMBERSHIP_GOODS) {
      return extendMembership(member_id, MembershipSource.order, order_id)
    }
    const goods = mallGoods.get(Number(id))
    const item = goods?.items.find((one) => one.id === item_id)
    if (goods && item) takeFromStock(goods, item, Number(num))
  },
})

/** Buys with coins in place of money; the order is paid at once. */
export function exchangeCoins(call: Call): Order {
  const { member } = call
  const { item, number, offer } = mallOffer(call, member)
  const coinNum = item.coin * number
  if (member.coin < coinNum) refuse('翎币余额不足')
  member.coin -= coinNum
  const note = call.text('member_note')
  return placeOrder(member, ORDER_TYPE.MALL.value, { ...offer, price: 0, coinNum }, note)
}
