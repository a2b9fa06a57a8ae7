/*
 * Serves the account of a social instructor: the application, certificates, punching in at service
 * sites, tasks from members, and the figures drawn from them. An application is stored together
 * with one certificate, both pending, and a refused one can be sent again. The other handlers
 * start from ownInstructor for the calling member, then read or change only records that carry
 * that instructor's id. A failed check ends in refuse, which does not return, so checks stand
 * before the writes they protect.
 */
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { metresBetween } from '../distance.ts'
import { instructorTasks, taskRecord, TaskStatus } from '../records/instructors/instructorTasks.ts'
import { day, moment, newestFirst } from '../records/seeded.ts'
import { PUNCH_RULES, serviceSite } from '../records/instructors/serviceSites.ts'
import {
  certRecord,
  certsOf,
  instructorCerts,
  instructorOf,
  LEVELS,
  ownInstructor,
  punches,
  punchToday,
  ReviewStatus,
  type SocialInstructor,
  socialInstructors,
} from '../records/instructors/socialInstructors.ts'

/**
 * Only the province carries a message for a missing value; city and district may stay empty.
 */
const region = (call: Call) => ({
  province_code: call.text('province_code', '请选择所在地区'),
  city_code: call.text('city_code'),
  district_code: call.text('district_code'),
})

/**
 * The name is accepted under two field names. The message belongs to the second, so it is raised
 * only when both are empty.
 */
const person = (call: Call) => ({
  avatar: call.text('avatar', '请上传一张头像'),
  username: call.text('username') || call.text('name', '填写名称'),
  sex: call.number('sex', '请选择性别'),
  birthday: call.text('birthday', '请选择出生日期'),
})

/**
 * Reads the certificate part of a form without storing anything, so that applying, adding a
 * certificate and certifying again share the same checks.
 */
function certFields(call: Call) {
  const level = call.text('level', '请选择等级')
  // A level must be a key of LEVELS; a text that is merely non-empty is not enough.
  if (!LEVELS[level]) refuse('请选择等级')
  // The sport may come as sport_id or as project, and the second is asked for only when the first
  // is missing or 0.
  const sport_id = call.number('sport_id') || call.number('project', '请选择项目')
  const images = call.list<string>('images')
  return { ...region(call), level, sport_id, images, issue_time: call.text('issue_time') }
}

/** Applies as an instructor; a refused application can be sent again. */
function apply(call: Call) {
  const { member } = call
  const known = instructorOf(member)
  // Only a refused application may be replaced. A pending or approved one stops here, which keeps
  // one instructor record per member.
  if (known && known.status !== ReviewStatus.refused) refuse('您已提交过申请')
  // Certificate and personal fields are read in full before the first write, so a form refused
  // halfway leaves the stored application as it was.
  const cert = certFields(call)
  const fields = {
    ...person(call),
    ...region(call),
    member_id: member.id,
    status: ReviewStatus.pending,
    mobile: call.text('mobile') || member.mobile,
    id_card: call.text('id_card'),
    direct: call.list('direct').map(String),
    description: call.text('description') || call.text('explain'),
    update_time: moment(),
  }
  // A repeated application is written into the existing record and keeps its id and create_time. A
  // first one gets empty values for the details that are filled in later through editInfo.
  const instructor = known
    ? Object.assign(known, fields)
    : socialInstructors.add({
        ...fields,
        address: '',
        address_name: '',
        nationality: '',
        politics: '',
        education: '',
        imgs: [],
        videos: [],
        area_ids: [],
        is_fast: 0,
        create_time: moment(),
      })
  // Earlier certificates go before the new one is added, so a renewed application does not carry
  // along those of the refused attempt.
  for (const { id } of certsOf(instructor)) instructorCerts.remove(id)
  instructorCerts.add({ ...cert, instructor_id: instructor.id, status: ReviewStatus.pending })
  return { id: instructor.id }
}

/**
 * Tells an approved application from a pending one with separate messages, then leaves the writing
 * to apply, which checks the status once more.
 */
function editApplication(call: Call) {
  const own = instructorOf(call.member)
  if (!own || own.id !== call.number('id', '社会指导员ID')) return refuse('没有找到该申请')
  if (own.status === ReviewStatus.approved) refuse('申请已通过，请在个人资料中修改')
  if (own.status === ReviewStatus.pending) refuse('申请正在审核中，请勿重复提交')
  return apply(call)
}

/**
 * Changes the profile without touching its status, so editing does not send an instructor back to
 * be reviewed.
 */
