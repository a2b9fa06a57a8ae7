import { listOf } from '@/common/answers'
import { request } from '@/common/request'
import { storedUserInfo } from '@/common/userInfo'

export interface ExchangedCard {
  cardinfo?: { name: string; price: number; original_price: number; day: number }
  receive_time: string
  card_no: string
}

/** The cards that the member had for a code. */
export async function readExchanged(): Promise<ExchangedCard[]> {
  const { id: userid } = storedUserInfo()
  return listOf(await request.send('/user/Card/ExchangeCardList', { userid }))
}
