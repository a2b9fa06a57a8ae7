import type { UserInfo } from '../../../src/common/userInfo.ts'
import { Collection, type KeptOnly, type NewRow } from '../collection.ts'
import { hobbies } from './hobbies.ts'
import { avatar } from '../pictures.ts'
import { Seeded, moment } from '../seeded.ts'
import { CASH_LIMITS, frozenIn } from './withdrawals.ts'

export interface Member extends KeptOnly<UserInfo, 'id' | 'user_nickname' | 'avatar' | 'mobile'> {
  /** 0 unset, 1 male, 2 female. */
  sex: number
  /** Empty: the member logs in by SMS code only. */
  password: string
  birthday: string
  signature: string
  /** The picture at the top of the member's page; absent until one is chosen. */
  background?: string
  province_code: string
  city_code: string
  district_code: string
  cityname: string
  hobby: { id: number; name: string }[]
  /** The first-login profile is still to be filled in. */
  is_initial: boolean
  supervip: boolean
  level: number
  coin: number
  /** Wallet money in yuan. */
  balance: number
  /** The sports fund that an employer tops up, in yuan. */
  fund: number
  push_id: string
  /** Where the phone was last located. */
  located_city: string
  last_visit: string
  create_time: string
}

export const DEMO_MEMBER = 1

const NICKNAMES = [
  ['澜小翎', 2, '海风、晨跑和一杯豆浆'],
  ['老船长阿海', 1, '退役水手，现役羽毛球爱好者'],
  ['晚风追浪', 2, '今天也要动一动'],
  ['三分不中就投五分', 1, '篮球场常驻替补'],
  ['林间小鹿', 2, '越野跑 | 徒步 | 露营'],
  ['泳池里的鱼', 1, '自由泳 50 米 28 秒 6'],
  ['桃桃爱打羽毛球', 2, '周三、周日固定约球，水平业余'],
  ['陈教练', 1, '国家二级足球裁判员'],
  ['夜跑的猫', 2, '配速 6 分半，欢迎陪聊'],
  ['东港骑行队小周', 1, '环岛 86 公里打卡 12 次'],
  ['苏苏瑜伽', 2, '呼吸，然后再往下一点'],
  ['海岛铁三叔', 1, '五十岁开始练铁三也不晚'],
  ['青柠气泡', 2, '飞盘新手求带'],
  ['石头剪刀布', 1, '攀岩馆里最慢的那个'],
  ['阿宁不熬夜', 2, '早睡早起，健身第 186 天'],
  ['乒乓老王', 1, '横板两面反胶'],
  ['小岛日记', 2, '记录澄屿的每一个清晨'],
  ['风筝线', 1, '放风筝也是一种运动'],
  ['糯米团子', 2, '带娃运动中'],
  ['网前小旋风', 1, '双打找搭子，男女不限'],
  ['海鸥飞处', 2, ''],
  ['十公里以后', 1, '半马 PB 1:38:20'],
  ['芒果不加冰', 2, '尊巴课代表'],
  ['守门员大刘', 1, '球门前三十年'],
  ['云上瑜见', 2, '普拉提教练，周末有公开课'],
  ['滨海路飞毛腿', 1, '社区接力赛最后一棒'],
  ['橙子汽水', 2, '轮滑 · 滑板 · 晒太阳'],
  ['徐师傅太极', 1, '每天六点，海滨公园见'],
  ['一只小海豹', 2, '学游泳第三周'],
  ['快乐二传', 1, '气排球队长'],
] as const

/** What is left of the sports funds, in yuan by member; their changes add up to it. */
const FUNDS: Record<number, number> = {
  1: 260,
  7: 425,
  10: 370.1,
  12: 413.5,
  14: 635,
  16: 481,
  17: 434.5,
  20: 440,
  22: 381,
  24: 411,
}

const DISTRICTS = ['330902', '330903', '330921', '330922']

const seedMembers = (): NewRow<Member>[] => {
  const seeded = new Seeded('members')
  return NICKNAMES.map(([user_nickname, sex, signature], index) => ({
    user_nickname,
    sex,
    signature,
    avatar: avatar(index + 1, sex),
    mobile: String(13800000001 + index),
    password: index < 3 ? 'lanling123' : '',
    birthday: `${seeded.between(1966, 2004)}-0${seeded.between(1, 9)}-${seeded.between(10, 28)}`,
    province_code: '330000',
    city_code: '330900',
    district_code: seeded.pick(DISTRICTS),
    cityname: '澄屿市',
    hobby: seeded.some(hobbies, 3).map(({ id, name }) => ({ id, name })),
    is_initial: false,
    supervip: index % 7 === 0,
    level: seeded.between(1, 12),
    coin: index === 0 ? 2680 : seeded.between(0, 1500),
    balance: index === 0 ? 178.5 : 0,
    fund: FUNDS[index + 1] ?? 0,
    push_id: '',
    located_city: '',
    last_visit: '',
    create_time: moment(-seeded.between(30, 900), '09:20'),
  }))
}

export const members = new Collection<Member>(seedMembers)

/** Who has signed up before: nobody whom a tester logs in as. */
export const madeUpMembers = () => members.all.slice(3, 30)

/** A new member who has only given a mobile number. */
export const registerMember = (mobile: string) =>
  members.add({
    user_nickname: `翎友${mobile.slice(-4)}`,
    avatar: '',
    sex: 0,
    mobile,
    password: '',
    birthday: '',
    signature: '',
    province_code: '',
    city_code: '',
    district_code: '',
    cityname: '',
    hobby: [],
    is_initial: true,
    supervip: false,
    level: 1,
    coin: 0,
    balance: 0,
    fund: 0,
    push_id: '',
    located_city: '',
    last_visit: '',
    create_time: moment(),
  })

/** What everyone may see of a member. */
export const memberCard = ({ id, user_nickname, avatar, sex, signature, level }: Member) => ({
  id,
  user_nickname,
  avatar,
  sex,
  signature,
  level,
})

/** The member's money, in yuan. */
export const walletFigures = ({ id, balance }: Member) => ({
  balance,
  freeze_amount: frozenIn(`member ${id}`),
  ...CASH_LIMITS,
})

/** The member's own record, as the app keeps it. */
export function ownRecord(member: Member) {
  const { password: _password, push_id: _push, ...own } = member
  return { ...own, other: walletFigures(member) }
}
