/*
 * Puts together the head of a member's page and a coach's profile from records kept elsewhere; it
 * stores nothing itself. The optional viewer decides which posts are counted, which coaches are
 * recommended and how the follow flags are set, so one member's page can differ from viewer to
 * viewer.
 */
import { coachCards, coachClasses } from '../instructors/coachOffers.ts'
import { clubJoins, clubOf, JoinStatus, membersOf } from '../clubs.ts'
import { follows, isFollowing } from './follows.ts'
import { type Member, members } from './members.ts'
import { photo } from '../pictures.ts'
import { posts, visiblePosts } from '../posts.ts'
import { regionNames } from '../regions.ts'
import { venueCoaches } from '../venues/venueCoaches.ts'
import { activeCoaches, type Coach, lessonsTaught, sportsOfCoach } from '../instructors/coaches.ts'

/**
 * Each number is month * 100 + day of the first day that no longer belongs to the sign. Capricorn
 * spans the turn of the year and so stands at both ends; its 1232 lies above 1231, so that every
 * date finds a sign. The order must stay ascending.
 */
const SIGNS = [
  [120, '摩羯座'],
  [219, '水瓶座'],
  [321, '双鱼座'],
  [420, '白羊座'],
  [521, '金牛座'],
  [622, '双子座'],
  [723, '巨蟹座'],
  [823, '狮子座'],
  [923, '处女座'],
  [1024, '天秤座'],
  [1123, '天蝎座'],
  [1222, '射手座'],
  [1232, '摩羯座'],
] as const

/** The sign of the zodiac for a birthday such as "1992-06-15". */
function zodiacSign(birthday: string): string {
  // "1992-06-15" gives 615, and the first larger end is 622: 双子座. An empty birthday has no month
  // and gives an empty sign.
  const [, month, day] = birthday.split('-').map(Number)
  return month ? SIGNS.find(([end]) => month * 100 + day < end)![1] : ''
}

/**
 * Joins with any other status than member are left out.
 */
const joinedClubs = ({ id }: Member) =>
  clubJoins
    .filter((join) => join.member_id === id && join.status === JoinStatus.member)
    .map((join) => {
      const club = clubOf(join.club_id)
      return {
        id: club.id,
        type: club.type,
        image: club.avatar,
        name: club.name,
        join_count: membersOf(club).length,
      }
    })

/**
 * Leaves out the page's owner and the viewer, then takes the first six in the order of
 * venueCoaches. Without a viewer only the owner is left out.
 */
const recommendedCoaches = (member: Member, viewer?: Member) =>
  venueCoaches
    .filter(({ member_id }) => member_id !== member.id && member_id !== viewer?.id)
    .slice(0, 6)
    .map(({ member_id, avatar, username, label }) => ({
      member_id,
      avatar,
      username,
      sport_name: label[0].name,
      is_follow: Number(isFollowing(viewer, member_id)),
    }))

const coachSummary = ({ id, name, avatar, min_price }: Coach) => ({
  id,
  username: name,
  avatar,
  min_price,
  is_full: 0,
})

/**
 * Starts from what the viewer may see, so a collected post that is hidden from the viewer is
 * neither listed nor counted in fav.
 */
export const collectedPosts = ({ id }: Member, viewer?: Member) =>
  visiblePosts(viewer).filter((post) => post.collected_by.includes(id))

/** A member's page as others, or the member, see its head. */
export function timelineRecord(member: Member, viewer?: Member) {
  const { id, avatar, user_nickname, signature, sex, birthday, supervip } = member
  // Likes are summed over all of the member's posts, whoever looks, whereas dynamicnum counts just
  // the posts visible to the viewer.
  const own = posts.filter((post) => post.member_id === id)
  const { province, city } = regionNames(member.district_code)
  const coach = activeCoaches().find(({ member_id }) => member_id === id)
  // foucs tells whether the viewer follows this member, is_foucs whether this member follows the
  // viewer; it is 0 without a viewer. instructorinfo is absent unless the member is an active
  // coach.
  return {
    id,
    user_id: id,
    avatar,
    user_nickname,
    signature,
    sex,
    supervip,
    dynamicbgpic: member.background ?? photo('sea', 300 + id),
    zodiac_sign: zodiacSign(birthday),
    province_name: province,
    city_name: city,
    follow: follows.filter((one) => one.member_id === id).length,
    fans: follows.filter((one) => one.followed_id === id).length,
    thumbsup: own.reduce((sum, { liked_by }) => sum + liked_by.length, 0),
    dynamicnum: visiblePosts(viewer).filter((post) => post.member_id === id).length,
    fav: collectedPosts(member, viewer).length,
    foucs: Number(isFollowing(viewer, id)),
    is_foucs: Number(Boolean(viewer && isFollowing(member, viewer.id))),
    recommend_instructor: recommendedCoaches(member, viewer),
    club: joinedClubs(member),
    ...(coach && { instructorinfo: coachSummary(coach) }),
  }
}

export const careerOf = (coach: Coach) =>
  `${coach.label.map(({ name }) => name).join('、')}教学，累计授课 ${lessonsTaught(coach)} 节`

/** A coach's profile with what the coach sells. */
export function coachProfile(coach: Coach) {
  // Cards and classes both carry a coach_id, so one test picks from either list.
  const offered = ({ coach_id }: { coach_id: number }) => coach_id === coach.id
  const { id, name, avatar, description, member_id } = coach
  // The area comes from the coach's member record, which must exist.
  const { city, district } = regionNames(members.get(member_id)!.district_code)
  return {
    avatar,
    cards: coachCards.filter(offered),
    project: coachClasses.filter(offered),
    detail: {
      id,
      name,
      avatar,
      introduction: description,
      area: `${city}${district}`,
      sport_id: sportsOfCoach(coach)[0]?.id ?? 0,
      experience: careerOf(coach),
    },
  }
}