function editInfo(call: Call) {
  const own = ownInstructor(call.member)
  const optional = ['province_code', 'city_code', 'district_code', 'address', 'address_name']
  // Region and address are overwritten only if given. A call with nothing but city_code yields a
  // single pair, and the other four fields keep their values.
  const given = optional.filter((name) => call.text(name)).map((name) => [name, call.text(name)])
  // In contrast to the region, these fields are always replaced: leaving out images, videos,
  // direct or description empties what was stored.
  Object.assign(own, person(call), Object.fromEntries(given), {
    id_card: call.text('id_card', '请填写身份证'),
    nationality: call.text('nationality', '请填写民族'),
    politics: call.text('politics', '请填政治面貌'),
    education: call.text('education', '请填教育背景'),
    imgs: call.list('images'),
    videos: call.list('videos'),
    direct: call.list('direct').map(String),
    description: call.text('description'),
  })
}

/**
 * An unknown id and a certificate of another instructor end in the same refusal, as a missing
 * record has no instructor_id that could match.
 */
function ownCert(call: Call) {
  const { id: instructor_id } = ownInstructor(call.member)
  const cert = instructorCerts.get(call.text('id', '没找到该等级认证'))
  return cert?.instructor_id === instructor_id ? cert : refuse('没找到该等级认证')
}

/**
 * Checks the rule, membership of the site, distance, time of day and earlier punches in that
 * order, and adds the punch only when none of them refuses.
 */
function punchIn(call: Call) {
  const instructor = ownInstructor(call.member)
  const site = serviceSite(call.text('area_id', '地区'))
  const rule = PUNCH_RULES.find(({ id }) => id === call.number('rule_id', '规则'))
  if (!rule) return refuse('打卡规则已更新，请刷新后重试')
  if (!instructor.area_ids.includes(site.id)) refuse('您还没有入驻该站点')
  const point = { lat: call.number('latitude', '纬度'), lng: call.number('longitude', '经度') }
  // Exactly the allowed distance still counts as near.
  if (metresBetween(point, site) > rule.distance) refuse('您不在服务站点附近，无法打卡')
  // Cuts hours and minutes out of the timestamp. With leading zeros they compare correctly as
  // text: for an on_time of 08:00, 07:59 is refused and 08:00 accepted, and the closing minute is
  // accepted too.
  const clock = moment().slice(11, 16)
  if (clock < rule.on_time || clock > rule.off_time) refuse('当前不在服务时间内')
  // One punch per rule and day is allowed, whichever site it was made at, since area_id is not
  // compared.
  const today = punches.find(
    ({ instructor_id, rule_id, create_time }) =>
      instructor_id === instructor.id && rule_id === rule.id && create_time.startsWith(day()),
  )
  if (today) refuse('该时段已打卡')
  return punches.add({
    instructor_id: instructor.id,
    area_id: site.id,
    rule_id: rule.id,
    address: call.text('address', '地址'),
    create_time: moment(),
  })
}

const punchesOf = ({ id }: SocialInstructor) =>
  punches.filter(({ instructor_id }) => instructor_id === id)

const tasksOf = ({ id }: SocialInstructor) =>
  newestFirst(instructorTasks.filter(({ instructor_id }) => instructor_id === id))

/** Rows of the year (1), month (2) or day (3) that the call names. */
function inPeriod<Row extends { create_time: string }>(call: Call, rows: Row[]): Row[] {
  // The type picks how many characters of the date must agree: type 2 turns 2030/05/17 into
  // 2030-05. A missing or unknown type gives length 0, and as any text starts with an empty one,
  // no row is dropped.
  const length = [0, 4, 7, 10][call.number('type')] ?? 0
  const start = (call.text('date') || day()).replaceAll('/', '-').slice(0, length)
  return rows.filter(({ create_time }) => create_time.startsWith(start))
}

/**
 * The new status is checked before the current one, and a decision is final because only a pending
 * task passes. The cast merely satisfies the type of includes.
 */
function decide(task: { status: number }, status: number) {
  if (![TaskStatus.agreed, TaskStatus.refused].includes(status as 1)) refuse('请选择同意或拒绝')
  if (task.status !== TaskStatus.pending) refuse('该任务已处理')
  task.status = status
}

/**
 * Counts members once however many tasks they sent: three tasks from two members give a task_count
 * of 3 and a member_count of 2.
 */
function counts(instructor: SocialInstructor) {
  const tasks = tasksOf(instructor)
  return {
    punch_count: punchesOf(instructor).length,
    task_count: tasks.length,
    pending_count: tasks.filter(({ status }) => status === TaskStatus.pending).length,
    member_count: new Set(tasks.map(({ member_id }) => member_id)).size,
  }
}

