import { isRefusal } from '@/common/answers'
import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { storedUserInfo } from '@/common/userInfo'
import { config } from '@/common/config'
import { confirm } from '@/common/tool/prompts'
import { turnOver } from '@/common/turnOver'
import type { ShareData } from '@/domains/sharing/shareData'
import { pageAddress } from '@/runtime/address'
import { showActionSheet } from '@/runtime/prompts'
import { display_levellist } from './dynamicRecord'
import type { PostRecord } from './postRecord'
import { plainPostText } from './postText'

const POST = '/v1/dynamic/dynamic/details'
const POST_CARD = 3
const COLLECTION = 2

/** Lets the author choose who sees the post. */
export async function changeVisibility(post: PostRecord): Promise<void> {
  const chosen = await showActionSheet(
    display_levellist.map(({ name }) => name),
    '修改可见范围',
  )
  if (chosen === undefined) return
  const display_level = display_levellist[chosen]!.id
  const data = { id: post.id, display_level }
  try {
    await request.send('/v1/dynamic/dynamic/setAuthority', data)
    post.display_level = display_level
  } catch (reason) {
    showFailure(reason)
  }
}

/** Deletes the post after a question; true when it is gone. */
export async function deletePost({ id, type }: PostRecord): Promise<boolean> {
  const title = '删除不可恢复'
  if (!(await confirm({ title, msg: '您确定要删除此动态吗？' }))) return false
  const data = { article_id: id, type }
  try {
    await request.send('/home/article/delete', data)
    return true
  } catch (reason) {
    if (await isGone(id)) return true
    showFailure(reason)
    return false
  }
}

/** Whether the back end has no such post of the member: it may have deleted it although no answer came. */
const isGone = (id: number) => request.read(POST, { id }).then(() => false, isRefusal)

const collecting = new Set<number>()

/**
 * Keeps the post for later, or no longer when it is kept; resolves the new state, or undefined when nothing
 * changed.
 */
export async function collectPost(post: PostRecord, kept: unknown): Promise<boolean | undefined> {
  const { id: article_id, user_id: to_user_id } = post
  if (collecting.has(article_id)) return undefined
  collecting.add(article_id)
  const url = `${config.host}/dynamic/dynamic_detail/LikeOrCollectionDynamic`
  const data = { type: COLLECTION, article_id, user_id: storedUserInfo().id, to_user_id }
  try {
    return await turnOver(`post ${article_id}`, !kept, () => request.send(url, data))
  } catch (reason) {
    showFailure(reason)
    return undefined
  } finally {
    collecting.delete(article_id)
  }
}

export const postShare = ({ id, thumbnail, title, content }: PostRecord): ShareData => ({
  article_id: id,
  shareid: id,
  shareType: POST_CARD,
  sharepic: thumbnail,
  sharetype: '分享动态',
  sharename: plainPostText(title || content),
  sharepath: pageAddress('packageB/dynamic/detail', { id }),
})

/** Lets the share sheet offer to block the author and to report the post. */
export const postBlock = ({ id, user_id: touserid }: PostRecord) => ({ type: 1, id, touserid })
