import { reactive } from 'vue'
import { answerOf, recordOf, refusalOf } from '@/common/answers'
import { config } from '@/common/config'
import { noteLoginRefusal } from '@/common/login'
import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { turnOver } from '@/common/turnOver'
import { storedUserInfo } from '@/common/userInfo'
import type { InfoItem } from '@/domains/feed/items'
import type { PostRecord } from '@/domains/posts/postRecord'
import { firstLoad } from '@/pageKit/firstLoad'
import { pagedList } from '@/pageKit/PagedList'
import { showToast } from '@/runtime/prompts'
import type { CoachDetail, RecommendedCoach, TimelineMember } from './record'

export type Tab = 'coach' | 'posts' | 'favourites'

const CHECK = '/user/time_line/CheckUserTimeLine'
const MEMBER = 1
const COACH = 2
/** What the answers to a follow mean. */
const followCodes: Record<number, boolean> = { 100: false, 200: true }

/** A member with posts and favourites, as the viewer sees them, and the follows made from there. */
export function memberTimeline(memberId: string) {
  const timeline = reactive({
    member: firstLoad<TimelineMember>(readMember),
    coach: {} as CoachDetail,
    tab: 'posts' as Tab,
    posts: pagedList<PostRecord>(readPosts, { grows: true, growsAhead: true }),
    favourites: newFavourites(),
    following: false,

    select(tab: Tab): void {
      timeline.tab = tab
      const list = { posts: timeline.posts, favourites: timeline.favourites, coach: undefined }[tab]
      if (list && !list.items.length && !list.loading) void list.reload()
    },

    more(): void {
      if (timeline.tab === 'posts') void timeline.posts.more()
      if (timeline.tab === 'favourites') void timeline.favourites.more()
    },

    /** Reads the counts and the picture anew; the lists stay. */
    async refreshMember(): Promise<void> {
      const params = { userid: memberId, myid: storedUserInfo().id }
      const answer = await request.getData(CHECK, { params }).catch(() => undefined)
      timeline.member.content = recordOf<TimelineMember>(answer) ?? timeline.member.content
    },

    /** The favourites are read anew when their tab is next selected. */
    countCollection(on: boolean): void {
      const member = timeline.member.content!
      member.fav = Math.max(0, member.fav + (on ? 1 : -1))
      timeline.favourites = newFavourites()
    },

    async follow(): Promise<void> {
      const member = timeline.member.content!
      member.foucs = (await toggleFollow(MEMBER, member.id, !member.foucs)) ?? member.foucs
    },

    async followCoach(coach: RecommendedCoach): Promise<void> {
      const followed = await toggleFollow(COACH, coach.member_id!, !coach.is_follow)
      if (followed !== undefined) coach.is_follow = Number(followed)
    },
  })

  async function readMember(): Promise<TimelineMember | undefined> {
    if (!storedUserInfo().id) {
      noteLoginRefusal()
      void showToast('请重新登录')
      throw '请重新登录'
    }
    const data = { userid: memberId, myid: storedUserInfo().id }
    const member = recordOf<TimelineMember>(await request.send(CHECK, data))
    if (!member) return undefined
    timeline.select(member.instructorinfo ? 'coach' : 'posts')
    if (member.instructorinfo) void loadCoach(member.instructorinfo.id)
    return member
  }

  async function loadCoach(id: number): Promise<void> {
    const answer = await request
      .getData('/home/Instructor/detail', { params: { id } })
      .catch(() => undefined)
    const coach = recordOf<CoachDetail>(answer) ?? {}
    const member = timeline.member.content
    if (!coach.avatar && member?.avatar && member.instructorinfo) {
      coach.avatar = member.instructorinfo.avatar = member.avatar
    }
    timeline.coach = coach
  }

  function readPosts(page: number) {
    const params = { userid: memberId, page, myid: storedUserInfo().id }
    return request.read('/v1/dynamic/dynamic/userLists', params)
  }

  function newFavourites() {
    const read = (page: number) =>
      request.send('/dynamic/dynamic_detail/CollectionDynamicList', { member_id: memberId, page })
    return pagedList<InfoItem>(read, { grows: true })
  }

  /** Follows somebody or takes it back; resolves what holds now, undefined when nothing changed. */
  async function toggleFollow(
    aimtype: number,
    touserid: number,
    wanted: boolean,
  ): Promise<boolean | undefined> {
    if (timeline.following) return undefined
    timeline.following = true
    const url = `${config.host}/user/interactive/memberAttention`
    const data = { type: 7, aimtype, touserid, userid: storedUserInfo().id }
    let message = ''
    try {
      const follows = await turnOver(`timeline ${aimtype} ${touserid}`, wanted, async () => {
        const answer = answerOf(await request.post(url, data))
        if (!(answer?.code in followCodes)) throw refusalOf(answer)
        message = answer.msg
        return followCodes[answer.code]
      })
      void showToast(message)
      return follows
    } catch (reason) {
      showFailure(reason, '网络错误,请刷新重试')
      return undefined
    } finally {
      timeline.following = false
    }
  }

  return timeline
}
