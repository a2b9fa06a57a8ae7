/*
 * Lets members find instructors and service sites, invite an instructor and evaluate the service,
 * and lets instructors settle at sites. Instructors are tied to sites through their own
 * `area_ids`, and the rows for both are worked out on each call from that list and the punches. An
 * invitation starts as a pending task; it can be cancelled while pending and evaluated once
 * agreed.
 */
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { metresBetween } from '../distance.ts'
import {
  evaluationRecord,
  instructorEvaluations,
  instructorTasks,
  ownTask,
  taskRecord,
  TaskStatus,
} from '../records/instructors/instructorTasks.ts'
import type { Member } from '../records/members/members.ts'
import { moment, newestFirst } from '../records/seeded.ts'
import {
  PUNCH_RULES,
  type ServiceSite,
  serviceSite,
  serviceSites,
} from '../records/instructors/serviceSites.ts'
import {
  certsOf,
  DIRECTIONS,
  instructorOf,
  LEVELS,
  ownInstructor,
  punches,
  punchToday,
  ReviewStatus,
  type SocialInstructor,
  socialInstructor,
  socialInstructors,
} from '../records/instructors/socialInstructors.ts'

/**
 * A site keeps no list of its instructors. Counts, places left and the joined flag all follow from
 * this search, so changing `area_ids` is enough to settle or leave.
 */
const settledAt = ({ id }: ServiceSite) =>
  socialInstructors.filter(({ area_ids }) => area_ids.includes(id))

/** A site, and how the viewer stands to it; `concerned` is the instructor whose list it is on. */
function siteRecord(site: ServiceSite, viewer?: Member, concerned = instructorOf(viewer)) {
  // The coordinates go out under longer names, and `capacity` stays in: callers see its effect
  // through `can_join`.
  const { lat, lng, capacity, ...record } = site
  const settled = settledAt(site)
  // Compares by object identity, so `concerned` must be the stored instructor and not a copy.
  const isJoined = Boolean(concerned && settled.includes(concerned))
  // The viewer may be looking at another instructor's list, and then must not be offered to join.
  // With neither viewer nor instructor both ids are undefined and thus equal; the status check is
  // what makes the result false.
  const isOwn = concerned?.member_id === viewer?.id && concerned?.status === ReviewStatus.approved
  // Flags go out as 0 or 1, except `is_work`, which stays a boolean. With a capacity of 3 and 3
  // settled instructors, `can_join` is 0 even for an approved one.
  return {
    ...record,
    latitude: lat,
    longitude: lng,
    is_work: settled.some((one) => punchToday(one)),
    count: settled.length,
    is_join: Number(isJoined),
    can_join: Number(isOwn && !isJoined && settled.length < capacity),
  }
}

const serviceCount = ({ id }: SocialInstructor) =>
  punches.filter(({ instructor_id }) => instructor_id === id).length

/**
 * The site shown is where the instructor punched today, else the first one settled at, else site
 * 1. The row therefore has an area even for an instructor without sites, and `findInstructors`
 * relies on that for its distance.
 */
function instructorRow(instructor: SocialInstructor) {
  const { id, member_id, username, avatar, sex, description } = instructor
  const punch = punchToday(instructor)
  return {
    id,
    member_id,
    username,
    name: username,
    avatar,
    sex,
    description,
    is_punch: Boolean(punch),
    area: siteRecord(serviceSite(punch?.area_id ?? instructor.area_ids[0] ?? 1)),
    certs: certsOf(instructor),
    service_count: serviceCount(instructor),
  }
}

/** What only the instructor sees of the own record stays out. */
function instructorDetail(instructor: SocialInstructor, viewer?: Member) {
  const row = { ...instructorRow(instructor), imgs: instructor.imgs, videos: instructor.videos }
  // The row is spread last, so its computed fields win over stored ones of the same name.
  return instructor.member_id === viewer?.id ? { ...instructor, ...row } : row
}

/**
 * These numbers arrive in the `sort` parameter and serve as keys of the table in
 * `findInstructors`.
 */
const Sort = { overall: 0, popular: 1, newest: 2, nearest: 3 }

/**
 * Filters the stored instructors first, then builds rows, because sorting needs values that exist
 * only on the row: today's punch, the service count and the distance.
 */
