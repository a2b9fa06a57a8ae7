/*
 * Matches members with a sports partner and keeps a history of the matches. Newcomers are
 * registered as ordinary members, and their highest id marks the end of the pool that buddiesOf
 * offers. A search picks from that pool and adds a record to matches, which the record list then
 * reads for the asking member.
 */
import { answers, refuse } from '../answers.ts'
import { Collection } from '../records/collection.ts'
import { DEMO_MEMBER, type Member, members, registerMember } from '../records/members/members.ts'
import { avatar } from '../records/pictures.ts'
import { day, moment, newestFirst, Seeded } from '../records/seeded.ts'

const MALE = 1
const FEMALE = 2

/** Members who have come for a buddy. */
const NEWCOMERS = [
  '周末去哪儿',
  '小满',
  '北纬三十度',
  '跳绳一千下',
  '阿树',
  '慢慢跑的鹿',
  '老街少年',
  '盐汽水',
  '半个教练',
  '云朵收藏家',
  '七点半集合',
]

/**
 * Holds only ids; the profiles live in members, where registerMember puts them.
 */
const newcomers = new Collection<{ id: number }>(() =>
  NEWCOMERS.map((user_nickname, index) => {
    const member = registerMember(String(13900000001 + index))
    // Alternates 1 and 2, so the first newcomer is male and the second female.
    const sex = (index % 2) + 1
    const portrait = avatar(member.id, sex)
    Object.assign(member, { user_nickname, sex, avatar: portrait, is_initial: false })
    return { id: member.id }
  }),
)

/** All who look for a buddy, but the one who asks. */
function buddiesOf(visitor?: Member): Member[] {
  // Members with an id above the last newcomer's are not offered as buddies. Reading the ids here
  // also means the newcomers exist before members is filtered.
  const last = Math.max(...newcomers.all.map(({ id }) => id))
  return members.filter(({ id }) => id !== visitor?.id && id <= last)
}

const buddy = ({ id, user_nickname: username, avatar }: Member) => ({ id, username, avatar })

interface BuddyMatch {
  id: number
  member_id: number
  /** 0: nobody was found. */
  partner_id: number
  sportname: string
  myaimtimenum: string
  sexname: string
  mysportvunue: string
  create_time: string
}

/**
 * Stands for a match without a chosen day.
 */
const ANY_DAY = '1970-01-01'

/**
 * Records 2, 6 and 10 have no partner; the others point at member index + 2, so record 0 names
 * member 2.
 */
const matches = new Collection<BuddyMatch>(() =>
  Array.from({ length: 13 }, (_, index) => ({
    member_id: DEMO_MEMBER,
    partner_id: index % 4 === 2 ? 0 : index + 2,
    sportname: ['羽毛球', '', '跑步'][index % 3]!,
    myaimtimenum: index % 2 ? ANY_DAY : day(-index),
    sexname: ['不限', '女', '男'][index % 3]!,
    mysportvunue: ['翎动羽毛球馆', '不限', '海滨公园'][index % 3]!,
    create_time: moment(-index * 3 - 1, '19:20'),
  })),
)

function matchRecord({ partner_id, create_time, ...match }: BuddyMatch) {
  const partner = members.get(partner_id)
  // The empty object lets the destructuring work when no partner was found; its undefined fields
  // are then not used.
  const { id, avatar, user_nickname, supervip, signature } = partner ?? ({} as Partial<Member>)
  return {
    ...match,
    createtime: create_time,
    status: partner ? 1 : 0,
    ...(partner
      ? { userinfo: { id, avatar, user_nickname, supervip, signature } }
      : { remark: '附近暂时没有符合条件的运动伙伴，换个条件再试试' }),
  }
}

export default answers({
  chat: {
    '/v1/match/users': (call) => call.rows(buddiesOf(call.visitor).toReversed()).map(buddy),
    '/v1/match/search': (call) => {
      const { member } = call
      // Gender 1 asks for a woman, and other values for a man.
      const sex = call.number('gender', '请选择匹配类型') === 1 ? FEMALE : MALE
      const found = buddiesOf(member).filter((one) => one.sex === sex)
      if (!found.length) return refuse('暂时没有合适的运动伙伴')
      // The seed is the number of records, as in 'match 13', so the pick is repeatable. It must be
      // read before the new match is added, which changes the seed for the next search.
      const partner = new Seeded(`match ${matches.all.length}`).pick(found)
      matches.add({
        member_id: member.id,
        partner_id: partner.id,
        sportname: '',
        myaimtimenum: ANY_DAY,
        sexname: sex === MALE ? '男' : '女',
        mysportvunue: '不限',
        create_time: moment(),
      })
      return buddy(partner)
    },
  },
  main: {
    '/mate/mate/GetRecordList': (call) => {
      const own = matches.filter(({ member_id }) => member_id === call.member.id)
      return call.dataPage(newestFirst(own).map(matchRecord))
    },
  },
})
