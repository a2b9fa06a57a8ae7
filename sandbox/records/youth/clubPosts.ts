/*
 * Seeds posts for the first youth clubs and prepares them for reading. Likes and favourites are
 * kept on the post as lists of member ids, while comments live in their own collection and are
 * counted when needed. postRecord adds the club's name and picture to a post, and postFigures sums
 * up a club's posts in the form that clubRecord takes as an argument.
 */
import type { TeenClubPostRecord } from '../../../src/service/teenagers/records.ts'
import { Collection } from '../collection.ts'
import { CommentKind, commentsOn } from '../comments.ts'
import { isMarked } from '../marks.ts'
import { type Member, members } from '../members/members.ts'
import { photo, type Scene, video } from '../pictures.ts'
import { moment, Seeded } from '../seeded.ts'
import { type YouthClub, youthClubs } from './clubs.ts'

interface ClubPost {
  id: number
  club_id: number
  title: string
  content: string
  images: string[]
  video_path: string
  tags: string[]
  address: string
  latitude: number
  longitude: number
  hit_count: number
  liked_by: number[]
  collected_by: number[]
  create_time: string
}

const SEEDS: [title: string, text: string, scene: Scene, pictures: number, tag: string][] = [
  [
    '本周训练回顾',
    '孩子们第一次完整地完成了全部动作，掌声送给每一个坚持到最后的小队员。',
    'school',
    3,
    '训练日常',
  ],
  ['家长开放日', '周六上午九点，欢迎爸爸妈妈来场边看看孩子们的进步。', 'park', 2, '活动通知'],
  ['小队员的一分钟', '镜头里的他们，比昨天又快了一点。', 'stadium', 0, '精彩瞬间'],
]

/**
 * Every club has its own seed text, so its draws do not depend on the other clubs. A seed with 0
 * pictures gets a video instead. Times step back six days per post plus a third of a day per club
 * id: the second post of club 3 is 6 + 1 = 7 days old.
 */
export const clubPosts = new Collection<ClubPost>(() =>
  youthClubs.all.slice(0, 8).flatMap((club) => {
    const seeded = new Seeded(`posts of youth club ${club.id}`)
    const everyone = members.all.map(({ id }) => id)
    return SEEDS.map(([title, content, scene, pictures, tag], index) => ({
      club_id: club.id,
      title,
      content,
      images: Array.from({ length: pictures }, (_, number) =>
        photo(scene, club.id * 20 + index * 5 + number),
      ),
      video_path: pictures ? '' : video(club.id),
      tags: [tag],
      address: index ? '' : club.address,
      latitude: club.latitude,
      longitude: club.longitude,
      hit_count: seeded.between(40, 12_000),
      liked_by: seeded.some(everyone, seeded.between(0, 25)),
      collected_by: seeded.some(everyone, seeded.between(0, 5)),
      create_time: moment(-index * 6 - club.id / 3),
    }))
  }),
)

const countComments = ({ id }: ClubPost) => commentsOn(CommentKind.youthPost, id).length

/**
 * The times are text that sorts by date, and comparing other with one puts the newest first.
 * toSorted returns a new array.
 */
export const postsOf = (club: YouthClub) =>
  clubPosts
    .filter(({ club_id }) => club_id === club.id)
    .toSorted((one, other) => other.create_time.localeCompare(one.create_time))

export function postFigures(club: YouthClub) {
  const posts = postsOf(club)
  const sum = (figure: (post: ClubPost) => number) =>
    posts.reduce((total, post) => total + figure(post), 0)
  return {
    count: posts.length,
    comments: sum(countComments),
    likes: sum((post) => post.liked_by.length),
  }
}

export function postRecord(post: ClubPost, viewer?: Member): TeenClubPostRecord {
  // The id lists are taken out so that the record shows counts and the viewer's own marks, not who
  // liked the post.
  const { liked_by, collected_by, create_time, address, ...own } = post
  // Relies on the post's club still being in the collection.
  const club = youthClubs.get(post.club_id)!
  // The thumbnail is the first picture, or else a frame from the very start of the video,
  // requested through the query on its address. With neither, it is an empty string.
  return {
    ...own,
    club_avatar: club.avatar,
    nickname: club.name,
    is_attest: club.is_attest,
    release_time: create_time.slice(0, 16),
    address_name: address,
    is_video: post.video_path ? 1 : 0,
    thumbnail: post.images[0] ?? (post.video_path && `${post.video_path}?vframe/png/offset/0`),
    is_like: isMarked(liked_by, viewer),
    like_count: liked_by.length,
    is_fav: isMarked(collected_by, viewer),
    fav_count: collected_by.length,
    comment_count: countComments(post),
  }
}
