/*
 * Answers the calls of the youth home page and of training: camps, bases, coaches, referees, news
 * and venue courses. The list handlers filter shared collections by the call's programme,
 * district, keyword and distance, where an empty choice drops its condition. Distance goes through
 * position and isNear, which bases and camps share. Coaches and referees have the same handlers,
 * made or called with their own rows and levels. News and shortcuts are fixed data, shaped once
 * when the module loads or as the home page is asked for.
 */
import { $isMobilePhone } from '../../../src/values/checks.ts'
import type { TeenTrainingItem } from '../../../src/service/teenagers/records.ts'
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { metresBetween } from '../../distance.ts'
import type { Collection } from '../../records/collection.ts'
import { photo } from '../../records/pictures.ts'
import { moment } from '../../records/seeded.ts'
import { privateCourses } from '../../records/venues/venueCourses.ts'
import { venueOf } from '../../records/venues/venues.ts'
import { bases } from '../../records/youth/bases.ts'
import { campOf, campRecord, camps } from '../../records/youth/camps.ts'
import { entrantAvatars } from '../../records/youth/entrants.ts'
import { coaches, coachLevels, refereeLevels, referees } from '../../records/youth/instructors.ts'
import { stateOf, youthMatches } from '../../records/youth/matches.ts'
import { programmes, programmeName } from '../../records/youth/programmes.ts'
import { studentIfNamed } from '../../records/youth/students.ts'

/** Stands for everything that is farther than the largest choice. */
const BEYOND = 100
/**
 * In kilometres, like the distance in the call. It is the lower bound for the choice BEYOND, so
 * the two must be changed together with the choices that the app offers.
 */
const LARGEST_CHOICE = 20

/** Where the member is; undefined when the call does not tell. */
function position(call: Call) {
  const [lat, lng] = [call.number('latitude'), call.number('longitude')]
  // Both coordinates are needed, and a zero counts as not given.
  return lat && lng ? { lat, lng } : undefined
}

/** Whether a place lies as near as was asked for. */
function isNear(call: Call, place: { latitude: number; longitude: number }) {
  const from = position(call)
  const limit = call.number('distance')
  // Without a position or a chosen distance nothing is filtered out, so lists still work for a
  // member who does not share a location.
  if (!from || !limit) return true
  // metresBetween gives metres, while the choices are in kilometres: 4300 becomes 4.3.
  const distance = metresBetween(from, { lat: place.latitude, lng: place.longitude }) / 1000
  // With 4.3 km, a limit of 5 keeps the place, but BEYOND drops it because 4.3 is not above 20. A
  // place at 25 km is the other way round: 25 is kept by BEYOND and dropped by a limit of 5.
  return limit === BEYOND ? distance > LARGEST_CHOICE : distance <= limit
}

function baseList(call: Call) {
  // Bases carry programmes by name, not by id as camps do, so the id is turned into its name
  // before the filter.
  const programme = programmeName(call.number('program_id'))
  const [district, keyword] = [call.text('district_code'), call.text('keyword')]
  const found = bases.filter(
    (base) =>
      (!programme || base.program.includes(programme)) &&
      (!district || base.district_code === district) &&
      base.base_name.includes(keyword) &&
      isNear(call, base),
  )
  return call.listPage(found)
}

function campList(call: Call) {
  const programme = call.number('program_id')
  const found = camps.filter(
    (camp) =>
      (!programme || camp.programme_id === programme) &&
      camp.name.includes(call.text('keyword')) &&
      isNear(call, camp),
  )
  const student = studentIfNamed(call)
  // Student and position are both optional here: without them the same camps are listed, only with
  // less for campRecord to work from.
  return call.listPage(found.map((camp) => campRecord(camp, student, position(call))))
}

function instructorList(call: Call, people: typeof coaches) {
  const [programme, district] = [call.number('program_id'), call.text('district_code')]
  // Coaches and referees share one row type but keep the name in different fields, so the keyword
  // is tested on whichever is set. A row with neither name is found only by an empty keyword.
  const found = people.filter(
    (one) =>
      (!programme || one.program_id === programme) &&
      (!district || one.district_code === district) &&
      (one.coach_name ?? one.referee_name ?? '').includes(call.text('keyword')),
  )
  return call.listPage(found)
}

/**
 * Runs in two steps: the rows and the name are fixed while the table is built, and the function
 * returned then answers each call. The name goes into both messages, so 教练员 gives 请选择教练员 for a
 * missing id and 该教练员不存在 for an unknown one.
 */
const detailIn =
  <Row extends { id: number }>(rows: Collection<Row>, name: string) =>
  (call: Call) =>
    rows.get(call.number('id', `请选择${name}`)) ?? refuse(`该${name}不存在`)

/** Takes an application to be listed, which the platform reviews. */
const apply = (levels: Record<string, string>) => (call: Call) => {
  if (!call.member) return
  // These values are not kept; they are read for the check alone. The order matters to the user,
  // since the first field that fails decides the message shown.
  call.text('avatar', '请填选择个人头像')
  call.text('name', '请填写名称')
  call.number('sex', '请填选择性别')
  call.text('birthday', '请选择出生日期')
  call.text('province_code', '请选择所在地区')
  // The level must be a key of the list given to apply. The same list answers levelLists, so what
  // is offered and what is accepted stay in step.
  if (!levels[call.text('level')]) refuse('请选择等级')
  if (!programmeName(call.number('project', '请选择认证项目'))) refuse('请选择认证项目')
  // Nothing is stored or returned after the last check, so an accepted application gets an answer
  // without data.
  if (!$isMobilePhone(call.text('mobile'))) refuse('请填写正确的手机')
}