function findInstructors(call: Call) {
  const point = { lat: call.number('latitude'), lng: call.number('longitude') }
  const sport = call.number('sport_id')
  // Kept as text for `includes`; `Number` is used just to see whether a filter was given, so both
  // an empty text and "0" mean any direction.
  const direction = call.text('direct_id')
  const keyword = call.text('keyword')
  const sort = call.number('sort')
  const found = socialInstructors.filter(
    (one) =>
      one.status === ReviewStatus.approved &&
      one.username.includes(keyword) &&
      (!sport || certsOf(one).some(({ sport_id }) => sport_id === sport)) &&
      (!Number(direction) || one.direct.includes(direction)),
  )
  const rows = found.map((instructor) => {
    const row = instructorRow(instructor)
    const { latitude: lat, longitude: lng } = row.area
    // Measured to the area on the row, so an instructor's distance can change with today's punch.
    return { ...row, distance: Math.round(metresBetween(point, { lat, lng })) }
  })
  const keys = {
    // Those at work today come first, then the count decides: a punch and 3 services give 10,003,
    // ahead of 9,000 services without one. This holds while counts stay below 10,000.
    [Sort.overall]: ({ is_punch, service_count }: (typeof rows)[number]) =>
      Number(is_punch) * 10_000 + service_count,
    [Sort.popular]: ({ service_count }: (typeof rows)[number]) => service_count,
    [Sort.newest]: ({ id }: (typeof rows)[number]) => id,
    [Sort.nearest]: ({ distance }: (typeof rows)[number]) => distance,
  }
  // An unknown number falls back to the overall order.
  const key = keys[sort] ?? keys[Sort.overall]
  // Descending unless `asc` is asked for. This applies to every key, so the nearest come first
  // only with `asc`.
  const direct = call.text('order') === 'asc' ? 1 : -1
  // `toSorted` is stable and leaves `rows` as it was; ties keep the stored order.
  return call.listPage(rows.toSorted((one, other) => (key(one) - key(other)) * direct))
}

/**
 * Lists sites as they stand to the chosen instructor, who need not be the viewer. Passing both
 * lets `siteRecord` mark that instructor's sites while offering to join only on one's own list.
 */
function sitesOf(call: Call) {
  const instructor = socialInstructor(call.text('instructor_id', '请选择一个指导员'))
  const rows = serviceSites
    .filter(({ name }) => name.includes(call.text('keyword')))
    .map((site) => siteRecord(site, call.visitor, instructor))
  return call.listPage(call.flag('is_join') ? rows.filter(({ is_join }) => is_join) : rows)
}

function invite(call: Call) {
  const { member } = call
  const instructor = socialInstructor(call.text('instructor_id', '请选择一个指导员'))
  if (instructor.member_id === member.id) refuse('不能邀请自己')
  // Just a pending task blocks a new one. After a cancelled or evaluated one the member can invite
  // the same instructor again.
  const waiting = instructorTasks.find(
    (task) =>
      task.instructor_id === instructor.id &&
      task.member_id === member.id &&
      task.status === TaskStatus.pending,
  )
  if (waiting) refuse('您已发送过邀请，请等待指导员确认')
  const task = { instructor_id: instructor.id, member_id: member.id, status: TaskStatus.pending }
  return { id: instructorTasks.add({ ...task, create_time: moment() }).id }
}

/**
 * Turns an agreed task into one evaluation. Moving the task on to evaluated is what stops a second
 * evaluation for it.
 */
function evaluate(call: Call) {
  const { member } = call
  const task = ownTask(member, call.number('id', '任务ID'))
  if (task.status !== TaskStatus.agreed) refuse('该预约不能评价')
  // Scores are forced into 1 to 5 and not refused: 0 becomes 1 and 7 becomes 5.
  const score = (name: string) => Math.min(5, Math.max(1, call.number(name, '请评分')))
  const evaluation = {
    instructor_id: task.instructor_id,
    member_id: member.id,
    score: score('score'),
    major_score: score('major_score'),
    service_score: score('service_score'),
    content: call.text('content', '请填写评价内容'),
    imgs: call.list<string>('imgs'),
    liked_by: [],
    create_time: moment(),
  }
  // Set after all fields have been read, so a refusal over one of them leaves the task open for
  // another try.
  task.status = TaskStatus.evaluated
  return { id: instructorEvaluations.add(evaluation).id }
}

