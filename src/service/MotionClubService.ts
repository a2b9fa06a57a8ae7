/*
 * Reads and changes clubs through the request helpers of the base class and the wrapper. Some
 * lists are kept in the store under fixed keys, and the chosen location and topic are kept there
 * too. Methods that change a member or a list row send the request first and touch the caller's
 * object only after it succeeds, so a failure leaves the screen's data as it was. Where the user
 * has to agree, the question comes before the request. Likes and collections share one path, in
 * which toggle picks between setting and cancelling.
 */
import { findKept } from './keptAnswers'
import { removeRow } from './removeRow'
import { ServiceBase, type Fields } from './ServiceBase'
import { toggle } from './toggle'

type Id = number | string

interface Member {
  /** The record of the joining. */
  id: Id
  club_id: Id
  user_id: Id
  user_nickname?: string
  type?: number
  manager_name?: string
  manager_code?: number
}

interface Post {
  id: Id
  [field: string]: unknown
}

interface Mark {
  id: Id
  /** "Collection"; everything else is a like. */
  type: string
}

/**
 * Translates a mark's name into the kind that toggle works with. A name missing here, such as
 * "View", makes LikeCollectionOperator return without a request.
 */
const markKinds: Record<string, 'like' | 'collection'> = { Like: 'like', Collection: 'collection' }
/**
 * The number the server expects for a mark: 2 for "Collection" and 1 for any other name.
 */
const markType = (name: string) => (name === 'Collection' ? 2 : 1)

/**
 * ModifyUserRole copies these fields onto the caller's member record, so the new role is there
 * without reading the list again.
 */
const viceChairman = { manager_name: '副主席', manager_code: 2 }
const ordinaryMember = { manager_name: '普通会员', manager_code: 10 }

/** Clubs and associations: their members, roles, applications, posts and activities. */
class MotionClubServiceClass extends ServiceBase {
  get CurrentLocation() {
    return this.Wrapper.$getStoreValue('CurrentLocation')
  }

  set CurrentLocation(location: unknown) {
    void this.Wrapper.$setStoreValue('CurrentLocation', location)
  }

  get CurrentTopic() {
    return this.Wrapper.$getStoreValue('CurrentTopic')
  }

  set CurrentTopic(topic: unknown) {
    void this.Wrapper.$setStoreValue('CurrentTopic', topic)
  }

  ClearList(): void {
    void this.Wrapper.$setStoreValue('Club_List', null)
  }

  List({ page, size, keyword }: { page?: number; size?: number; keyword?: string }) {
    return findKept(this.ApiInfo.Club.List, 'Club_List', { page, size, keyword })
  }

  /**
   * The defaults ask for one page of 1000. The type is part of the state name, so lists of
   * different types go by different names, such as Club_ByMy_1 and Club_ByMy_2.
   */
  ListByMy({ page = 1, size = 1000, keyword, type = 1, isManager }: Fields = {}) {
    return this.Wrapper.$onGetApi({
      apiInfo: this.ApiInfo.Club.My,
      stateName: `Club_ByMy_${type}`,
      params: { page, size, keyword, type, isManager },
    })
  }

  Recomment(query: Fields) {
    return findKept(this.ApiInfo.Club.Recomment, 'Club_ByRecomment', query)
  }

  DetailById(id: Id) {
    return this.Wrapper.$onGetApi({
      apiInfo: this.ApiInfo.Club.Detail,
      stateName: 'Club_Detail',
      params: { id },
    })
  }

  ClubMemberList(query: Fields) {
    // Callers pass the club as id, and the request calls it club_id.
    const { id, status = 1, page = 1, size = 10, username } = query
    return this.Find(this.ApiInfo.Club.Members, { club_id: id, status, page, size, username })
  }

  ApplyClubJoinList({ page = 1, size = 20, club_id }: Fields) {
    return this.Find(this.ApiInfo.Club.ApplyClubJoinList, { page, size, club_id })
  }

  /** The viewer's joining record and role in a club. */
  UserRole(club_id: Id) {
    return this.FindOne(this.ApiInfo.Club.UserRole, { club_id })
  }

  /** Applies for a club; resolves the order of the joining, which dues are paid for. */
  JoinClub(request: { club_id: Id; reamark?: string; type?: number; pay_status?: number }) {
    const { club_id, reamark, type, pay_status } = request
    return this.Wrapper.$onPostApi({
      apiInfo: this.ApiInfo.Club.Join,
      stateName: 'Club_Join',
      data: { club_id, reamark, type, pay_status },
    })
  }

  /** Approves or refuses an application and takes it out of the caller's list. */
  async UserJoinClubExamine(
    approve: boolean,
    index: number,
    application: Member,
    list: Member[],
  ): Promise<true> {
    // The row is taken now because the list may change while the request is pending, and the index
    // could then point at another application.
    const row = list[index]
    // Awaited before the toast and the removal: if the request fails, the method rejects here and
    // the application stays in the list.
    await this.PostData(this.ApiInfo.Club.UserJoinClubExamine, {
      club_id: application.club_id,
      club_join_id: application.id,
      status: approve ? 1 : -1,
    })
    const outcome = approve ? '审核通过' : '审核不通过'
    void this.Wrapper.$toast(`${application.user_nickname ?? ''}${outcome}`)
    removeRow(list, row)
    return true
  }