export default answers({
  main: {
    '/home/social_instructor/settleIn': apply,
    '/social/auth/add': apply,
    '/social/auth/edit': editApplication,
    '/social/auth/detail': ({ member }) => {
      const own = instructorOf(member)
      if (!own) return null
      const certs = certsOf(own)
      // Later spreads win, so id and status are those of the instructor, not of the first
      // certificate. The certificate still fills in fields the instructor lacks, such as level.
      // Without certificates its spread adds nothing.
      return { update_time: own.create_time, ...certs[0], ...own, certs }
    },
    '/social/instructor/edit': editInfo,
    '/social/index/index': ({ member }) => {
      const own = ownInstructor(member)
      const { id, username, avatar } = own
      return { id, username, avatar, is_punch: Boolean(punchToday(own)), ...counts(own) }
    },

    '/social/cert/lists': ({ member }) => certsOf(ownInstructor(member)),
    '/social/cert/detail': (call) => certRecord(ownCert(call)),
    '/social/cert/auth': (call) => {
      const { id: instructor_id } = ownInstructor(call.member)
      // A further certificate starts as pending and leaves the earlier ones alone.
      const cert = { ...certFields(call), instructor_id, status: ReviewStatus.pending }
      return { id: instructorCerts.add(cert).id }
    },
    '/social/cert/edit': (call) => {
      const cert = ownCert(call)
      const level = call.text('level', '请选择等级')
      const issue_time = call.text('issue_time') || cert.issue_time
      // A changed certificate has to be approved again, so its status falls back to pending.
      Object.assign(cert, { level, issue_time, status: ReviewStatus.pending })
      // Images are replaced only when new ones are sent; an empty list keeps the old ones.
      if (call.list('images').length) cert.images = call.list('images')
    },
    '/social/cert/reAuth': (call) =>
      void Object.assign(ownCert(call), certFields(call), { status: ReviewStatus.pending }),

    '/social/punch/setting': ({ member }) => ({ is_fast: ownInstructor(member).is_fast }),
    '/social/punch/editSetting': (call) => {
      ownInstructor(call.member).is_fast = Number(call.flag('is_fast'))
    },
    '/social/punch/add': punchIn,
    '/social/punch/lists': (call) => {
      // An empty day matches every punch of the instructor, so the filter then drops none.
      const date = call.text('day')
      return punchesOf(ownInstructor(call.member))
        .filter(({ create_time }) => create_time.startsWith(date))
        .map((punch) => ({ ...punch, area_name: serviceSite(punch.area_id).name }))
    },

    '/social/task/lists': (call) => {
      const status = call.text('status')
      // The records are built before filtering because the keyword is looked for in the member's
      // nickname, which taskRecord adds.
      const rows = inPeriod(call, tasksOf(ownInstructor(call.member)))
        .map(taskRecord)
        .filter(
          (task) =>
            (!status || task.status === Number(status)) &&
            task.member.user_nickname.includes(call.text('keyword')),
        )
      return call.listPage(rows)
    },
    '/social/task/memberList': (call) => {
      const rows = tasksOf(ownInstructor(call.member)).map(taskRecord)
      // The map keeps one entry per member, at the place of that member's newest task, since
      // tasksOf sorts newest first.
      const people = new Map(rows.map(({ member_id, member }) => [member_id, member]))
      const found = [...people].map(([id, member]) => ({ id, ...member }))
      return call.listPage(
        found.filter(({ user_nickname }) => user_nickname.includes(call.text('keyword'))),
      )
    },
    '/social/task/check': (call) => {
      const id = call.number('id', '任务ID')
      // Searching only among the instructor's own tasks makes a foreign id look like an unknown
      // one.
      const task = tasksOf(ownInstructor(call.member)).find((one) => one.id === id)
      decide(task ?? refuse('没有找到该任务'), call.number('status'))
    },
    '/social/task/checkAll': (call) => {
      const status = call.number('status')
      // Pending is the falsy status here. An unsuitable new status is refused at the first task,
      // before any of them has changed.
      const waiting = tasksOf(ownInstructor(call.member)).filter((task) => !task.status)
      if (!waiting.length) refuse('没有待处理的任务')
      for (const task of waiting) decide(task, status)
    },

    '/social/statistic/lists': (call) =>
      call.listPage(inPeriod(call, newestFirst(punchesOf(ownInstructor(call.member))))),
    '/social/statistic/count': ({ member }) => counts(ownInstructor(member)),
  },
})
