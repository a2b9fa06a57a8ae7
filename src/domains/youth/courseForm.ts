import type { Id, TeenCourseRecord } from '@/service/teenagers/records'
import { formatPattern, readCityTime } from '@/values/dates'
import { DAY } from '@/values/elapsed'

/** A club's course as its manager publishes it; `id` only when it is changed. */
export interface TeenCourseForm {
  id?: number
  /** The club. */
  cid: Id
  image: string[]
  name: string
  classHour: string
  /** Moments such as "2026/05/18 09:30". */
  signupStarttime: string
  signupEndtime: string
  coachStarttime: string
  coachEndtime: string
  address: string
  longitude?: number
  latitude?: number
  province?: string
  city?: string
  district?: string
  province_code?: string
  city_code?: string
  district_code?: string
  instructor_name: string
  des: string
  /** The numbers of the weekdays, and their names. */
  loop: string
  loopname: string
  starttime: string
  endtime: string
  /** Empty: any number may sign up. */
  peopleNum: string
  originalPrice: string
  price: string
}

interface Weekday {
  label: string
  value: number
}

function written(moment: unknown): string {
  const time = moment ? readCityTime(moment) : undefined
  return time ? formatPattern(time, 'yyyy/MM/dd HH:mm') : ''
}

/** The form of a new course: sign-up from now on for a day, lessons from the fifth to the tenth day. */
export function newCourse(cid: Id, now = Date.now()): TeenCourseForm {
  const inDays = (days: number) => written(now + days * DAY)
  return {
    cid,
    image: [],
    name: '',
    classHour: '',
    signupStarttime: inDays(0),
    signupEndtime: inDays(1),
    coachStarttime: inDays(5),
    coachEndtime: inDays(10),
    address: '',
    instructor_name: '',
    des: '',
    loop: '',
    loopname: '',
    starttime: '10:00',
    endtime: '18:00',
    peopleNum: '',
    originalPrice: '',
    price: '',
  }
}

/** The form filled from a stored course. Numbers become texts: a free course costs "0". */
export function courseForm(
  course: Partial<TeenCourseRecord>,
  cid: Id,
  weekdays: Weekday[],
): TeenCourseForm {
  const { id, times, buy_max, province, city, district, longitude, latitude } = course
  const { province_code, city_code, district_code } = course
  const loop = times?.loop ?? []
  return {
    id,
    cid,
    image: course.imgs ?? [],
    name: course.name ?? '',
    classHour: String(course.class_hour ?? ''),
    signupStarttime: written(course.join_start_time),
    signupEndtime: written(course.join_end_time),
    coachStarttime: written(course.start_time),
    coachEndtime: written(course.end_time),
    address: course.address ?? '',
    longitude,
    latitude,
    province,
    city,
    district,
    province_code,
    city_code,
    district_code,
    instructor_name: course.instructor_name ?? '',
    des: course.description ?? '',
    loop: loop.join(','),
    loopname: weekdaysIn(loop, weekdays),
    starttime: times?.start ?? '',
    endtime: times?.end ?? '',
    peopleNum: Number(buy_max) > 0 ? String(buy_max) : '',
    originalPrice: String(course.orign_price ?? ''),
    price: String(course.price ?? ''),
  }
}

/** The names of weekdays, from Sunday on: "周一,周三". */
const weekdaysIn = (loop: (number | string)[], weekdays: Weekday[]): string =>
  weekdays
    .filter(({ value }) => loop.map(Number).includes(value))
    .map(({ label }) => label)
    .join(',')