  /**
   * Changes a member's role, once the user has agreed: 0 makes a vice-chairman, 1 hands the club
   * over, 2 makes an ordinary member, 3 gives up one's own vice-chairmanship.
   */
  async ModifyUserRole(member: Member & { roleType: number }): Promise<void> {
    const { club_id, user_id, id: club_join_id, roleType } = member
    const { UserRoleModify, UserRoleTrans, UserExistVice } = this.ApiInfo.Club
    // Both directions of the vice role use one request, with 1 to grant and 0 to withdraw. It
    // identifies the member by the joining record, whereas a transfer names the user.
    const setVice = (is_vice: number) =>
      this.PostData(UserRoleModify, { club_id, club_join_id, is_vice })
    // The position in this array is the roleType, so the order must not change. Each send is a
    // function, which keeps building the array from sending anything.
    const changes = [
      { msg: '您确定要设置为副主席吗？', send: () => setVice(1), role: viceChairman },
      {
        msg: '您确定要转让吗？',
        send: () => this.PostData(UserRoleTrans, { club_id, user_id }),
        role: ordinaryMember,
      },
      {
        msg: '您真的要将当前用户设置为普通会员吗？',
        send: () => setVice(0),
        role: ordinaryMember,
      },
      {
        msg: '您真的要退出副主席吗？',
        send: () => this.PostData(UserExistVice, { club_id }),
        role: ordinaryMember,
      },
    ]
    const change = changes[roleType]
    // A roleType outside 0 to 3 finds no entry and ends before any question is asked. A declined
    // question ends the same way, so in both cases the promise resolves and the member stays
    // unchanged.
    if (!change || !(await this.Wrapper.$confirm({ msg: change.msg }))) return
    await change.send()
    // Runs only after the request has succeeded, so a refused change does not show the new role.
    Object.assign(member, change.role)
  }

  /** Removes a member from the club and from the caller's list, once the user has agreed. */
  async DeleteClubMember(record: Member, list: Member[] = [], index = -1): Promise<true> {
    const { user_id, club_id, type } = record
    // Taken before the question, since the list can change while the dialog is open or the request
    // is under way. Without a list or index, this is undefined.
    const row = list[index]
    // Rejects with a plain string, so a caller can tell a declined removal from a failed request.
    if (!(await this.Wrapper.$confirm({ msg: '您真的要剔除当前用户吗？' }))) throw 'cancel delete'
    await this.PostData(this.ApiInfo.Club.DeleteMember, { user_id, club_id, type })
    removeRow(list, row)
    return true
  }

  /** Leaves a club. */
  async ClubCancel(join_id?: Id) {
    // A missing, empty or zero id gives false without a request. Otherwise the caller gets the
    // server's answer.
    return join_id ? this.PostData(this.ApiInfo.Club.CancelClub, { join_id }) : false
  }

  DynamicList(query: Fields) {
    // The query is spread last, so a type of its own replaces the 3.
    return this.Find(this.ApiInfo.MotionCircle.Recomment, { type: 3, ...query })
  }

  /**
   * The type falls back to 3 even when it is passed as undefined, which the spread in DynamicList
   * would not do. The answer goes under its own store key, apart from the feed of the sport
   * circle.
   */
  ClubDetailByDynamicList({ page = 1, size = 5, type = 3, club_id }: Fields = {}) {
    const query = { page, size, type, club_id }
    return findKept(this.ApiInfo.MotionCircle.Recomment, 'ClubDetail_Dynamic', query)
  }

  DynamicDetail(id: Id) {
    return this.Wrapper.$onGetApi({
      apiInfo: this.ApiInfo.Club.DynamicDetail,
      stateName: 'Club_DynamicDetail',
      params: { id },
    })
  }

  /** Turns the viewer's like or collection of a post over. */
  async LikeCollectionOperator({ detail, ...mark }: Mark & { detail: Post }): Promise<void> {
    const kind = markKinds[mark.type]
    if (!kind) return
    // The callback receives the state to switch to: true sends the mark and false cancels it. A
    // post with is_like 1 therefore leads to LikeAndCollectionCancel, and ends with is_like 0.
    await toggle(kind, detail, (on) =>
      on ? this.LikeAndCollection(mark) : this.LikeAndCollectionCancel(mark),
    )
  }

  CollectionDetail(post: Post) {
    return this.LikeCollectionOperator({ detail: post, id: post.id, type: 'Collection' })
  }

  LikeAndCollection({ id, type }: Mark) {
    return this.Wrapper.$onPostApi({
      apiInfo: this.ApiInfo.Club.LikesAndCollection,
      stateName: `Club_LikesAndCollection_${type}`,
      data: { article_id: id, type: markType(type) },
    })
  }

  /**
   * The post's id goes out twice, as id and as article_id, while setting a mark sends article_id
   * alone.
   */
  LikeAndCollectionCancel({ id, type }: Mark) {
    return this.PostData(this.ApiInfo.Club.LikesAndCollectionCancel, {
      id,
      article_id: id,
      type: markType(type),
    })
  }

  /** Reports a post. */
  TipOffs(report: Fields) {
    return this.PostData(this.ApiInfo.Club.TipOffs, report)
  }

  /** Reports a comment. */
  setReport(report: Fields) {
    return this.PostData(this.ApiInfo.Club.setReport, report)
  }

  PackageLists(query: Fields) {
    return this.PostData(this.ApiInfo.Club.PackageLists, query)
  }

  CourseGroupLists(query: Fields) {
    return this.Find(this.ApiInfo.Club.CourseGroupLists, query)
  }

  PublishActivety(activity: Fields) {
    return this.PostData(this.ApiInfo.Club.PublishActivety, activity)
  }
}

export const MotionClubService = new MotionClubServiceClass()
