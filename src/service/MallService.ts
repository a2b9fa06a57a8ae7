import { ApiInfo } from '@/common/apiInfo'
import { ServiceBase, type Fields } from './ServiceBase'

type Id = number | string

interface Goods {
  images?: string[]
  goods_num?: number
  thumbnail?: string
}

interface GoodsPage {
  list?: Goods[]
}

interface MallOrderPage {
  list?: { goods?: Goods[]; goods_total?: number }[]
}

/** One of the member's delivery addresses. */
export interface DeliveryAddress {
  address_id?: Id
  id?: Id
  consignee: string
  mobile: string | number
  province_code?: string
  city_code?: string
  district_code?: string
  /** Street, number and door. */
  address: string
  is_default?: number
  longitude?: number
  latitude?: number
}

export interface AddressPage {
  list?: DeliveryAddress[]
  Condition?: Fields
}

const { Mall } = ApiInfo

function addThumbnails(goods: Goods[] | undefined, missing?: string): void {
  for (const one of goods ?? []) one.thumbnail = one.images?.[0] ?? missing
}

/** Goods, mall orders and delivery addresses. Every operation can be handed on as a callback. */
class MallServiceClass extends ServiceBase {
  detail = (id: Id) => this.FindOne(Mall.Detail, { id })
  checkShipping = (query: Fields = { goods_id: '', area_code: '', goods_num: '' }) =>
    this.FindOne(Mall.CheckShipping, query)
  checkBuy = (query: Fields) => this.FindOne(Mall.CheckBuy, query)
  exchange = (form: Fields) => this.PostData(Mall.Exchange, form)

  orderAddress = (order_id: Id) => this.FindOne(Mall.OrderAddress, { order_id })
  orderDetail = (id: Id) => this.FindOne(Mall.OrderDetail, { id })
  orderCheckedPaid = (id: Id) => this.FindOne(Mall.OrderCheckedPaid, { id })
  orderPay = (payment: Fields = {}) => this.PostData(Mall.OrderPay, payment)

  addressList = (query?: Fields) => this.Find<AddressPage>(Mall.AddressList, query)
  addressAdd = (address: Fields) => this.PostData(Mall.AddressAdd, address)
  addressEdit = (address: Fields) => this.PostData(Mall.AddressEdit, address)
  addressDelete = (address_id: Id) => this.PostData(Mall.AddressDelete, { address_id })
  addressDetail = (id: Id) => this.FindOne<DeliveryAddress>(Mall.AddressDetail, { id })
  addressUpdateDefault = (address_id: Id) =>
    this.PostData(Mall.AddressUpdateDefault, { address_id })

  list = async (query?: Fields): Promise<GoodsPage> => {
    const answer = await this.Find<GoodsPage>(Mall.List, query)
    addThumbnails(answer?.list, '')
    return answer
  }

  orderList = async (query: Fields = { page: 1, size: 20 }): Promise<MallOrderPage> => {
    const answer = await this.Find<MallOrderPage>(Mall.OrderList, query)
    for (const order of answer?.list ?? []) {
      addThumbnails(order.goods)
      const numbers = order.goods?.map(({ goods_num }) => Number(goods_num ?? 0)) ?? []
      order.goods_total = numbers.reduce((total, number) => total + number, 0)
    }
    return answer
  }

  orderGoodsList = async (order_id: Id): Promise<GoodsPage> => {
    const answer = await this.Find<GoodsPage>(Mall.OrderGoodsList, { order_id })
    addThumbnails(answer?.list)
    return answer
  }

  /** The member's default address, else their first one. */
  addressDefaultAddress = async (): Promise<DeliveryAddress | null> => {
    const list = (await this.addressList())?.list ?? []
    return list.find(({ is_default }) => Number(is_default)) ?? list[0] ?? null
  }
}

export const MallService = new MallServiceClass()
