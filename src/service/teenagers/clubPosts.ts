import { removeRow } from '../removeRow'
import type { Fields } from '../ServiceBase'
import { toggle } from '../toggle'
import type { Id, TeenClubPostRecord } from './records'
import { youth } from './youth'

const { Teenagers } = youth.ApiInfo

/** How the back end names what a member does with a post. */
const marks = {
  Like: { kind: 'like', type: 1 },
  Collection: { kind: 'collection', type: 2 },
} as const

interface Mark {
  id: Id
  type?: number
}

export const ClubDynamicList = (query: {
  id: Id
  page?: number
  size?: number
  keyword?: string
}): Promise<{ list: TeenClubPostRecord[] }> => {
  const { id, page = 1, size = 20, keyword } = query
  return youth.read(Teenagers.ClubDynamicList, { club_id: id, page, size, keyword })
}

export const ClubDynamicDetail = (id: Id): Promise<TeenClubPostRecord> =>
  youth.read(Teenagers.ClubDynamicDetail, { id })

export const ClubPushishDynamic = (form: Fields) => youth.PostData(Teenagers.PublishDynamic, form)

export const DynamicLike = ({ id, type = 1 }: Mark) =>
  youth.PostData(Teenagers.DynamicLike, { tdynamic_id: id, type })

export const DynamicLikeCancel = ({ id, type = 1 }: Mark) =>
  youth.PostData(Teenagers.DynamicLikeCancel, { tdynamic_id: id, type })

/** Likes or collects a post, or takes that back. */
export async function LikeCollectionOperator(request: {
  detail: object
  id: Id
  type: string
}): Promise<void> {
  const { detail, id } = request
  const mark = marks[request.type as keyof typeof marks]
  if (!mark) return
  await toggle(mark.kind, detail as Fields, (on) =>
    (on ? DynamicLike : DynamicLikeCancel)({ id, type: mark.type }),
  )
}

export const DynamicCommentList = (
  query: {
    id?: Id
    page?: number
    size?: number
    sort?: string
  } = {},
) => youth.read(Teenagers.DynamicCommentList, { ...query })

/** The text travels URI-encoded, so that its emoji arrive. */
export const CommentPublish = (comment: {
  id: Id
  content: string
  reply_id?: Id
  parent_id?: Id
}) =>
  youth.PostData(Teenagers.CommentPublish, {
    ...comment,
    user_id: youth.Wrapper.getUserInfo().id,
    content: encodeURIComponent(comment.content?.trim() ?? ''),
  })

/** Deletes a comment and takes it out of the caller's list. */
export async function CommentDelete<Comment>(request: {
  comment_id: Id
  index: number
  list?: Comment[]
}): Promise<true> {
  const { comment_id, index, list = [] } = request
  const comment = list[index]
  await youth.PostData(Teenagers.CommentDelete, { comment_id })
  removeRow(list, comment)
  return true
}

/** Likes a comment on a post or takes the like back; the back end counts. */
export async function CommentLikeCancel(comment: { id: Id; like_count?: unknown }) {
  let counted: unknown
  const change = await toggle('like', comment as Fields, async (on) => {
    const entry = on ? Teenagers.CommentLike : Teenagers.CommentLikeCancel
    counted = (await youth.PostData<{ like_count: number }>(entry, { comment_id: comment.id }))
      .like_count
  })
  comment.like_count = counted
  return change
}
