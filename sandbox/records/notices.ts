/*
 * Builds a member's notices afresh on each call from posts, comments, orders, feedback and
 * applications, next to a few fixed texts. Each source turns its records into notices with ids in
 * a number range of its own. The lists then pass through kept, which drops what the member has
 * deleted and puts the newest first. Deletions are the only state held here, and they refer to
 * notices by id, so a notice must get the same id every time it is built.
 */
import { ORDER_TYPE } from '../../src/common/enums.ts'
import type { Notice as NoticeRecord } from '../../src/packageD/messages/parts/notice.ts'
import {
  type Application,
  applicationKinds,
  applications,
  correctionAddress,
  ReviewStatus,
} from './applications.ts'
import { Collection } from './collection.ts'
import { CommentKind, comments } from './comments.ts'
import { feedback } from './feedback.ts'
import { markedAt } from './marks.ts'
import { type Member, members } from './members/members.ts'
import { ordersOf, PayType } from './orders/orders.ts'
import { maySee, type Post, posts, quoted } from './posts.ts'
import { moment, newestFirst } from './seeded.ts'

/*
 * Notices are read from the things that they tell of: who takes a like back takes its notice along. Only
 * what the member has deleted is kept.
 */

interface Notice extends Omit<NoticeRecord, 'more'> {
  /**
   * Wider than the app's type, since each source fills in a shape of its own; system notices have
   * none.
   */
  more?: Record<string, unknown>
}

/** The first number of each source's notices. */
const Source = {
  comment: 1e9,
  mention: 2e9,
  like: 3e9,
  system: 4e9,
  order: 5e9,
  feedback: 6e9,
  service: 7e9,
  application: 8e9,
} as const

/**
 * Here notice is the full id with its source's offset: the notice of comment 12 is stored as
 * 1000000012.
 */
const deletions = new Collection<{ id: number; member_id: number; notice: number }>()

/**
 * The number is not checked against existing notices, and deleting twice just adds a second row
 * with the same effect.
 */
export const deleteNotice = ({ id: member_id }: Member, notice: number) =>
  void deletions.add({ member_id, notice })

/**
 * Only the member's own deletions count, so a notice that goes to everybody vanishes for one
 * member and stays for the others.
 */
function kept({ id }: Member, notices: Notice[]): Notice[] {
  const deleted = deletions.filter(({ member_id }) => member_id === id).map((one) => one.notice)
  return newestFirst(notices.filter((one) => !deleted.includes(one.id)))
}

/** What a notice on a post tells of it and of the member who acted. */
function aboutPost(post: Post, actor_id: number) {
  // The actor and the post's author must both still be members, as neither lookup is checked.
  const { id, user_nickname, avatar } = members.get(actor_id)!
  // The first picture, or else the first frame of the video; a post with neither has no thumbnail
  // address.
  const thumbnail = post.imgs[0] ?? (post.video_path && `${post.video_path}?vframe/jpg/offset/0`)
  const publisher = { username: members.get(post.member_id)!.user_nickname }
  const article = { id: post.id, thumbnail, content: quoted(post.content), publisher }
  return { userinfo: { id, user_nickname, avatar }, article, article_comment_id: 0 }
}

/**
 * One notice for each like by somebody else. The id joins post and actor: member 5 liking post 17
 * gives 3000017005. This keeps pairs apart as long as member ids stay below 1000. Where no time
 * was marked for the like, the post's own time stands in.
 */
const likeNotices = ({ id }: Member): Notice[] =>
  posts
    .filter((post) => post.member_id === id)
    .flatMap((post) =>
      post.liked_by
        .filter((actor) => actor !== id)
        .map((actor) => ({
          id: Source.like + post.id * 1000 + actor,
          title: '动态被点赞',
          tips: '赞了你的动态',
          create_time: markedAt(post.liked_by, actor) ?? post.create_time,
          more: aboutPost(post, actor),
        })),
    )

/** On the member's posts, and answers to their comments elsewhere. */
const commentNotices = (member: Member): Notice[] =>
  comments
    .filter(({ kind, member_id }) => kind === CommentKind.post && member_id !== member.id)
    .flatMap((comment) => {
      // The post may be gone while its comment remains, hence the check before anything reads from
      // it.
      const post = posts.get(comment.object_id)
      // reply_id is compared with a member's id: it names the member who is answered, not the
      // comment.
      const concerns = post?.member_id === member.id || comment.reply_id === member.id
      // An empty list makes flatMap drop the comment. Even an answer to the member gives no notice
      // once the member may not see the post.
      if (!post || !concerns || !maySee(post, member)) return []
      return {
        id: Source.comment + comment.id,
        title: comment.reply_id === member.id ? '评论被回复' : '动态被评论',
        tips: comment.content,
        create_time: comment.create_time,
        more: {
          ...aboutPost(post, comment.member_id),
          article_comment_id: comment.id,
          article_comment: { content: quoted(comment.content) },
        },
      }
    })

/**
 * One id per post is enough although several members may be mentioned, because deletions are
 * looked up per member.
 */
