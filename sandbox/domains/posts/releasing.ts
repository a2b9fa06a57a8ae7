/*
 * Publishes a post or changes one, and hands authors their own post back in detail. The work of
 * release is split among helpers that each read one part of the call and refuse what breaks a
 * rule; the post is written after all of them have passed, so a refusal leaves it as it was. The
 * helper ownPost is the ownership check that posts.ts also uses.
 */
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { clubOf, joinOf, JoinStatus, managerOf } from '../../records/clubs.ts'
import type { Member } from '../../records/members/members.ts'
import { members } from '../../records/members/members.ts'
import { type Post, postDetail, postOf, publishPost, Visibility } from '../../records/posts.ts'
import { ownAttachedRun } from '../../records/runs/runs.ts'
import { topicNamed, topics } from '../../records/topics.ts'
import { readSeconds } from '../../../src/values/dates.ts'

/**
 * The optype of an edit; any other value publishes a new post.
 */
const EDIT = 2
const AS_CLUB = 2
const LONGEST_TITLE = 20
const LONGEST_TEXT = 700
const MOST_PICTURES = 9

/** The post to change; only its author may. */
export function ownPost(call: Call, name: string): Post {
  const { member } = call
  const post = postOf(call.number(name, '请选择动态'), member)
  return post.member_id === member.id ? post : refuse('只能管理自己的动态')
}

function textsOf(call: Call) {
  const title = call.text('title')
  const content = call.text('content', '正文内容不能为空')
  // What shares a challenge names it in its title, at any length.
  if (title.length > LONGEST_TITLE && !call.number('battle_id')) refuse('最多可输入20个字符')
  if (content.length > LONGEST_TEXT) refuse('正文内容字数不能超过700字')
  return { title, content }
}

/** A challenge is shared also where it has no video yet. */
function mediaOf(call: Call) {
  const video_path = call.text('video_path')
  // The message makes the pictures required. With a battle_id it is undefined, and an empty list
  // passes.
  const missing = call.number('battle_id') ? undefined : '请上传图片'
  // A video displaces the pictures, so a post holds one or the other. An edit that sends a video
  // therefore empties imgs.
  const imgs = video_path ? [] : call.list<string>('imgs', missing)
  if (imgs.length > MOST_PICTURES) refuse('最多能上传9张图片')
  return { video_path, imgs, picratio: call.number('picratio') || 1 }
}

/** Any member of a club may share a post with it; only managers write in its name. */
function clubOfPost(call: Call, member: Member): number {
  const display_level = call.number('display_level')
  const asClub = call.number('roletype') === AS_CLUB
  // Zero stands for no club. A club_id sent with another visibility is ignored unless the post is
  // written in the club's name.
  if (!asClub && display_level !== Visibility.club) return 0
  // The message belongs to the second name alone, so the refusal comes when both are missing.
  const club = clubOf(call.number('club_id') || call.number('share_club_id', '请选择社群'))
  // Called for its check, with the result dropped. A manager who writes as the club skips the
  // membership test below.
  if (asClub) managerOf(club, member)
  else if (joinOf(club, member)?.status !== JoinStatus.member) refuse('您还不是该社群的成员')
  return club.id
}

function timeOf(call: Call): string {
  const timing_open = call.text('timing_open')
  // The comparison is negated on purpose of NaN: an unreadable time that gives NaN is refused too,
  // whereas a test with <= would let it pass. Date.now() is in milliseconds, hence the division.
  if (timing_open && !(readSeconds(timing_open) > Date.now() / 1000)) refuse('不能选择过去的时间')
  return timing_open
}

function topicOf(call: Call): number {
  const [id, name] = [call.number('topicid'), call.text('topic_name')]
  // An id wins over a name, and an unknown id is refused even when a name was sent along.
  if (id) return (topics.get(id) ?? refuse('话题不存在')).id
  return name ? topicNamed(name).id : 0
}

/** Members show their own runs alone. */
function release(call: Call) {
  const { member } = call
  // Found first, so that somebody else's post is refused before any other value is read.
  const edited = call.number('optype') === EDIT ? ownPost(call, 'id') : undefined
  const display_level = call.number('display_level')
  const levels: number[] = Object.values(Visibility)
  if (!levels.includes(display_level)) refuse('请选择可见范围')
  const mentioned = call.list<number>('reminder_member').map(Number)
  // An edit replaces these fields as a whole, with two exceptions. Mentions are merged: 3 and 5 on
  // the post with 5 and 8 sent give 3, 5, 8, less the ids without a member. A missing battle_id
  // keeps the one the post has.
  const values = {
    ...textsOf(call),
    ...mediaOf(call),
    club_id: clubOfPost(call, member),
    as_club: call.number('roletype') === AS_CLUB,
    display_level,
    timing_open: timeOf(call),
    topic_id: topicOf(call),
    address_name: call.text('address_name'),
    latitude: call.number('latitude'),
    longitude: call.number('longitude'),
    mentioned: [...new Set([...(edited?.mentioned ?? []), ...mentioned])].filter((id) =>
      members.get(id),
    ),
    record_run: ownAttachedRun(member, call.number('run_id')),
    venues: call.record('select_venue'),
    battle_id: call.number('battle_id') || edited?.battle_id || 0,
  }
  // Writes into the existing record, so whatever values does not name, such as the id, the author,
  // the likes and the view count, survives an edit.
  const post = edited
    ? Object.assign(edited, values)
    : publishPost({ member_id: member.id, ...values })
  return succeed(edited ? '编辑成功' : '发布成功', post.id)
}

export default answers({
  main: {
    '/v1/dynamic/dynamic/release': release,
    '/dynamic/Dynamic_Detail/ReleaseDynamic': release,
    '/v1/dynamic/dynamic/details': (call) => postDetail(ownPost(call, 'id'), call.member),
  },
})
