/*
 * Builds the coaches from a text table joined with the members they are. Avatar and sex come from
 * the member, while name, labels and price come from the table. courseCoach then cuts a coach down
 * to what course pages need, with the coach's id as instructor_id.
 */
import type { VenueCoach as VenueCoachRecord } from '../../../src/packageA/gym/parts/detail/venue.ts'
import { Collection, type Kept } from '../collection.ts'
import { members } from '../members/members.ts'
import { table } from '../table.ts'

/** A coach who teaches at a venue. */
export interface VenueCoach extends Kept<VenueCoachRecord, 'min_price11' | 'remark'> {
  venue_id: number
  sex: number
  description: string
  /** The venue has let the coach go; the courses that run go on. */
  has_left?: boolean
}

/** venue|member|name|labels|price|description */
const COACHES = `
1|8|陈建涛|足球,体能|180|国家二级足球裁判员，青训执教九年，擅长体能与协调性训练。
1|7|陶语桐|羽毛球|160|省青年赛女双第三名，成人初中级教学经验丰富。
2|6|郑一鸣|游泳,救生|220|国家一级救生员，50 米自由泳 28 秒 6，擅长成人零基础。
3|20|许骁|羽毛球|200|前市队队员，双打轮转与网前技术专项。
4|11|苏念|瑜伽,普拉提|260|500 小时瑜伽教师认证，课程安静而有力量。
4|15|宁知夏|健身,拉伸|280|ACE 认证私人教练，减脂与体态改善。
4|25|云霁|普拉提|300|器械普拉提导师，产后恢复课程设计者。
8|16|王国强|乒乓球|120|横板两面反胶四十年，社区联赛总教头。
9|12|叶海川|帆船,桨板|320|环岛航行三次，帆船与桨板教练。
10|4|方少游|篮球|190|前省队后卫，带过三届校队，擅长控球与突破。
11|13|江采苓|游泳|210|蛙泳与自由泳双修，成人零基础十课学会。`

/**
 * The rows bear no id, so Collection gives it. The course tables refer to coaches by that number,
 * so changing the order of rows here can hand courses to another coach.
 */
export const venueCoaches = new Collection<VenueCoach>(() =>
  table(COACHES).map(([venue, member, name, labels, price, description]) => {
    // Each row must name an existing member, or building the collection fails.
    const { avatar, sex } = members.get(member)!
    return {
      venue_id: Number(venue),
      member_id: Number(member),
      name,
      username: name,
      avatar,
      sex,
      description,
      label: labels.split(',').map((label) => ({ name: label })),
      min_price: Number(price),
    }
  }),
)

/** A coach as course pages show one. */
export const courseCoach = ({ id, member_id, name, avatar, sex, description }: VenueCoach) => ({
  instructor_id: id,
  member_id,
  name,
  avatar,
  sex,
  description,
})
