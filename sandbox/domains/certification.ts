/*
 * Handles three kinds of application: coaches, schools and organisations. Coaches and schools go
 * through the shared applications, where fileApplication adds one and correctApplication replaces
 * its values, while organisations are records of their own with a status. The form functions check
 * the fields and return the values to store, so nothing is written when a check refuses. Answers
 * spread the submitted values first and the record's own fields after them, so a form cannot pass
 * off its own status or id.
 */
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import {
  type Application,
  applicationsOf,
  correctApplication,
  fileApplication,
  officeAccount,
  ownApplication,
  ReviewStatus,
} from '../records/applications.ts'
import { checkSmsCode } from '../records/members/smsCodes.ts'
import {
  applicationOf,
  ApplicationStatus,
  type Organisation,
  organisations,
} from '../records/organisations/organisations.ts'
import { instructorSports } from '../records/sports.ts'
import { moment } from '../records/seeded.ts'

const SKILLS = [
  '耐心细致',
  '青少年启蒙',
  '体能训练',
  '减脂塑形',
  '运动康复',
  '技术提高',
  '赛前集训',
  '双语教学',
]
const skills = SKILLS.map((name, index) => ({ id: index + 1, name }))

/** Coaches number an approval 2. */
const coachStatus = ({ status }: Application) => (status === ReviewStatus.approved ? 2 : status)

function coachApplication({ member }: Call) {
  // The latest application is the one that counts.
  const own = applicationsOf(member, 'instructor').at(-1)
  if (!own) return null
  const { id, values, fail_reason, create_time, update_time } = own
  // Fields after the spread win over those of the same name in the form.
  return { ...values, id, check_status: coachStatus(own), fail_reason, create_time, update_time }
}

/** A coach has one application; after a refusal it is filed again. */
function applyAsCoach(call: Call) {
  const { member } = call
  call.text('name', '请输入身份证姓名')
  call.number('teach', '请选择服务类型')
  call.text('province_code', '请选择服务区域')
  // Empty strings are dropped before counting, so three slots with one left blank are refused.
  if (call.list('auth').filter(Boolean).length !== 3) refuse('请上传教练证和身份证')
  const labels = call.list('label', '请选择技能标签')
  if (labels.length > 5) refuse('最多选择5个标签')
  const earlier = applicationsOf(member, 'instructor').at(-1)
  // Whether an earlier application may still be changed is left to correctApplication.
  if (earlier) correctApplication(earlier, call.values)
  else fileApplication(member, 'instructor', call.values)
}

function schoolApplication({ member }: Call) {
  const own = applicationsOf(member, 'school').at(-1)
  if (!own) return { venue: null, employee: null }
  const { id, values, status, fail_reason, create_time, update_time } = own
  const venue = { ...values, id, status, failure_reason: fail_reason, create_time, update_time }
  // The account is made available only for an approved application; otherwise the employee is
  // null.
  return { venue, employee: status === ReviewStatus.approved ? officeAccount(own) : null }
}

/** A school's form, whose code went to the member's own number. */
function schoolForm(call: Call) {
  const { mobile } = call.member
  call.text('name', '请输入学校名称')
  call.text('province_code', '请选择所在地区')
  call.text('address', '请选择详细地址')
  if (call.list('card_imgs').filter(Boolean).length !== 2) refuse('请上传身份证正反面')
  call.list('license_img', '请上传单位证照')
  // Checked against the member's own number, so a mobile sent in the form has no say. The line
  // below overwrites that mobile too.
  checkSmsCode(mobile, call.text('captcha', '未填写验证码'))
  return { ...call.values, mobile }
}

function applyAsSchool(call: Call) {
  // One application is enough to block another, whatever its status; changes go through
  // correctSchool.
  if (applicationsOf(call.member, 'school').length) refuse('您已提交过申请')
  fileApplication(call.member, 'school', schoolForm(call))
}

function correctSchool(call: Call) {
  const own = ownApplication(call.member, call.number('id', '缺少申请ID'))
  // Ids are shared by the kinds of application, so a coach's own id could otherwise be corrected
  // with a school form.
  if (own.kind !== 'school') refuse('申请类型不符')
  correctApplication(own, schoolForm(call))
}

/** What a form shows, and sends, while it does not know the place. */
const PROMPTS = ['点击以选择地区', '点击以选择详细地址']

/**
 * The only form fields that are kept in an organisation's details; others are dropped.
 */
const DETAILS =
  'username mobile region address longitude latitude province_code city_code district_code'.split(
    ' ',
  )

const organisationRecord = ({ details, fail_reason: remark, ...row }: Organisation) => ({
  ...details,
  ...row,
  remark,
})

/**
 * Reads and checks a whole form. It always sets the status back to review and clears the reason of
 * a refusal, so a corrected application is reviewed anew.
 */
function organisationForm(call: Call, type = call.number('type', '请选择单位类型')) {
  const form = {
    type,
    logo: call.text('logo', '请上传LOGO'),
    name: call.text('name', '请输入单位名称'),
    details: Object.fromEntries(DETAILS.map((name) => [name, call.values[name]])),
    status: ApplicationStatus.review,
    fail_reason: '',
    create_time: moment(),
  }
  // The form may send its prompt text as if it were a place; such a text counts as missing.
  const isNamed = (field: string) => !PROMPTS.includes(call.text(field))
  if (!call.number('province_code') || !isNamed('region')) refuse('请选择所在地区')
  if (!call.text('address') || !isNamed('address')) refuse('请选择详细地址')
  checkSmsCode(call.text('mobile', '请输入手机号码'), call.text('captcha', '未填写验证码'))
  return form
}

function applyAsOrganisation(call: Call, type?: number) {
  const { member } = call
  if (applicationOf(member, type ?? call.number('type'))) refuse('您已提交过申请')
  // With type undefined the default of organisationForm applies, and the type is read from the
  // call. The form is evaluated before add runs, so a refusal stores nothing.
  organisations.add({ ...organisationForm(call, type), manager_id: member.id, venue_ids: [] })
}

const SCHOOL = 4

/** The older form numbers its kinds 0 school, 1 company, 2 public office. */
function settle(call: Call) {
  const type = call.number('type')
  // 1 and 2 mean the same in both forms; 0 and anything else become 4.
  applyAsOrganisation(call, type === 1 || type === 2 ? type : SCHOOL)
}

function correctOrganisation(call: Call) {
  const own = organisations.get(call.number('id', '缺少申请ID'))
  if (!own || own.manager_id !== call.member.id) return refuse('没有找到该申请')
  // Only a refused application can be corrected, so one under review or approved stays as it is.
  if (own.status !== ApplicationStatus.rejected) refuse('该申请不能修改')
  Object.assign(own, organisationForm(call))
}

export default answers({
  main: {
    '/home/label/lists': () => skills,
    '/user/auth/new_instructor': (call) =>
      call.member && { label: skills, instructortype: instructorSports },
    '/gov/auth/detail': (call) => {
      const own = applicationOf(call.member, call.number('type'))
      return own && organisationRecord(own)
    },
    '/gov/auth/edit': correctOrganisation,
    '/gov/auth/add': settle,
  },
  new: {
    '/v1/cert/instructor/detail': coachApplication,
    '/v1/cert/instructor/apply': applyAsCoach,
    '/v1/cert/platform/apply': (call) => applyAsOrganisation(call),
    '/v1/smrx/auth/detail': schoolApplication,
    '/v1/smrx/auth/create': applyAsSchool,
    '/v1/smrx/auth/update': correctSchool,
  },
})
