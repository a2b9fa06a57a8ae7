import { ApiInfo } from '@/common/apiInfo'
import { CardType } from './memberCards'
import { isUsableCard } from './usableCard'
import { ServiceBase, type Fields } from './ServiceBase'

type Id = number | string

/** A member as lists show them; the flags may be 1 or true, and either may be missing. */
interface FollowTarget {
  user_id?: Id
  uid?: Id
  id?: Id
  is_follow?: unknown
  isfollow?: unknown
}

/** A card that the member holds at a venue. */
export interface HeldCard {
  id: number
  /** The card on sale that it was bought as. */
  card_id: number
  type: number
  expiration?: string
  /** Uses left on a count card. */
  balance_count?: number
  times?: number
}

interface CardPage {
  list?: HeldCard[]
}

const { Mine } = ApiInfo

function setFollowed(target: FollowTarget, followed: boolean): void {
  target.isfollow = typeof target.isfollow === 'boolean' ? followed : Number(followed)
}

/** The member's own area: figures, followers, withdrawals, cards, favourites and venue orders. */
class MineServiceClass extends ServiceBase {
  FansList = (query?: Fields) => this.Find(Mine.Fans, query)
  FollowList = (query?: Fields) => this.Find(Mine.FollowList, query)
  FriendList = (query?: Fields) => this.Find(Mine.Friend, query)
  RecordList = (query?: Fields) => this.Find(Mine.RecordList, query)

  CashList = (query?: Fields) => this.Find(Mine.CashList, query)
  CashCancel = (cash_id: Id) => this.PostData(Mine.CashCancel, { cash_id })
  CashWithdrawData = () => this.FindOne(Mine.CashWithdrawData)

  SupplierList = (query?: Fields) => this.Find(Mine.SupplierList, query)
  PlaceList = (query?: Fields) => this.Find(Mine.PlaceList, query)
  ActivityList = ({ page = 1, size = 20 } = {}) => this.Find(Mine.ActivityList, { page, size })
  CommonVenue = ({ page = 1 } = {}) => this.Find(Mine.CommonVenue, { page })
  CardBag = ({ page = 1 } = {}) => this.Find(Mine.CardList, { page })

  AccountCancellation = () => this.PostData(Mine.AccountCancellation)
  CheckCacellation = () => this.PostData(Mine.CheckCacellation)

  DeleteOrderVenueGrade = (id: Id) => this.PostData(Mine.DeleteOrderVenueGrade, { id })
  DeleteOrderVenueTeam = (id: Id) => this.PostData(Mine.DeleteOrderVenueTeam, { id })
  DeleteOrderVenuePersonal = (id: Id) => this.PostData(Mine.DeleteOrderVenuePersonal, { id })
  CancelOrderVenueGrade = (id: Id) => this.PostData(Mine.CancelOrderVenueGrade, { id })
  CancelOrderVenueTeam = (id: Id) => this.PostData(Mine.CancelOrderVenueTeam, { id })
  CancelOrderVenuePersonal = (id: Id) => this.PostData(Mine.CancelOrderVenuePersonal, { id })

  SportRecordDetail = (id: Id) => this.FindOne(Mine.SportRecordDetail, { id })

  /** Takes the account's figures into the stored member record, unless another one is stored now. */
  async Info(options?: { doNotTip?: boolean }): Promise<this> {
    const { id } = this.Wrapper.getUserInfo()
    const other = await this.FindOne(Mine.Info, { ...options })
    const user = this.Wrapper.getUserInfo()
    if (user.id && user.id === id) this.Wrapper.setUserInfo({ ...user, other })
    return this
  }

  /** Asks for a withdrawal. Once accepted it stands, whether or not the new figures arrive. */
  async CachAdd(form: Fields) {
    const answer = await this.PostData(Mine.CashAdd, form)
    await this.Info({ doNotTip: true }).catch(() => {})
    return answer
  }

  /** The member's cards that can still pay. */
  async CardList({ venue_id, status, page, is_all = 0, type }: Fields = {}): Promise<CardPage> {
    const query = { venue_id, status, page, is_all, type }
    const answer = await this.Find<CardPage>(Mine.CardList, query)
    if (!answer?.list?.length) return answer
    answer.list = answer.list.filter((card) =>
      isUsableCard(card.type, card.expiration, card.balance_count),
    )
    for (const card of answer.list) {
      if (card.type === CardType.count) card.times = card.balance_count
    }
    return answer
  }

  /** Follows a member, or stops following after a question. */
  async FansOperator(index: number, target: FollowTarget, confirm = true): Promise<true> {
    const listed = this.kept<FollowTarget>('MineFansList')[index]
    const isFollowed = Number(target.is_follow || target.isfollow) === 1
    if (isFollowed && confirm && !(await this.Wrapper.$confirm({ msg: '你真的取消关注吗？' }))) {
      throw 'cancel'
    }
    await this.Wrapper.$onPostApi({
      apiInfo: isFollowed ? Mine.FansByCancel : Mine.FansByFollow,
      stateName: 'FansOperator',
      data: { user_id: target.user_id || target.uid || target.id },
    })
    if (listed) setFollowed(listed, !isFollowed)
    setFollowed(target, !isFollowed)
    target.is_follow = target.isfollow
    return true
  }

  async FirendByDelete(index: number, friend: { id: Id }): Promise<void> {
    const listed = this.kept('MineFriendList')[index]
    await this.Wrapper.$onPostApi({
      apiInfo: Mine.FriendDelete,
      stateName: 'MineFriendByDelete',
      data: { user_id: friend.id },
    })
    const friends = this.kept('MineFriendList')
    const position = friends.indexOf(listed)
    if (listed && position >= 0) friends.splice(position, 1)
    await this.Wrapper.$toast('删除成功')
  }

  /** The rows of a list that the store keeps under a name, if it does. */
  private kept<Row = unknown>(name: string): Row[] {
    const answer = this.Wrapper.$getStoreValue(name) as { list?: Row[] } | undefined
    return answer?.list ?? []
  }
}

export const MineService = new MineServiceClass()
