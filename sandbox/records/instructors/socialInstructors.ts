/*
 * Holds social instructors with their applications, certificates and punches, and the lookups that
 * decide who counts as an instructor. An application and an instructor are the same row, told
 * apart by status, so callers must choose between instructorOf, which ignores the status, and
 * ownInstructor or socialInstructor, which demand approval. Certificates and punches point back by
 * instructor_id. The seeds of all three build on the order of the rows in INSTRUCTORS.
 */
import type { SocialInstructorRecord } from '../../../src/domains/instructors/instructor.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept, type NewRow } from '../collection.ts'
import { type Member, members } from '../members/members.ts'
import { photo, video } from '../pictures.ts'
import { day, moment, Seeded } from '../seeded.ts'
import { serviceSites } from './serviceSites.ts'
import { type SportName, sports, sportsNamed } from '../sports.ts'
import { table } from '../table.ts'

export const LEVELS: Record<string, string> = { 1: '国家级', 2: '一级', 3: '二级', 4: '三级' }

/** What an instructor guides towards. */
export const DIRECTIONS: Record<string, string> = {
  1: '大众健身',
  2: '老年康养',
  3: '青少年体育',
  4: '科学减脂',
}

/** 1 approved, 0 waiting, -1 refused. */
export const ReviewStatus = { refused: -1, pending: 0, approved: 1 } as const

export interface SocialInstructor extends Kept<
  SocialInstructorRecord,
  'name' | 'is_punch' | 'area' | 'certs' | 'service_count'
> {
  /** Whether the application was accepted. */
  status: number
  birthday: string
  mobile: string
  id_card: string
  province_code: string
  city_code: string
  district_code: string
  address: string
  address_name: string
  nationality: string
  politics: string
  education: string
  /** Codes of `DIRECTIONS`. */
  direct: string[]
  /** The service sites where the instructor has settled in. */
  area_ids: number[]
  /** Punches in without a question. */
  is_fast: number
  create_time: string
  /** The last filing or decision; absent where there was only one. */
  update_time?: string
}

/** A level in one sport. */
interface InstructorCert {
  id: number
  instructor_id: number
  sport_id: number
  level: string
  status: number
  province_code: string
  city_code: string
  district_code: string
  issue_time: string
  images: string[]
}

/** An instructor's arrival at a service site. */
interface Punch {
  id: number
  instructor_id: number
  area_id: number
  rule_id: number
  address: string
  create_time: string
}

/** member|name|sport|level|directions|sites|description */
const INSTRUCTORS = `
28|徐定海|太极拳|1|1,2|1,6|杨氏太极拳第六代传人，教拳二十三年，每天六点在海滨公园等你。
11|苏念|瑜伽|2|1,4|2|把瑜伽带到广场上，动作不难，重在呼吸。
16|王国强|乒乓球|2|1,3|3|社区乒乓球教练，带出过三届小学生冠军。
6|郑一鸣|游泳|1|3|4|一级救生员，防溺水公开课主讲。
23|黄芒芒|广场舞|3|1,2|1,2|每季度编一支新舞，零基础也能跟上。
2|王海生|羽毛球|3|1|3|退役水手，周末在体育中心免费陪练。
22|沈十里|跑步|2|4|3,5|半马 1:38:20，擅长帮新手跑完第一个十公里。`

/**
 * Parsed by both seededInstructors and instructorCerts, so a row's person and certificate stay in
 * step.
 */
const cells = () => table(INSTRUCTORS)

/**
 * Spread into instructors and certificates alike, which gives both the same region codes.
 */
const home = { province_code: '330000', city_code: '330900', district_code: '330902' }

const seededInstructors = (): NewRow<SocialInstructor>[] =>
  cells().map(([member_id, username, , , directions, area_ids, description], index) => {
    // The id is read from the member found, because the table cell is text while member_id has to
    // be a number. The same goes for area_ids, which are converted below; direct keeps its codes
    // as strings, as the keys of DIRECTIONS are.
    const { id, avatar, sex, birthday, mobile } = members.get(member_id)!
    return {
      ...home,
      member_id: id,
      status: ReviewStatus.approved,
      username,
      avatar,
      sex,
      birthday,
      mobile,
      id_card: '',
      address: '滨海路 88 号',
      address_name: '海滨公园',
      nationality: '1',
      politics: '3',
      education: '4',
      direct: directions.split(','),
      imgs: [1, 2, 3].map((number) => photo('park', 320 + index * 3 + number)),
      videos: [video(index + 1)],
      description,
      area_ids: area_ids.split(',').map(Number),
      is_fast: 0,
      create_time: moment(-200 - index, '10:00'),
    }
  })