const mentionNotices = (member: Member): Notice[] =>
  posts
    .filter((post) => post.mentioned.includes(member.id) && maySee(post, member))
    .map((post) => ({
      id: Source.mention + post.id,
      title: '有人@了你',
      tips: post.content,
      create_time: post.create_time,
      more: aboutPost(post, post.member_id),
    }))

/**
 * The keys are the type numbers that interactiveNotices receives.
 */
const interactive: Record<number, (member: Member) => Notice[]> = {
  1: commentNotices,
  2: mentionNotices,
  3: likeNotices,
}

/**
 * An unknown type gives an empty list instead of an error.
 */
export const interactiveNotices = (member: Member, type: number) =>
  kept(member, interactive[type]?.(member) ?? [])

/**
 * The same two texts for every member; their fixed ids let a deletion last from call to call.
 */
export const systemNotices = (member: Member) =>
  kept(member, [
    {
      id: Source.system + 1,
      title: '服务协议更新',
      tips: '我们更新了《用户协议》与《隐私政策》，可在“我的-设置”中查看。',
      create_time: moment(-12, '10:00'),
    },
    {
      id: Source.system + 2,
      title: '系统维护通知',
      tips: '本周日凌晨 2:00 至 4:00 将进行系统维护，期间下单与支付可能短暂中断。',
      create_time: moment(-3, '18:30'),
    },
  ])

const ServiceNotice = { order: 1, feedback: 10, schoolRun: 11, message: 12 } as const

/**
 * Turns the list of order types into a lookup from value to name; a type that is not in it is
 * shown as 订单.
 */
const orderNames = Object.fromEntries(
  Object.values(ORDER_TYPE).map(({ value, desc }) => [value, desc]),
)

/**
 * The time of payment serves as the notice's time, so an order is sorted by when it was paid.
 */
const orderNotices = (member: Member): Notice[] =>
  ordersOf(member, ({ payTime }) => payTime).map((order) => ({
    id: Source.order + order.id,
    type: ServiceNotice.order,
    type_text: '订单通知',
    title: '支付成功通知',
    tips: '',
    create_time: order.payTime,
    more: {
      id: order.id,
      order_type: order.type,
      order_type_name: orderNames[order.type] ?? '订单',
      name: order.title,
      price: order.price,
      type: order.payType === PayType.wxpay ? 1 : 2,
    },
  }))

/**
 * Feedback gives a notice only once it has a reply. The reply's time gets ":00" added for the
 * seconds.
 */
const feedbackNotices = ({ id }: Member): Notice[] =>
  feedback
    .filter(({ member_id, reply }) => member_id === id && reply)
    .map((one) => ({
      id: Source.feedback + one.id,
      type: ServiceNotice.feedback,
      type_text: '反馈通知',
      title: '您的反馈有新的回复',
      tips: one.reply,
      create_time: `${one.reply_time}:00`,
      more: { id: one.id },
    }))

/** What the review has decided; a refusal opens the form that submits the application again. */
function reviewNotice(application: Application): Notice {
  // Any status but approved reads as a refusal here, so pending applications must be filtered out
  // before, as reviewNotices does.
  const { id, kind, status, fail_reason, update_time } = application
  const { name } = applicationKinds[kind]
  const isAccepted = status === ReviewStatus.approved
  return {
    id: Source.application + id,
    type: ServiceNotice.message,
    type_text: '服务消息',
    title: `您的${name}申请${isAccepted ? '已' : '未'}通过审核`,
    tips: isAccepted ? '欢迎加入澜翎运动开放平台。' : fail_reason,
    create_time: update_time,
    more: { url: isAccepted ? '' : correctionAddress(application), url_type: 2 },
  }
}

/**
 * The id depends on the application alone, so a deleted notice stays deleted even if the same
 * application is decided again.
 */
const reviewNotices = ({ id }: Member): Notice[] =>
  applications
    .filter(({ member_id, status }) => member_id === id && status !== ReviewStatus.pending)
    .map(reviewNotice)

/**
 * These go to everybody and differ in their link: the first opens a page of the app, the second
 * has no url.
 */
const platformNotices = (): Notice[] => [
  {
    id: Source.service + 1,
    type: ServiceNotice.message,
    type_text: '服务消息',
    title: '周末潮玩活动开始报名',
    tips: '飞盘、桨板、夜骑，本周末等你来玩。',
    create_time: moment(-1, '09:00'),
    more: { url: '/packageA/trendy-index', url_type: 2 },
  },
  {
    id: Source.service + 2,
    type: ServiceNotice.message,
    type_text: '服务消息',
    title: '客服时间调整',
    tips: '人工客服时间调整为每天 9:00 至 21:00。',
    create_time: moment(-8, '09:00'),
    more: { url: '', url_type: 1 },
  },
]

/**
 * The four sources are joined before kept sorts them, so that they mix by time instead of standing
 * in blocks.
 */
export const serviceNotices = (member: Member) =>
  kept(member, [
    ...orderNotices(member),
    ...feedbackNotices(member),
    ...reviewNotices(member),
    ...platformNotices(),
  ])