const evaluationIn = (call: Call) =>
  instructorEvaluations.get(call.text('id', '没找到该评价')) ?? refuse('该评价已被删除')

export default answers({
  main: {
    '/social/instructor/lists': findInstructors,
    /** Without an id it is the member's own record. */
    '/social/instructor/detail': (call) => {
      const id = call.text('instructor_id')
      const instructor = id ? socialInstructor(id) : ownInstructor(call.member)
      return instructorDetail(instructor, call.visitor)
    },

    '/social/area/lists': sitesOf,
    '/social/area/map': ({ visitor }) => serviceSites.all.map((site) => siteRecord(site, visitor)),
    '/social/area/detail': (call) => {
      const site = serviceSite(call.text('id', '服务站点ID'))
      return { ...siteRecord(site, call.visitor), instructor: settledAt(site).map(instructorRow) }
    },
    '/social/area/settleList': (call) => {
      // Keeps the order in which the sites were joined, since `area_ids` grows at its end.
      const { area_ids } = ownInstructor(call.member)
      return call.listPage(area_ids.map((id) => siteRecord(serviceSite(id), call.member)))
    },
    '/social/area/join': (call) => {
      const instructor = ownInstructor(call.member)
      const site = serviceSite(call.text('area_id', '服务站点ID'))
      // The same flag the page shows also guards the change. It covers approval, free places and
      // being settled already, so no id enters `area_ids` twice.
      if (!siteRecord(site, call.member).can_join) refuse('该站点暂不能入驻')
      instructor.area_ids.push(site.id)
    },
    '/social/area/cancelJoin': (call) => {
      const instructor = ownInstructor(call.member)
      const { id } = serviceSite(call.text('area_id', '服务站点ID'))
      // Leaving a site one isn't settled at changes nothing and still succeeds.
      instructor.area_ids = instructor.area_ids.filter((one) => one !== id)
    },

    '/social/punch/rule': () => PUNCH_RULES,

    '/social/reserve/add': invite,
    '/social/reserve/cancel': (call) => {
      const task = ownTask(call.member, call.number('id', '任务ID'))
      // Once the instructor has agreed, the member can't cancel here.
      if (task.status !== TaskStatus.pending) refuse('该预约不能取消')
      task.status = TaskStatus.cancelled
    },
    '/social/reserve/lists': (call) => {
      const own = instructorTasks.filter(({ member_id }) => member_id === call.member.id)
      // Records are built before the keyword is applied, because the instructor's name is on the
      // record and not on the task.
      const rows = newestFirst(own).map(taskRecord)
      return call.listPage(
        rows.filter(({ instructor }) => instructor.username.includes(call.text('keyword'))),
      )
    },
    '/social/reserve/evaluate': evaluate,

    '/social/evaluate/lists': (call) => {
      const { id } = socialInstructor(call.text('instructor_id', '请选择一个指导员'))
      const found = instructorEvaluations.filter(({ instructor_id }) => instructor_id === id)
      return call.listPage(newestFirst(found).map((one) => evaluationRecord(one, call.visitor)))
    },
    '/social/evaluate/delete': (call) => {
      const evaluation = evaluationIn(call)
      if (evaluation.member_id !== call.member.id) refuse('只能删除自己的评价')
      instructorEvaluations.remove(evaluation.id)
    },
    '/social/evaluate/doLike': (call) => {
      const { id } = call.member
      const evaluation = evaluationIn(call)
      // The member is taken out first and added back only for a like, so repeating a call never
      // counts twice: with likers 4 and 7, another like from 7 gives 4 and 7 again.
      const others = evaluation.liked_by.filter((liker) => liker !== id)
      evaluation.liked_by = call.flag('is_like') ? [...others, id] : others
    },

    '/social/dict/level': () => LEVELS,
    '/social/dict/direct': () => DIRECTIONS,
    '/social/dict/nationality': () => ({ 1: '汉族', 2: '回族', 3: '满族', 4: '畲族', 5: '其他' }),
    '/social/dict/politics': () => ({ 1: '中共党员', 2: '共青团员', 3: '群众', 4: '其他' }),
    '/social/dict/education': () => ({
      1: '初中及以下',
      2: '高中',
      3: '大专',
      4: '本科',
      5: '研究生',
    }),
    '/home/social_instructor/levelLists': () => LEVELS,
  },
})
