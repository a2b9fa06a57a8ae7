/*
 * Maps each kind of comment to a lookup of the thing commented on, and refuses when the lookup
 * finds nothing.
 */
import { refuse } from '../answers.ts'
import { activities } from './activities.ts'
import { news } from './articles.ts'
import { CommentKind } from './comments.ts'
import { competitions } from './competitions.ts'
import type { Member } from './members/members.ts'
import { postOf } from './posts.ts'
import { clubPosts } from './youth/clubPosts.ts'
import { youthMatches } from './youth/matches.ts'

/**
 * Posts alone are looked up with the viewer; the other kinds go by id.
 */
const find: Record<number, (id: number, viewer: Member) => unknown> = {
  [CommentKind.post]: postOf,
  [CommentKind.news]: (id) => news.get(id),
  [CommentKind.competition]: (id) => competitions.get(id),
  [CommentKind.activity]: (id) => activities.get(id),
  [CommentKind.youthPost]: (id) => clubPosts.get(id),
  [CommentKind.youthMatch]: (id) => youthMatches.get(id),
}

/** Refuses comments on what does not exist, or what their author may not see. */
export function requireCommented(kind: number, id: number, author: Member): void {
  // A kind without an entry here yields undefined and is refused just like a missing object.
  if (!find[kind]?.(id, author)) refuse('评论的内容不存在或已删除')
}
