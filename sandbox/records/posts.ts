/*
 * Holds the posts and shapes them for whoever looks at them. Two seed tables pass through one
 * builder and are sorted oldest first, and publishPost adds new posts to the same collection.
 * Reading goes through maySee, either for a whole list in visiblePosts or for one post in postOf.
 * postDetail then replaces raw ids and lists with names, counts and the viewer's own marks, and
 * feedRow builds on its result, so a change there reaches the feeds too.
 */
import { refuse } from '../answers.ts'
import { clubs } from './clubs.ts'
import { blocksOf } from './members/blocks.ts'
import { Collection } from './collection.ts'
import { CommentKind, commentsOn } from './comments.ts'
import { isFollowing } from './members/follows.ts'
import { isMarked } from './marks.ts'
import { DEMO_MEMBER, type Member, members } from './members/members.ts'
import { photo, type Scene, video } from './pictures.ts'
import { attachedRun, runs } from './runs/runs.ts'
import { moment, Seeded } from './seeded.ts'
import { type Topic, followsTopic, topics } from './topics.ts'
import { metresBetween, type Point } from '../distance.ts'
import { toFixed } from '../../src/values/numbers.ts'
import { venueOf, venues } from './venues/venues.ts'

const PostKind = { ordinary: 0, platform: 1, official: 2 } as const
export const Visibility = {
  everyone: 0,
  author: 2,
  colleagues: 3,
  schoolmates: 4,
  club: 5,
} as const

/** A post, stored once for every feed and page that shows it. */
export interface Post {
  id: number
  member_id: number
  /**
   * A value of PostKind; posts seeded or published here are ordinary unless the caller says
   * otherwise.
   */
  type: number
  /** The club that the post belongs to or is shared with; 0: none. */
  club_id: number
  /** Written in the club's name. */
  as_club: boolean
  title: string
  /** Mentioned members and venues stand between "@" signs. */
  content: string
  /**
   * Left empty when a seeded post is a film.
   */
  imgs: string[]
  video_path: string
  /** Height by width of the first picture or of the film. */
  picratio: number
  /**
   * A value of Visibility.
   */
  display_level: number
  /** The post is hidden until then; empty: at once. */
  timing_open: string
  create_time: string
  /**
   * 0 stands for no topic.
   */
  topic_id: number
  address_name: string
  latitude: number
  longitude: number
  /**
   * Member ids; postDetail drops those that it can't find.
   */
  mentioned: number[]
  /** Venue records by their marks in the content. */
  venues: Record<string, unknown>
  record_run: { id: number; type: number; distance: number } | null
  /** The venue whose card stands below the post; 0: none. */
  venue_id: number
  battle_id: number
  browse_num: number
  exposure_num: number
  /** Members who like the post, and those who keep it. */
  liked_by: number[]
  collected_by: number[]
}

/**
 * "pictures" is how many photos of the scene to attach, and topic 0 means none.
 */
type PostSeed = [title: string, content: string, scene: Scene, pictures: number, topic: number]

const POSTS: PostSeed[] = [
  ['清晨五公里', '六点的海滨公园，只有海鸥和我们。配速不重要，出门最重要。', 'running', 3, 1],
  [
    '新手第一次双打',
    '被对面调动得满场跑，但是真的好开心！下周三还有两个空位，水平不限。',
    'badminton',
    2,
    3,
  ],
  [
    '环岛一圈 86 公里',
    '逆风二十公里，补给点的凉皮救了我一命。路线放在图三，望潮塔那段坡记得提前换挡。',
    'cycling',
    6,
    8,
  ],
  ['学会换气的第三周', '教练说别抬头，我说不抬头怎么活。今天终于连着游了五十米。', 'pool', 1, 6],
  [
    '长岗山北线路况',
    '前天下过雨，第二个观景台前的石阶有点滑，建议穿抓地好一点的鞋。',
    'hills',
    4,
    9,
  ],
  ['周三晚的篮球局', '差一个人就能打全场，三分线外的兄弟看过来。', 'basketball', 2, 4],
  ['带娃放电指南', '市民广场的轮滑区下午四点以后有树荫，家长还能顺便跳两组绳。', 'park', 3, 10],
  ['居家拉伸十分钟', '久坐的朋友跟着做一遍，肩膀会感谢你。', 'yoga', 1, 11],
  ['今天的海很平', '桨板划到防波堤再回来，正好四十分钟。', 'sea', 2, 7],
  [
    '半马倒数三十天',
    '最后一个长距离完成，21 公里没有掉速。接下来减量，好好睡觉。',
    'stadium',
    2,
    2,
  ],
  ['卧推终于过百', '从空杆到一百公斤，一共十四个月。谢谢每一位帮我保护的人。', 'gym', 1, 12],
  [
    '老王的正手弧圈',
    '横板两面反胶，打了三十年还在改动作。有想练球的年轻人，每天傍晚社区球台见。',
    'table-tennis',
    2,
    5,
  ],
  [
    '社区联赛首轮战报',
    '三比二险胜，守门员大刘扑出了点球。下一轮周日下午，欢迎来加油。',
    'football',
    5,
    0,
  ],
  ['飞盘新手局招募', '不用会跑位，会笑就行。周六上午九点，市民广场草坪。', 'park', 2, 0],
]