/** One whose review is open and one who was refused, beside those who teach. */
function seededApplicants(): NewRow<SocialInstructor>[] {
  // The first instructor lends the fields that an applicant does not set. Member 4 becomes the
  // pending one and member 5 the refused one; both get an empty area_ids, as they have settled in
  // nowhere.
  const [sample] = seededInstructors()
  return [ReviewStatus.pending, ReviewStatus.refused].map((status, index) => {
    const { id: member_id, avatar, sex, birthday, mobile } = members.get(4 + index)!
    const person = {
      member_id,
      avatar,
      sex,
      birthday,
      mobile,
      username: ['何乐天', '陆小鹿'][index]!,
    }
    return { ...sample!, ...person, status, area_ids: [], create_time: moment(-5, '10:00') }
  })
}

/**
 * The instructors must come before the applicants: instructorCerts assigns its rows to ids 1 to 7
 * by position, and teachingVideos takes the first seven.
 */
export const socialInstructors = new Collection<SocialInstructor>(() => [
  ...seededInstructors(),
  ...seededApplicants(),
])

/** Those whom the review accepted. */
export const acceptedInstructors = () =>
  socialInstructors.filter(({ status }) => status === ReviewStatus.approved)

/**
 * Row 1 of the table belongs to instructor 1, and so on. The issue dates run from 900 days back in
 * steps of 30, so the seventh is 720 days back.
 */
export const instructorCerts = new Collection<InstructorCert>(() =>
  cells().map(([, , sport, level], index) => ({
    ...home,
    instructor_id: index + 1,
    sport_id: sportsNamed(sport as SportName)[0].id,
    level,
    status: ReviewStatus.approved,
    issue_time: day(-900 + index * 30),
    images: [],
  })),
)

/**
 * Twelve daily punches each, at the first of the instructor's sites. Going through
 * acceptedInstructors matters here, since an applicant's empty area_ids would leave no site to
 * look up. Instructors with an even id begin today, those with an odd id yesterday. The minutes
 * start at 10, so they need no padding, and 06:10 to 06:55 lies within the hours of rule 1.
 */
export const punches = new Collection<Punch>(() =>
  acceptedInstructors().flatMap(({ id, area_ids }) => {
    const seeded = new Seeded(`punches of ${id}`)
    const area_id = area_ids[0]
    const { address } = serviceSites.get(area_id)!
    return Array.from({ length: 12 }, (_, index) => ({
      instructor_id: id,
      area_id,
      rule_id: 1,
      address,
      // Some instructors are at their site today.
      create_time: moment(-index - (id % 2), `06:${seeded.between(10, 55)}`),
    }))
  }),
)

/**
 * Someone whose application is pending or refused gets the same answer as an unknown id, so an
 * open review does not show.
 */
export const socialInstructor = (id: number | string): SocialInstructor =>
  socialInstructors.find((one) => one.id === Number(id) && one.status === ReviewStatus.approved) ??
  refuse('没有找到该指导员')

/** The member's own record, whatever the review has said. */
export const instructorOf = (member: Member | undefined): SocialInstructor | undefined =>
  socialInstructors.find(({ member_id }) => member_id === member?.id)

/** The member as an accepted instructor; others are refused. */
export function ownInstructor(member: Member): SocialInstructor {
  const own = instructorOf(member)
  return own?.status === ReviewStatus.approved ? own : refuse('您还不是社会体育指导员')
}

export const certsOf = ({ id }: SocialInstructor) =>
  instructorCerts.filter(({ instructor_id }) => instructor_id === id).map(certRecord)

/**
 * Adds the readable names to a certificate; a sport or level that is not known gets an empty name
 * and does not fail the whole list.
 */
export const certRecord = (cert: InstructorCert) => ({
  ...cert,
  sport_name: sports.find(({ id }) => id === cert.sport_id)?.name ?? '',
  level_name: LEVELS[cert.level] ?? '',
})

/** Where the instructor has punched in today. */
export const punchToday = ({ id }: SocialInstructor) =>
  punches.find(
    ({ instructor_id, create_time }) => instructor_id === id && create_time.startsWith(day()),
  )
