/*
 * Seeds the places where social instructors guide people, and the hours and distance for punching
 * in. Each text row names a place in places.ts, from which its coordinates and address are taken.
 * Instructors refer to sites by number in area_ids, so the order of the rows matters: a new site
 * belongs at the end.
 */
import type { ServiceSiteRecord } from '../../../src/domains/instructors/instructor.ts'
import { refuse } from '../../answers.ts'
import type { Point } from '../../distance.ts'
import { Collection, type KeptOnly } from '../collection.ts'
import { photo, type Scene } from '../pictures.ts'
import { places } from '../places.ts'
import { type Sport, type SportName, sportsNamed } from '../sports.ts'
import { table } from '../table.ts'

/** A place where social instructors guide people for free. */
export interface ServiceSite
  extends
    Point,
    KeptOnly<ServiceSiteRecord, 'id' | 'name' | 'image' | 'address' | 'description' | 'sports'> {
  /** Empty: any sport. */
  sports: Sport[]
  /** How many instructors can settle in. */
  capacity: number
}

/** place|site|scene|sports|capacity|description */
const SITES = `
海滨公园|海滨公园晨练点|park|太极拳,广场舞|6|每天清晨六点有人带练，音响与饮水由公园提供。
市民广场|市民广场健身角|city|广场舞,健身|5|夜间照明到九点半，适合下班后来活动筋骨。
澄屿市体育中心|体育中心惠民服务站|stadium|羽毛球,乒乓球,跑步|8|室内外场地齐全，周末设免费体测。
蓝湾游泳馆|蓝湾水上安全服务站|pool|游泳|3|防溺水公开课每月两次，儿童优先。
长岗山森林公园|长岗山登山口服务站|hills||4|登山前的热身与路线建议，常备急救包。
望海楼广场|望海楼老年健身站|park|太极拳,瑜伽|1|以舒缓项目为主，腿脚不便的老人也能参加。`

export const serviceSites = new Collection<ServiceSite>(() =>
  table(SITES).map(([place, name, scene, sports, capacity, description], index) => {
    // The first column must equal a title in places exactly, otherwise the destructuring throws
    // while seeding.
    const { district, street, number, lat, lng } = places.find(({ title }) => title === place)!
    return {
      name,
      image: photo(scene as Scene, 300 + index),
      address: `澄屿市${district}${street} ${number}`,
      description,
      sports: sports ? sportsNamed(...(sports.split(',') as SportName[])) : [],
      capacity: Number(capacity),
      lat,
      lng,
    }
  }),
)

/**
 * Takes the id as a number or as text and refuses an unknown one, so callers get a site without
 * checking for undefined themselves.
 */
export const serviceSite = (id: number | string): ServiceSite =>
  serviceSites.get(id) ?? refuse('没有找到该服务站点')

/** When, and how near to a site in metres, an instructor punches in. */
export const PUNCH_RULES = [
  { id: 1, distance: 500, on_time: '06:00', off_time: '09:00' },
  { id: 2, distance: 500, on_time: '18:00', off_time: '21:00' },
]