const CLUB_POSTS: [club: number, ...PostSeed][] = [
  [1, '本周跑团安排', '周二间歇、周四轻松跑、周六长距离，都在海滨公园南门集合。', 'running', 2, 1],
  [
    2,
    '新增一片进阶场地',
    '周五晚的 4 号场开放给三级以上的会员，请提前在群里报名。',
    'badminton',
    2,
    3,
  ],
  [
    3,
    '环岛活动圆满结束',
    '三十二位骑友全部安全返回，合影见图。下次我们去望潮塔看日出。',
    'cycling',
    4,
    8,
  ],
  [4, '公开水域注意事项', '水温降到二十二度，请穿保暖泳衣，务必系好跟屁虫。', 'pool', 1, 6],
  [8, '秋季联赛抽签结果公布', '十二支球队分为三组，首轮比赛将于两周后开球。', 'football', 2, 0],
  [1, '半马陪跑员招募', '有两小时以内完赛成绩的朋友，来带带新人吧。', 'stadium', 1, 2],
]

/** What some of the members' posts carry besides, by their position above. */
const attachments = (): Record<number, Partial<Post>> => {
  // The venue is looked up by its name, so renaming it in the venue records breaks the seeding
  // here.
  const { id, name, thumbnail, address } = venues.find((venue) => venue.name === '翎动羽毛球馆')!
  // The keys are indexes into POSTS: a post inserted above them moves every attachment to another
  // post. Fields given here replace those of the seed, which is why entry 1 repeats its whole text
  // with the "@" marks added. The keys of "venues" must equal those marks, signs included.
  return {
    0: { record_run: attachedRun(runs.get(1)!) },
    1: {
      content: `被对面调动得满场跑，但是真的好开心！下周三在@${name}@还有两个空位，水平不限。@糯米团子@来不来？`,
      venues: { [`@${name}@`]: { id, name, thumbnail, address } },
      mentioned: members
        .filter(({ user_nickname }) => user_nickname === '糯米团子')
        .map((one) => one.id),
      venue_id: id,
    },
    6: {
      content: `@${members.get(DEMO_MEMBER)!.user_nickname}@${POSTS[6]![1]}`,
      mentioned: [DEMO_MEMBER],
    },
    12: { battle_id: 1 },
  }
}

const PLACES = ['海滨公园', '澄屿市体育中心', '市民广场', '长岗山森林公园', '']
const RATIOS = [0.75, 1, 1.33]