/** Courses that venues offer to young people. */
const trainings = (): TeenTrainingItem[] =>
  privateCourses
    .filter(({ name }) => name.startsWith('少儿'))
    .map((course) => {
      const venue = venueOf(course.venue_id)
      // Only a recommended course gets a remark: a duration of 60 gives 6岁以上，每节60分钟, while other
      // courses get an empty text.
      return {
        course_id: course.id,
        venue_id: venue.id,
        image: course.thumbnail,
        title: course.name,
        remark: course.is_recommend ? `6岁以上，每节${course.duration}分钟` : '',
        address: venue.address,
        price: course.price,
      }
    })

/**
 * Pairs of title and description. The position of a pair sets its id, picture and time in news, so
 * a new pair belongs at the end if the existing ids are to stay.
 */
const NEWS = [
  ['全市中小学生篮球联赛开始报名', '本届联赛首次增设小学组三人制，每校限报四队。'],
  ['青少年脊柱健康筛查走进校园', '九月起，专业团队将为三至九年级学生免费筛查。'],
  ['暑期水上安全课堂开课', '蓝湾游泳馆每周日下午面向家庭开放，名额有限。'],
]

/**
 * Index 0 gives id 1, picture 900 and an offset of -1; index 2 gives id 3, picture 902 and an
 * offset of -7. Each item thus lies three steps before the one ahead of it.
 */
const news = NEWS.map(([title, description], index) => ({
  id: index + 1,
  title,
  description,
  thumbnail: photo('school', 900 + index),
  source: '澄屿市青少年体育协会',
  release_time: moment(-index * 3 - 1, '09:00').slice(0, 16),
  content: `<p>${description}</p><p>详情请咨询各学校体育组。</p>`,
}))

/**
 * pic is only the middle of a file name: home turns match into /pictures/sport/teenager-match.png.
 * An entry without a url is sent with an empty one.
 */
const SHORTCUTS = [
  { id: 31, name: '青少年赛事', pic: 'match' },
  { id: 32, name: '训练基地', pic: 'venue' },
  { id: 33, name: '俱乐部', pic: 'club' },
  { id: 34, name: '教练员', pic: 'coach' },
  { id: 35, name: '我的体育', pic: 'member' },
  { id: 36, name: '训练营', pic: 'camp', url: '/teenagers/training/training-camp-list' },
  { id: 37, name: '学生体测', pic: 'report', url: '/teenagers/medical-data' },
  { id: 38, name: '裁判员', pic: 'manager', url: '/teenagers/referee' },
  { id: 39, name: '成绩查询', pic: 'score', url: '/teenagers/match/score-query' },
]

/** Everything that the youth home opens with. */
const home = (call: Call) => ({
  swiperlist: [
    ...youthMatches.all.slice(0, 3).map(({ id, image }) => ({
      pic: image,
      url: `/teenagers/match/match-detail?id=${id}&bgUrl=${image}`,
    })),
    { pic: photo('basketball', 590), url: '/teenagers/referee' },
    { pic: photo('school', 591), url: '/teenagers/match/match-join-member?id=1' },
    { pic: photo('park', 592), url: '/teenagers/medical-expert' },
    { pic: photo('pool', 593), url: '/teenagers/club/club-course-detail?id=1' },
  ].map((banner) => ({ ...banner, type: 2 })),
  actionlist: SHORTCUTS.map(({ pic, url = '', ...action }) => ({
    ...action,
    pic: `/pictures/sport/teenager-${pic}.png`,
    url,
  })),
  tmatch: {
    data: youthMatches.all.map((match) => ({
      id: match.id,
      name: match.name,
      thumbnail: match.image,
      status: stateOf(match),
      join_count: entrantAvatars(match).length,
      max_quantity: match.max_quantity,
    })),
  },
  tcamp: { data: camps.all.map((camp) => campRecord(camp, undefined, position(call))) },
})

/**
 * detailIn and apply are called here once, as the table is built, and leave a handler behind; the
 * other entries run when their path is called.
 */
export default answers({
  main: {
    '/teens/index/init': home,
    '/teens/program/lists': (call) => call.rows(programmes, 100),
    '/teens_user/training/lists': (call) => call.listPage(trainings()),
    '/teens/camp/lists': campList,
    '/teens/camp/details': (call) =>
      campRecord(campOf(call.number('id', '请选择训练营')), studentIfNamed(call), position(call)),
    '/teens/base/lists': baseList,
    '/teens/base/details': detailIn(bases, '训练基地'),
    '/teens/coach/lists': (call) => instructorList(call, coaches),
    '/teens/coach/details': detailIn(coaches, '教练员'),
    '/teens/coach/levelLists': () => coachLevels,
    '/teens/coach/settleIn': apply(coachLevels),
    '/teens/referee/lists': (call) => instructorList(call, referees),
    '/teens/referee/details': detailIn(referees, '裁判员'),
    '/teens/referee/levelLists': () => refereeLevels,
    '/teens/referee/settleIn': apply(refereeLevels),
    '/teens/news/lists': (call) =>
      call.listPage(news.filter(({ title }) => title?.includes(call.text('keyword')))),
    '/teens/news/detail': (call) =>
      news.find(({ id }) => id === call.number('id')) ?? refuse('该文章不存在'),
  },
})
