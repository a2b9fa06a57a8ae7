import { ORDER_TYPE } from '../../src/common/enums.ts'
import type { TidePlayPlayerRecord } from '../../src/domains/activities/trendyPlay.ts'
import type { TidePlayForm } from '../../src/packageE/entrancearea/trendy/parts/releaseForm.ts'
import { cityOf } from './cities.ts'
import { Collection, type Kept } from './collection.ts'
import { type Member, members } from './members/members.ts'
import { ordersFor, OrderStatus } from './orders/orders.ts'
import { managedBy } from './organisations/organisations.ts'
import { photo, type Scene } from './pictures.ts'
import { moment } from './seeded.ts'
import { trendySports } from './sports.ts'
import { table } from './table.ts'

export const TrendyState = { soon: 0, open: 1, ended: 2, withdrawn: -1 } as const

interface TrendyPlayer extends Kept<TidePlayPlayerRecord, 'avatar' | 'user_nickname' | 'sex'> {
  project_id: number
  /** Absent for those who were there from the beginning. */
  order_id?: number
}

/** A casual meet-up that a member has called for. */
export interface TrendyPlay extends Kept<
  TidePlayForm,
  'join_stop_time' | 'cancel_time' | 'is_sign' | 'province_code' | 'district_code'
> {
  id: number
  owner_id: number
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

/**
 * name|scene|owner, and the organisation that they call for|start in days|from|to|place|position|price of
 * each group|players of each group|text|city, if not the home one|"full" or "withdrawn"
 */
const PLAYS = `
海边飞盘局|park|3|2|15:30|17:30|海滨公园大草坪|30.0105 122.1210|0|2,4,5,6,9|新手友好，现场教反手和掷盘，输的队请喝汽水。
落日帆船体验|sea|12|4|16:00|18:30|帆影水上运动基地|29.9782 122.2246|68 98|7,8 11|两人一艘小帆船，教练随行，会不会游泳都能来。
周末攀岩入门|gym|6|5|10:00|12:00|澄屿市体育中心攀岩墙|30.0052 122.1968|39|1,2,10|提供岩鞋和安全带，从最简单的路线开始。
环岛骑行早场|cycling|4|-3|05:40|09:00|翁山路骑行驿站|30.0022 122.1478|0|2,5,9,13,15,20|平路巡航，均速 25，落后有人等。
匹克球双打体验|badminton|1|7|19:00|21:00|翎动羽毛球馆|30.0192 122.1142|25|3,6|十五分钟学会规则，剩下的时间都在笑。
月湖清晨太极|park|28|3|06:30|08:00|月湖公园柳汀|29.8665 121.5440|0|17,21|零基础，跟着徐师傅慢慢来。|330200
港务集团羽毛球之夜|badminton|1 1|6|19:00|21:00|翎动羽毛球馆|30.0192 122.1142|0|2,5|单位包场，带上球拍就能来。
新年第一缕阳光徒步|hills|1|20|05:30|09:00|长岗山森林公园|30.0312 122.1566|0 15|4,7 9|五点半集合，带上头灯和热水，山顶看日出。
旧码头摄影散步|city|1|6|16:30|18:30|老码头|29.9986 122.2031|0|3,10|慢慢走，慢慢拍，走到哪儿算哪儿。|330900|withdrawn
深夜乒乓双打|table-tennis|5|3|21:00|22:30|澄屿市体育中心|30.0052 122.1968|12|2,6,13,14|球台只有一张，四个人刚刚好。|330900|full`

export const trendyPlays = new Collection<TrendyPlay>(() =>
  table(PLAYS).map((cells, index) => {
    const [name, scene, owner, offset, from, to, address, position, ...rest] = cells
    const [prices, players, text, city, state] = rest
    const [latitude, longitude] = position.split(' ').map(Number)
    const [owner_id, tenant_id] = owner.split(' ').map(Number)
    const groups = players.split(' ').map((group) => group.split(',').map(Number))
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
      projects: prices.split(' ').map((price, place) => ({
        id: project + place,
        name: ['体验组', '进阶组'][place],
        price: Number(price),
        min_count: 4,
        max_count: state === 'full' ? groups[place].length : 16,
      })),
      players: groups.flatMap((group, place) =>
        group.map((member_id, row) => ({
          id: index * 100 + place * 20 + row + 1,
          member_id,
          project_id: project + place,
          sign_time: '',
        })),
      ),
      is_withdrawn: state === 'withdrawn',
    }
  }),
)

const names: Record<number, string> = {
  [TrendyState.soon]: '待开始',
  [TrendyState.open]: '报名中',
  [TrendyState.ended]: '已结束',
  [TrendyState.withdrawn]: '已下架',
}

/** A meet-up is called open this many days before it begins; members may sign up earlier. */
const OPEN_DAYS = 14

export function trendyState({ start_time, end_time, is_withdrawn, is_draft }: TrendyPlay): number {
  if (is_withdrawn || is_draft) return TrendyState.withdrawn
  if (end_time < moment()) return TrendyState.ended
  return start_time > moment(OPEN_DAYS) ? TrendyState.soon : TrendyState.open
}

/** A meet-up belongs to its publisher, or to the managers of its organisation. */
export const managesPlay = ({ owner_id, tenant_id }: TrendyPlay, member?: Member): boolean =>
  tenant_id ? managedBy(member)?.id === tenant_id : owner_id === member?.id

export const playerOf = (play: TrendyPlay, member?: Member) =>
  play.players.find(({ member_id }) => member_id === member?.id)

/** The member's sign-up: 0 while it is to be paid. */
function signUpOrder(play: TrendyPlay, viewer?: Member) {
  const player = playerOf(play, viewer)
  if (player) return { id: player.order_id ?? player.id, status: 1 }
  const unpaid = play.projects
    .flatMap(({ id }) => ordersFor(ORDER_TYPE.TRENDY_PLAY, id))
    .find((order) => order.member_id === viewer?.id && order.status === OrderStatus.unpaid)
  return unpaid && { id: unpaid.id, status: 0 }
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

/** The chat of those who take part. */
export const playGroupId = ({ id }: TrendyPlay) => 50_000 + id

/** A meet-up as its card and its page show it. */
export function trendyRecord(play: TrendyPlay, viewer?: Member) {
  const { owner_id, is_withdrawn: _withdrawn, ...record } = play
  const status = trendyState(play)
  const order = signUpOrder(play, viewer)
  return {
    ...record,
    thumbnail: play.imgs[0],
    title: play.name,
    status,
    status_name: names[status],
    publisher: person(members.get(owner_id)!),
    players: play.players.map(trendyPlayer),
    im_group_id: String(playGroupId(play)),
    ...(order && { order }),
  }
}
