import { formatPattern, readTime } from '@/values/dates'

/** A group that members can sign up for. */
export interface PlayGroup {
  id?: number
  name: string
  /** For each person, in yuan. */
  price: number | string
  max_count?: number | string
}

/** A meet-up as it is published; a draft may lack anything. */
export interface TidePlayForm {
  sports_id?: number
  name: string
  content: string
  imgs?: string[]
  /** Times such as "2024-05-18 09:05". */
  start_time?: string
  end_time?: string
  join_stop_time?: string
  cancel_time?: string
  min_count?: number | string
  is_sign: boolean
  projects: PlayGroup[]
  address?: string
  latitude?: number
  longitude?: number
  province_code?: string
  city_code?: string
  district_code?: string
}

export interface PlaySport {
  id: number
  name: string
}

export interface TidePlayTemplate {
  id: number
  name: string
  content: string
  imgs?: string[]
  tips?: string
  sports_id: number
  sports_name: string
}

export interface PlayVenue {
  id: number
  name: string
  address: string
  thumbnail?: string
  latitude: number
  longitude: number
}

export const LONGEST_TITLE = 20
export const LONGEST_TEXT = 700

export const emptyGroup = (): PlayGroup => ({ name: '', price: 0 })

export const emptyForm = (): TidePlayForm => ({
  name: '',
  content: '',
  imgs: [],
  is_sign: false,
  projects: [emptyGroup()],
})

/** The form of a meet-up that is there already. */
export function editedForm(play: TidePlayForm): TidePlayForm {
  const { sports_id, name, content, imgs, min_count, is_sign, projects } = play
  const { address, latitude, longitude, province_code, city_code, district_code } = play
  const minutes = (time?: string) => time?.slice(0, 'yyyy-MM-dd hh:mm'.length)
  return {
    sports_id,
    name,
    content,
    imgs,
    min_count,
    is_sign: Boolean(is_sign),
    projects,
    address,
    latitude,
    longitude,
    province_code,
    city_code,
    district_code,
    start_time: minutes(play.start_time),
    end_time: minutes(play.end_time),
    join_stop_time: minutes(play.join_stop_time),
    cancel_time: minutes(play.cancel_time),
  }
}

/** Whether a meet-up can be published. */
export function isComplete(form: TidePlayForm, pictures: number): boolean {
  const { start_time, end_time, join_stop_time, cancel_time } = form
  const { name, content, min_count, latitude, longitude, projects } = form
  const needed = [start_time, end_time, join_stop_time, cancel_time, name, content, min_count]
  return Boolean(needed.every(Boolean) && pictures && projects.length && latitude && longitude)
}

/** A stored form that a member has left; what it says of an organisation is not the member's. */
export function readDraft(text?: string): TidePlayForm | undefined {
  try {
    const { tenant_id: _tenant, is_draft: _draft, ...form } = JSON.parse(text ?? 'null') ?? {}
    return form.projects ? { ...emptyForm(), ...form } : undefined
  } catch {
    return undefined
  }
}

const WEEKDAYS = ['周日', '周一', '周二', '周三', '周四', '周五', '周六']

/** "05月18 周六 09:05" */
export function writePlayTime(time?: string): string {
  const date = readTime(time)
  if (!date) return ''
  const [day, clock] = [formatPattern(date, 'MM月dd'), formatPattern(date, 'HH:mm')]
  return `${day} ${WEEKDAYS[date.getDay()]} ${clock}`
}

/** The codes of the regions that a place lies in, from that of its district. */
export const regionCodes = (adcode: string) => ({
  province_code: adcode.slice(0, 2),
  city_code: adcode.slice(0, 4),
  district_code: adcode,
})
