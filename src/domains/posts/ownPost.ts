/*
 * Finds a post of the stored member by its text. It asks for the first page of that member's posts
 * and returns the first one whose plain text matches, so a post beyond that page gives undefined.
 */
import { listOf } from '@/common/answers'
import { request } from '@/common/request'
import { storedUserInfo } from '@/common/userInfo'
import { isSameText } from '@/values/texts'
import type { PostRecord } from './postRecord'
import { plainPostText } from './postText'

/** The member's newest post with this text. */
export async function ownPost(content: string): Promise<PostRecord | undefined> {
  const { id } = storedUserInfo()
  const query = { userid: id, myid: id, page: 1 }
  const posts = listOf<PostRecord>(await request.read('/v1/dynamic/dynamic/userLists', query))
  return posts.find((post) => isSameText(plainPostText(post.content), content))
}
