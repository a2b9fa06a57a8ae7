import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { members } from '../members/members.ts'
import { type Sport, sports } from '../sports.ts'
import { table } from '../table.ts'
import { type VenueCoach, venueCoaches } from '../venues/venueCoaches.ts'

/** One who teaches at a venue, or on the own account; the latter may know venues to teach at. */
export interface Coach extends Omit<VenueCoach, 'venue_id'> {
  venue_id?: number
  works_at?: number[]
}

export const CoachKind = { venue: 1, independent: 3 } as const

/** Far from the numbers of the venues' coaches. */
const FIRST_ID = 101

/** member|name|labels|price|venues|description */
const INDEPENDENT = `
28|徐守拙|太极拳|120|1|海滨公园晨练十八年，陈式太极第十二代传人，动作拆得细，老少都跟得上。
14|石磊|攀岩,健身|180||国家攀岩定线员，擅长抱石与指力训练，自带垫子，约在哪面墙都行。
27|程子橙|轮滑|150|1,4|自由式轮滑省赛前三，零基础两节课学会刹车和转弯。
22|江越|跑步|100||半程马拉松 1 小时 18 分，帮你把配速和心率都安排明白。`

export const independentCoaches = new Collection<Coach>(() =>
  table(INDEPENDENT).map(([member, name, labels, price, places, description], index) => {
    const { avatar, sex } = members.get(member)!
    return {
      id: FIRST_ID + index,
      member_id: Number(member),
      name,
      username: name,
      avatar,
      sex,
      description,
      label: labels.split(',').map((label) => ({ name: label })),
      min_price: Number(price),
      works_at: places ? places.split(',').map(Number) : [],
    }
  }),
)

export const coachOf = (id: number | string): Coach =>
  independentCoaches.get(id) ?? venueCoaches.get(id) ?? refuse('没有找到该教练')

/** Those who can be booked now. */
export const activeCoaches = (): Coach[] => [
  ...venueCoaches.filter(({ has_left }) => !has_left),
  ...independentCoaches.all,
]

/** The venues at which a coach can be booked by the hour. */
export const venuesOfCoach = ({ venue_id, works_at = [] }: Coach): number[] =>
  venue_id ? [venue_id] : works_at

export const sportsOfCoach = ({ label }: Coach): Sport[] =>
  sports.filter((sport) => label.some(({ name }) => name === sport.name))

export const lessonsTaught = ({ id }: Pick<Coach, 'id'>) => 40 + (id % 100) * 13