export const posts = new Collection<Post>(() => {
  // One Seeded serves all posts, and its draws follow the order of building: the members' posts
  // first, then those of the clubs.
  const seeded = new Seeded('posts')
  const everyone = members.all.map(({ id }) => id)
  // "age" drives several values at once: how far back the post lies, the numbers of its photos and
  // whether it is a film. The offset given to moment is -0.1 for age 0 and -2.1 for age 4, so a
  // higher age means an earlier post.
  const post = (age: number, author: number, club_id: number, seed: PostSeed): Omit<Post, 'id'> => {
    const [title, content, scene, pictures, topic_id] = seed
    // Among the members' posts this makes films of those at index 5 and 11; club posts never are.
    const isFilm = !club_id && age % 6 === 5
    // Ten photo numbers are set aside per age: age 2 with six pictures takes 220 to 225, and age 3
    // starts at 230. More than ten pictures would run into the next age's numbers.
    const imgs = Array.from({ length: pictures }, (_, index) =>
      photo(scene, 200 + age * 10 + index),
    )
    return {
      member_id: author,
      type: PostKind.ordinary,
      club_id,
      as_club: club_id > 0,
      title,
      content,
      imgs: isFilm ? [] : imgs,
      video_path: isFilm ? video(age + 1) : '',
      picratio: isFilm ? 0.56 : seeded.pick(RATIOS),
      display_level: Visibility.everyone,
      timing_open: '',
      create_time: moment(-age / 2 - 0.1),
      topic_id,
      address_name: seeded.pick(PLACES),
      latitude: 29.98 + seeded.fraction() / 20,
      longitude: 122.1 + seeded.fraction() / 10,
      mentioned: [],
      venues: {},
      record_run: null,
      venue_id: 0,
      battle_id: 0,
      browse_num: seeded.between(60, 2400),
      exposure_num: seeded.between(2400, 9000),
      liked_by: seeded.some(everyone, seeded.between(0, 24)),
      collected_by: seeded.some(everyone, seeded.between(0, 6)),
    }
  }
  const attached = attachments()
  // Every fifth post, at index 0, 5 and 10, belongs to member 1; the others go to index + 2, so
  // index 13 needs a member 15. The attachments are spread last to win over the built fields, and
  // where there are none the spread adds nothing.
  const ownPosts = POSTS.map((seed, index) => ({
    ...post(index, index % 5 ? index + 2 : 1, 0, seed),
    ...attached[index],
  }))
  // Odd ages from 1 to 11 scatter the club posts among the members' own. Club 1 writes through
  // member 1, the others through index + 4.
  const clubPosts = CLUB_POSTS.map(([club_id, ...seed], index) =>
    post(index * 2 + 1, club_id === 1 ? 1 : index + 4, club_id, seed),
  )
  // visiblePosts only reverses the stored order, so the seeds have to lie oldest first, with
  // published posts added after them.
  return [...ownPosts, ...clubPosts].sort((one, other) =>
    one.create_time.localeCompare(other.create_time),
  )
})

/**
 * Author and content are required; publishPost fills in the rest. As the given fields are spread
 * over the defaults, an explicit undefined would replace a default too.
 */
type NewPost = Pick<Post, 'member_id' | 'content'> & Partial<Omit<Post, 'id'>>

/** Stores a post that a member has written; nobody has seen it yet. */
export const publishPost = (post: NewPost): Post =>
  posts.add({
    type: PostKind.ordinary,
    club_id: 0,
    as_club: false,
    title: '',
    imgs: [],
    video_path: '',
    picratio: 1,
    display_level: Visibility.everyone,
    timing_open: '',
    create_time: moment(),
    topic_id: 0,
    address_name: '',
    latitude: 0,
    longitude: 0,
    mentioned: [],
    venues: {},
    record_run: null,
    venue_id: 0,
    battle_id: 0,
    browse_num: 0,
    exposure_num: 0,
    liked_by: [],
    collected_by: [],
    ...post,
  })

/**
 * Worked out at each call, so a post opens by itself once its time has passed and nothing has to
 * update it.
 */
const isScheduled = (post: Post) => post.timing_open > moment()

export function maySee(post: Post, viewer?: Member): boolean {
  // Comes first so that authors still see their own scheduled and private posts. Without a viewer
  // the id is undefined and matches nobody.
  if (post.member_id === viewer?.id) return true
  return !isScheduled(post) && post.display_level !== Visibility.author
}

/** The posts that the viewer may see, newest first; those of blocked members stay away. */
export function visiblePosts(viewer?: Member): Post[] {
  // A guest has no block list, so only maySee applies.
  const blocked = viewer ? blocksOf(viewer).map(({ blocked_id }) => blocked_id) : []
  return posts.filter((post) => maySee(post, viewer) && !blocked.includes(post.member_id)).reverse()
}

export const postOf = (id: number, viewer?: Member): Post => {
  const post = posts.get(id)
  // A missing post and one hidden from the viewer get the same refusal, so the answer doesn't
  // reveal that a hidden post exists.
  return post && maySee(post, viewer) ? post : refuse('该动态不存在或已删除')
}

