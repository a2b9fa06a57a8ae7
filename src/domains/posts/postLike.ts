import { reactive } from 'vue'
import { bus } from '@/runtime/bus'
import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { submitGuard } from '@/pageKit/submitGuard'

type Flag = number | boolean

/** What a card needs of a post to like it; feeds and the post's own page name the flag differently. */
export interface LikedPost {
  id?: number
  like?: Flag
  like_num?: number
  interactiveinfo?: { like?: Flag }
}

interface PostLike {
  on: boolean
  count: number
  /** Takes the state from a post and keeps up with what other pages tell of it. */
  follow(post: LikedPost): void
  leave(): void
  /** Likes the post, or takes the like back; every open card of the post then shows it. */
  toggle(): Promise<void>
}

const eventOf = (post: LikedPost) => `dynamic-detail-like-num-change-${post.id}`
const flagOf = (post?: LikedPost) => post?.interactiveinfo?.like ?? post?.like

/**
 * The like of a post as one card shows it.
 *
 *     data: () => ({ like: postLike() }),
 *     created() { this.like.follow(this.post) }, beforeUnmount() { this.like.leave() },
 */
export function postLike(): PostLike {
  let shown: LikedPost = {}
  let stop = () => {}
  const sending = submitGuard()

  const like: PostLike = reactive({
    on: false,
    count: 0,
    follow(post: LikedPost) {
      like.leave()
      shown = post
      like.on = Number(flagOf(post)) > 0
      like.count = Number(post.like_num ?? 0)
      stop = bus.on(eventOf(post), hear)
    },
    leave: () => stop(),
    toggle: () =>
      sending.run(async () => {
        const on = !like.on
        const data = { article_id: shown.id, status: on ? 1 : 0 }
        await request.send('/v1/dynamic/dynamic/doLike', data)
        const count = Math.max(0, like.count + (on ? 1 : -1))
        const interactiveinfo = { ...shown.interactiveinfo, like: data.status }
        bus.emit(eventOf(shown), { ...shown, interactiveinfo, like_num: count }, count)
      }, showFailure),
  })

  /** A page that sends no state leaves it to be told from the count. */
  function hear(post: LikedPost | undefined, count: number) {
    const flag = flagOf(post)
    like.on = flag === undefined ? count > like.count : Number(flag) > 0
    like.count = Math.max(0, count)
  }

  return like
}
