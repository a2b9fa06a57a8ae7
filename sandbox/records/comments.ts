/*
 * Keeps the comments on all kinds of objects in one collection, told apart by `kind` and
 * `object_id` together. Threads are one level deep: a reply points to the first comment of its
 * thread and names the member it answers. Adding and removing both rely on that shape.
 */
import { refuse } from '../answers.ts'
import { Collection } from './collection.ts'
import { type Member, members } from './members/members.ts'
import { moment, Seeded } from './seeded.ts'

/** What a comment stands under: the app's numbers, then those of the youth section. */
export const CommentKind = {
  post: 1,
  news: 2,
  competition: 3,
  activity: 4,
  youthPost: 101,
  youthMatch: 102,
  challengeVideo: 201,
} as const

export interface Comment {
  id: number
  kind: number
  object_id: number
  member_id: number
  content: string
  /** The first comment of the thread; 0 for that one itself. */
  parent_id: number
  /** The member who is answered. */
  reply_id: number
  /**
   * Ids of the members who like the comment.
   */
  liked_by: number[]
  create_time: string
}

const WORDS = [
  '太棒了，下次带我一个！',
  '请问停车方便吗？',
  '去年参加过，组织得很好，今年继续。',
  '加油，澄屿的朋友们！',
  '新手可以来吗？有点紧张。',
  '拍得真好看，是哪个机位？',
]
const REPLIES = ['欢迎欢迎，现场有人带。', '可以的，放心来！', '附近有公共停车场，步行三分钟。']

/**
 * Seeds count objects from 1 up to the given number, so `[CommentKind.news, 6]` covers the news
 * with ids 1 to 6.
 */
const SEEDED: [kind: number, objects: number][] = [
  [CommentKind.post, 20],
  [CommentKind.news, 6],
  [CommentKind.competition, 6],
  [CommentKind.activity, 9],
  [CommentKind.youthPost, 24],
  [CommentKind.youthMatch, 5],
  [CommentKind.challengeVideo, 40],
]

/** A video with more comments than one page holds. */
const TALKED_ABOUT = 4
const TALK = 26

export const comments = new Collection<Comment>(() => {
  const rows: Comment[] = []
  const seeded = new Seeded('comments')
  const authors = members.all.map(({ id }) => id)
  // Numbers the rows itself, because a reply needs the id of its first comment before the
  // collection has taken any row in.
  const write = (values: Pick<Comment, 'kind' | 'object_id' | 'content'>, answered?: Comment) =>
    rows.push({
      ...values,
      id: rows.length + 1,
      member_id: seeded.pick(authors),
      parent_id: answered?.id ?? 0,
      reply_id: answered?.member_id ?? 0,
      liked_by: seeded.some(authors, seeded.between(0, 9)),
      create_time: moment(-seeded.between(0, 9) - seeded.fraction()),
    })
  for (const [kind, objects] of SEEDED) {
    for (let object_id = 1; object_id <= objects; object_id++) {
      for (const content of seeded.some(WORDS, seeded.between(0, 5))) {
        write({ kind, object_id, content })
        const first = rows.at(-1)!
        if (seeded.between(0, 2) === 0) {
          write({ kind, object_id, content: seeded.pick(REPLIES) }, first)
        }
      }
    }
  }
  // Adds 26 threads to the video; numbers 5, 10, 15, 20 and 25 get all three replies, which makes
  // 41 comments on top of those seeded above.
  for (let number = 1; number <= TALK; number++) {
    const video = { kind: CommentKind.challengeVideo, object_id: TALKED_ABOUT }
    write({ ...video, content: `第 ${number} 遍看了，${seeded.pick(WORDS)}` })
    const first = rows.at(-1)!
    if (number % 5 === 0) {
      for (const content of REPLIES) write({ ...video, content }, first)
    }
  }
  return rows
})

const isUnder = (one: Comment, kind: number, object_id: number) =>
  one.kind === kind && one.object_id === object_id

export const commentsOn = (kind: number, object_id: number) =>
  comments.filter((one) => isUnder(one, kind, object_id))

export const commentOf = (id: number): Comment => comments.get(id) ?? refuse('该评论已删除')

/**
 * Empty for a reply, since no `parent_id` points to one.
 */
export const repliesTo = ({ id }: Comment) => comments.filter((one) => one.parent_id === id)

/** Adds a comment; an answer to a reply joins the reply's thread. */
export function addComment(
  author: Member,
  values: Pick<Comment, 'kind' | 'object_id' | 'content'>,
  answered_id = 0,
): Comment {
  const answered = answered_id ? commentOf(answered_id) : undefined
  // The answered comment must stand under the same object, or a thread would spread over two.
  if (answered && !isUnder(answered, values.kind, values.object_id)) refuse('该评论已删除')
  // Answering reply 12 in the thread of comment 11 stores `parent_id` 11, and the author of 12 as
  // `reply_id`. A comment that answers nobody gets 0 for both.
  return comments.add({
    ...values,
    member_id: author.id,
    parent_id: answered ? answered.parent_id || answered.id : 0,
    reply_id: answered?.member_id ?? 0,
    liked_by: [],
    create_time: moment(),
  })
}

/** Takes a comment away, with its replies; only its author may. */
export function removeComment(author: Member, id: number): void {
  const comment = commentOf(id)
  if (comment.member_id !== author.id) refuse('只能删除自己的评论')
  // Removing a first comment clears its whole thread; removing a reply takes that one row, and
  // later answers to its author stay.
  for (const one of [comment, ...repliesTo(comment)]) comments.remove(one.id)
}