/** Quotation marks travel as entities. */
export const quoted = (text: string) => text.replaceAll('"', '&quot;')

/** A post as its own page reads it. */
export function postDetail(post: Post, viewer?: Member, from?: Point) {
  const author = members.get(post.member_id)!
  const club = clubs.get(post.club_id)
  const topic = topics.get(post.topic_id)
  // Takes out the fields that must not go out raw, such as the ids of those who like the post.
  // Whatever is left in "own" is sent as it is, so a new field of Post appears in the answer
  // unless it is removed here.
  const { member_id, mentioned, venues, liked_by, collected_by, topic_id: _topic, ...own } = post
  // Stays undefined for venue_id 0, and venue_info with it.
  const venue = post.venue_id ? venueOf(post.venue_id) : undefined
  // The thumbnail is the first picture, else a frame of the film, else empty. Distance is in
  // kilometres, 1500 metres being passed on as 1.5, and stays blank when the caller gives no
  // starting point.
  return {
    ...own,
    content: quoted(post.content),
    user_id: member_id,
    username: author.user_nickname,
    userlogo: author.avatar,
    signature: author.signature,
    supervip: author.supervip,
    foucs: isFollowing(viewer, member_id),
    role: post.as_club ? 2 : 1,
    club_info: club ? { id: club.id, name: club.name, image: club.avatar } : null,
    status: isScheduled(post) ? 3 : 1,
    thumbnail: post.imgs[0] ?? (post.video_path && `${post.video_path}?vframe/jpg/offset/0`),
    like_num: liked_by.length,
    collection_num: collected_by.length,
    comment_num: commentsOn(CommentKind.post, post.id).length,
    interactiveinfo: {
      like: isMarked(liked_by, viewer),
      collection: isMarked(collected_by, viewer),
    },
    topic: topic ? { id: topic.id, name: topic.name } : null,
    record_run_id: post.record_run?.id ?? 0,
    venue_info: venue && {
      id: venue.id,
      name: venue.name,
      thumbnail: venue.thumbnail,
      subname: venue.address,
      Distance: from ? toFixed(metresBetween(from, venue) / 1000) : '',
    },
    select_venue: Object.keys(venues).length ? JSON.stringify(venues) : '',
    reminder_member: mentioned.flatMap((id) => {
      const member = members.get(id)
      return member ? [{ id, user_nickname: member.user_nickname }] : []
    }),
  }
}

/** A post as feeds, timelines and clubs show it. */
export function feedRow(post: Post, viewer?: Member) {
  // No starting point is passed, so a venue's Distance is blank in feeds. The counts and marks are
  // then repeated under the other names that lists read.
  const { interactiveinfo, ...row } = postDetail(post, viewer)
  const { like, collection } = interactiveinfo
  return {
    ...row,
    infotype: 1,
    avatar: row.userlogo,
    readnum: row.browse_num,
    like,
    collection,
    topicid: row.topic?.id ?? 0,
    topicname: row.topic?.name ?? '',
    is_like: like,
    like_count: row.like_num,
    is_fav: collection,
    fav_count: row.collection_num,
    comment_count: row.comment_num,
  }
}

/** A topic with its counts; the app reads them under several names. */
export function topicRow(topic: Topic, viewer?: Member) {
  // Called without a viewer on purpose of the result: counts are the same for everyone, whatever a
  // viewer has blocked or hidden; only "foloow" depends on who asks. With read_count 500 and three
  // posts by two members, heat_count is 800 and member_count 2.
  const own = visiblePosts().filter((post) => post.topic_id === topic.id)
  const { id, name, tips, image, read_count, category_id } = topic
  const participants = new Set(own.map((post) => post.member_id))
  return {
    id,
    name,
    tips,
    image,
    category_id,
    read_count,
    heat_count: read_count + own.length * 100,
    labels: [],
    label_icon: '',
    dynamic_count: own.length,
    article_count: own.length,
    member_count: participants.size,
    foloow: followsTopic(topic, viewer),
  }
}

/**
 * Matches posts shared with the club as well as those written in its name.
 */
export const postsOfClub = (club_id: number, viewer?: Member) =>
  visiblePosts(viewer).filter((post) => post.club_id === club_id)
