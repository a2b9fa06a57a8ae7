import { ApiInfo } from '@/common/apiInfo'
import { ServiceBase, type Fields } from './ServiceBase'

type Id = number | string

const { business } = ApiInfo

/** What a venue's owner does: sign in, read orders and the balance, withdraw money. */
class BusinessServiceClass extends ServiceBase {
  Login = (account: Fields) => this.PostData(business.login, account)
  balance = (venue_id: Id) => this.FindOne(business.balance, { venue_id })
  order = (query: Fields) => this.Find(business.order, query)

  WithdrawRecord = (query: Fields) => this.Find(business.cash.lists, query)
  cancel = (id: Id, venue_id: Id) => this.PostData(business.cash.cancel, { id, venue_id })
  lastdata = (venue_id: Id) => this.FindOne(business.cash.lastdata, { venue_id })
  cashAdd = (application: Fields) => this.PostData(business.cash.add, application)
  getRate = (venue_id: Id) => this.FindOne(business.cash.getRate, { venue_id })

  /** The ways in which a withdrawal can be paid out. */
  async getWay(venue_id: Id): Promise<{ value: string; label: string }[]> {
    const ways = await this.FindOne<Record<string, string>>(business.cash.getWay, { venue_id })
    return Object.entries(ways ?? {}).map(([value, label]) => ({ value, label }))
  }
}

export const BusinessService = new BusinessServiceClass()
