import { cityOf } from './cities.ts'
import { Collection } from './collection.ts'
import { type Member, members } from './members/members.ts'
import { photo, type Scene } from './pictures.ts'
import { moment } from './seeded.ts'
import { trendySports } from './sports.ts'
import { table } from './table.ts'

export const TrendyState = { soon: 0, open: 1, ended: 2, withdrawn: -1 } as const

export interface TrendyPlayer {
  id: number
  member_id: number
  project_id: number
  sign_time: string
}

/** A casual meet-up that a member has called for. */
export interface TrendyPlay {
  id: number
  owner_id: number
  sports_id: number
  name: string
  content: string
  imgs: string[]
  start_time: string
  end_time: string
  address: string
  latitude: number
  longitude: number
  city_code: string
  min_count: number
  projects: { id: number; name: string; price: number; min_count: number; max_count: number }[]
  players: TrendyPlayer[]
  /** Until when members may sign up, and leave again. */
  join_stop_time?: string
  cancel_time?: string
  /** Participants sign in at the meet-up. */
  is_sign?: boolean
  is_draft?: boolean
  /** The organisation that calls for it; 0: the member. */
  tenant_id?: number
  /** Taken off the list by its publisher. */
  is_withdrawn: boolean
}

/** name|scene|owner, and the organisation that they call for|start in days|from|to|place|position|price|players|text|city, if not the home one */
const PLAYS = `
周六海边飞盘局|park|3|2|15:30|17:30|海滨公园大草坪|30.0105 122.1210|0|2,4,5,6,9|新手友好，现场教反手和掷盘，输的队请喝汽水。
落日帆船体验|sea|12|4|16:00|18:30|帆影水上运动基地|29.9782 122.2246|68|7,8,11|两人一艘小帆船，教练随行，会不会游泳都能来。
周末攀岩入门|gym|6|5|10:00|12:00|澄屿市体育中心攀岩墙|30.0052 122.1968|39|1,2,10|提供岩鞋和安全带，从最简单的路线开始。
环岛骑行早场|cycling|4|-3|05:40|09:00|翁山路骑行驿站|30.0022 122.1478|0|2,5,9,13,15,20|平路巡航，均速 25，落后有人等。
匹克球双打体验|badminton|1|7|19:00|21:00|翎动羽毛球馆|30.0192 122.1142|25|3,6|十五分钟学会规则，剩下的时间都在笑。
月湖清晨太极|park|28|3|06:30|08:00|月湖公园柳汀|29.8665 121.5440|0|17,21|零基础，跟着徐师傅慢慢来。|330200
港务集团羽毛球之夜|badminton|1 1|6|19:00|21:00|翎动羽毛球馆|30.0192 122.1142|0|2,5|单位包场，带上球拍就能来。`

export const trendyPlays = new Collection<TrendyPlay>(() =>
  table(PLAYS).map((cells, index) => {
    const [name, scene, owner, offset, from, to, address, position, price, players, text, city] =
      cells
    const [latitude, longitude] = position.split(' ').map(Number)
    const [owner_id, tenant_id] = owner.split(' ').map(Number)
    const project = index * 10 + 1
    return {
      owner_id,
      tenant_id,
      sports_id: trendySports[index % trendySports.length].id,
      name,
      content: text,
      imgs: [1, 2, 3].map((number) => photo(scene as Scene, 700 + index * 10 + number)),
      start_time: moment(Number(offset), from),
      end_time: moment(Number(offset), to),
      address,
      latitude,
      longitude,
      city_code: cityOf(city).value,
      min_count: 4,
      projects: [
        { id: project, name: '体验组', price: Number(price), min_count: 4, max_count: 16 },
      ],
      players: players.split(',').map((member, place) => ({
        id: index * 100 + place + 1,
        member_id: Number(member),
        project_id: project,
        sign_time: '',
      })),
      is_withdrawn: false,
    }
  }),
)

const names: Record<number, string> = {
  [TrendyState.soon]: '待开始',
  [TrendyState.open]: '报名中',
  [TrendyState.ended]: '已结束',
  [TrendyState.withdrawn]: '已下架',
}

export function trendyState({ end_time, is_withdrawn, is_draft }: TrendyPlay): number {
  if (is_withdrawn || is_draft) return TrendyState.withdrawn
  return end_time < moment() ? TrendyState.ended : TrendyState.open
}

const person = ({ id, avatar, user_nickname, sex }: Member) => ({
  member_id: id,
  username: user_nickname,
  user_nickname,
  avatar,
  sex,
})

export const trendyPlayer = (player: TrendyPlayer) => ({
  ...person(members.get(player.member_id)!),
  ...player,
})

/** A meet-up as its card and its page show it. */
export function trendyRecord(play: TrendyPlay, viewer?: Member) {
  const { owner_id, is_withdrawn: _withdrawn, ...record } = play
  const status = trendyState(play)
  const signUp = play.players.find(({ member_id }) => member_id === viewer?.id)
  return {
    ...record,
    thumbnail: play.imgs[0],
    title: play.name,
    status,
    status_name: names[status],
    publisher: person(members.get(owner_id)!),
    players: play.players.map(trendyPlayer),
    ...(signUp && { order: { id: signUp.id, status: 1 } }),
  }
}
