import { removeRow } from './removeRow'
import { ServiceBase, type Fields } from './ServiceBase'
import { toggle } from './toggle'

type Id = number | string

/** What a comment stands under. */
export const CommentKind = { post: 1, news: 2, competition: 3, activity: 4 } as const

interface CommentQuery {
  id?: Id
  page?: number
  size?: number
  type?: number
  sort?: string
  parent_id?: Id
  doNotTip?: boolean
}

interface NewComment {
  id: Id
  content: string
  reply_id?: Id
  parent_id?: Id
  type?: number
  doNotTip?: boolean
}

const isActivity = (kind: Id) => String(kind).toLowerCase() === 'activity'

/** Votes, comments, reports, QR sign-in and the version: what several domains share. */
class BaseServiceClass extends ServiceBase {
  VoteList(query: Fields) {
    return this.Find(this.ApiInfo.Base.VoteList, query)
  }

  VoteListByMatch(object_id: Id) {
    return this.VoteList({ object_id, relate_type: 1 })
  }

  VoteListByActivity(object_id: Id) {
    return this.VoteList({ object_id, relate_type: 2 })
  }

  VoteListByTeenMatch(object_id: Id) {
    return this.VoteList({ object_id, relate_type: 3 })
  }

  VoteDetail(id: Id) {
    return this.Find(this.ApiInfo.Base.VoteDetail, { id })
  }

  HotSearch() {
    return this.Find(this.ApiInfo.Base.HotSearch)
  }

  /** Which of these phone numbers belong to members. */
  async GetRegisterUserList(phoneList: string[] = []) {
    if (Array.isArray(phoneList) && !phoneList.length) return { data: [] }
    return this.PostData(this.ApiInfo.Base.GetReisterUserList, { phoneList })
  }

  CommentList({ page = 1, size = 30, type = 1, ...query }: CommentQuery = {}) {
    return this.Find(this.ApiInfo.Base.CommentList, { ...query, page, size, type })
  }

  /** The text travels URI-encoded, so that its emoji arrive. */
  CommentPublish({ content, type = 1, ...comment }: NewComment) {
    return this.PostData(this.ApiInfo.Base.CommentPublish, {
      ...comment,
      user_id: this.Wrapper.getUserInfo().id,
      content: encodeURIComponent(content?.trim() ?? ''),
      type,
    })
  }

  /** Likes a comment or takes the like back; resolves the change of its count. */
  CommentFollowOrCancel(comment_type: number, comment: Record<string, unknown>) {
    const { CommentFollow, CommentFollowCancel } = this.ApiInfo.Base
    return toggle('like', comment, (on) =>
      this.PostData(on ? CommentFollow : CommentFollowCancel, {
        type: 1,
        comment_id: comment.id,
        comment_type,
      }),
    )
  }

  /** Deletes a comment and takes it out of the caller's list. */
  async CommentDelete<Comment>(request: {
    comment_type?: number
    comment_id: Id
    list: Comment[]
    index: number
  }): Promise<void> {
    const { comment_type, comment_id, list, index } = request
    const comment = list[index]
    await this.PostData(this.ApiInfo.Base.CommentDelete, { comment_type, comment_id })
    removeRow(list, comment)
  }

  GetTipOffsList() {
    return this.FindOne(this.ApiInfo.Base.TipOffsList)
  }

  /** The project behind the order of an activity (2 or "activity") or a competition. */
  QRCodeOrder(id: Id, kind: Id) {
    const { Activity, Competition } = this.ApiInfo
    const activity = Number(kind) === 2 || isActivity(kind)
    return this.FindOne((activity ? Activity : Competition).ProjectDetail, { id })
  }

  PublishDynamicPower() {
    return this.FindOne(this.ApiInfo.Base.PublishDynamicPower)
  }

  /** Signs in at an activity or a competition with the code that was scanned there. */
  async QRSignUp(kind: string, code: string) {
    const { QRCodeInfo, QRSignUp } = this.ApiInfo[isActivity(kind) ? 'Activity' : 'Competition']
    const { qrcode_image } = await this.FindOne<{ qrcode_image: string }>(QRCodeInfo, { code })
    const answer = await this.PostData(QRSignUp, { id: qrcode_image, code: qrcode_image })
    console.log('签到完成,返回的信息:', answer)
    return answer
  }

  GetLastVersion({ platform = 'android' }: { version?: string; platform?: string } = {}) {
    return this.FindOne(this.ApiInfo.Base.Version, { platform })
  }

  async SportList() {
    return this.Wrapper.$getContent('sportList')
  }
}

export const BaseService = new BaseServiceClass()
