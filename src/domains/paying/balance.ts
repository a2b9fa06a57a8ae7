import { recordOf } from '@/common/answers'
import { api } from '@/common/api'

/** What a member's wallet holds, in yuan. */
export interface Balance {
  balance?: number
  freeze_amount?: number
}

export const readBalance = async () =>
  recordOf<Balance>(await api.get(`${api.host}/v1/wallet/balance/index`))
