/*
 * Answers the requests about competitions: searching them, showing their projects, news, pictures
 * and matches, signing up teams and players, and checking players in. Several address families
 * lead to the same helpers, which find the competition or project named in the call and turn
 * records into rows. Signing up goes through the order system: the offer registered with sell
 * checks the request and packs the future entry into the order, and its paid step stores that
 * entry. Only then can the player sign in at the desk.
 */
import { $isMobilePhone } from '../../src/values/checks.ts'
import { ORDER_TYPE } from '../../src/common/enums.ts'
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import {
  checkEntry,
  entries,
  entriesOf,
  entryIn,
  ownEntries,
  playerRow,
  projectRow,
  skusOf,
  teams,
  units,
} from '../records/competitionEntries.ts'
import { drawSeat, hasFreeSeats, seatTickets } from '../records/competitionSeats.ts'
import {
  filmsOf,
  partnersOf,
  picturesOf,
  playingDays,
  raceNews,
  resultsOf,
  scheduledMatches,
} from '../records/competitionProgramme.ts'
import {
  type Competition,
  competitionOf,
  competitionRow,
  competitions,
  CompetitionStatus,
  projectOf,
  projectsOf,
  statusOf,
  votesOf,
} from '../records/competitions.ts'
import type { Member } from '../records/members/members.ts'
import { dropUnpaid, sell, submitOrder } from '../records/orders/orders.ts'
import { moment } from '../records/seeded.ts'
import { voteRecord } from '../records/votes.ts'

/**
 * The name of the parameter varies between addresses: most send match_id, while the pages of a
 * single competition send id.
 */
const named = (call: Call, name = 'match_id') => competitionOf(call.number(name, '请选择赛事'))
const project = (call: Call, name = 'project_id') => projectOf(call.number(name, '请选择赛事项目'))

const inChosenCity = (call: Call) => (one: Competition) => one.city_code === call.city

/** Competitions that are on sale and match what was typed and chosen. */
const findCompetitions = (call: Call): Competition[] => {
  // An empty keyword is contained in each name, and a sport or club of 0 is not compared, so a
  // request without filters finds all that is on sale. The city is left to the callers, since some
  // lists, such as the ended competitions, span all cities.
  const [keyword, sport, club] = [call.text('keyword'), call.number('sport_id'), call.number('cid')]
  const found = competitions.filter(
    (one) =>
      one.is_sale &&
      one.name.includes(keyword) &&
      (!sport || one.sports_id === sport) &&
      (!club || one.club_id === club),
  )
  // Latest start first. Comparing as text works because the times are written from the year down
  // to the minute with a fixed width.
  return found.sort((one, other) => other.start_time.localeCompare(one.start_time))
}

const rows = (call: Call, found: readonly Competition[]) =>
  call.listPage(found.map((one) => competitionRow(one, call.visitor)))

/** A competition as its own page reads it. */
function competitionDetail(competition: Competition, viewer?: Member) {
  // Takes the first entry if the viewer has several. The status is always 1 because an entry is
  // stored by the paid step of the order; without an entry, order is undefined.
  const [entry] = ownEntries(competition, viewer)
  return {
    ...competitionRow(competition, viewer),
    content: competition.content,
    projects: projectsOf(competition).map(projectRow),
    order: entry && { id: entry.order_id, status: 1 },
  }
}

function signUpTeam(call: Call) {
  const { member } = call
  const competition = named(call)
  if (statusOf(competition) !== CompetitionStatus.signUp) refuse('该赛事不在报名时间内')
  // Keeps to one team per member and competition, which lets ownTeam return the first match.
  if (ownTeam(competition, member)) refuse('您已创建过队伍')
  const unit_id = call.number('unit_id', '请选择认证机构')
  if (!units.some((unit) => unit.unit_id === unit_id)) refuse('请选择认证机构')
  // The required texts are read while this argument is being built, before add runs, so a missing
  // one leaves no half-filled team behind.
  const team = teams.add({
    match_id: competition.id,
    member_id: member.id,
    unit_id,
    team_name: call.text('team_name', '请输入队伍名称'),
    leader_name: call.text('name', '请输入领队姓名'),
    leader_phone: call.text('phone', '请输入领队手机'),
    coach_name: call.text('coach_name', '请输入教练员姓名'),
    coach_phone: call.text('coach_phone', '请输入教练员手机'),
  })
  return team.id
}

const ownTeam = (competition: Competition, member: Member) =>
  teams.find((team) => team.match_id === competition.id && team.member_id === member.id)

/** Phone numbers of leaders are for the leaders themselves. */
const teamRow = (viewer?: Member) => (team: (typeof teams.all)[number]) => ({
  ...team,
  leader_id: team.id,
  leader_phone: team.member_id === viewer?.id ? team.leader_phone : '',
  coach_phone: team.member_id === viewer?.id ? team.coach_phone : '',
})

function players(call: Call) {
  const competition = named(call)
  // These are names of request parameters and of entry fields at once, so one loop compares them
  // all. A parameter that is 0 or absent does not narrow the list: with project_id 5 alone, all
  // entries of project 5 are found.
  const chosen = ['project_id', 'unit_id', 'leader_id', 'sku_id'] as const
  const found = entries.filter(
    (entry) =>
      entry.match_id === competition.id &&
      chosen.every((name) => !call.number(name) || entry[name] === call.number(name)),
  )
  return call.listPage(found.map(playerRow), 500)
}

const joined = (call: Call) => {
  // Gathers the entries of all the competition's projects into one list. The keyword is compared
  // with the finished rows, because player_name is a field of the row.
  const found = projectsOf(named(call, 'id')).flatMap(entriesOf)
  const keyword = call.text('keyword')
  return call.listPage(found.map(playerRow).filter((row) => row.player_name.includes(keyword)))
}

// Registers how a place in a competition is sold. The offer turns a request into a title, a price
// and goods, or refuses it; the paid step uses nothing but the finished order.
sell(ORDER_TYPE.MATCH, {
  offer(call, member) {
    // The project may arrive under either spelling, and progrom_id wins if both are sent.
    const chosen = project(call, call.text('progrom_id') ? 'progrom_id' : 'project_id')
    const competition = checkEntry(chosen, member)
    // The leader_id is the id of a team, the same value that teamRow sends out under that name. An
    // unknown id leaves the team undefined, and the request is treated as that of a single player.
    const team = teams.get(call.number('leader_id'))
    const { sku_list } = skusOf(chosen)
    const sku = sku_list.find((one) => one.sku_id === call.number('sku_id'))
    // Matters only for a project that has options. A team has to choose a valid one, and an id
    // that matches none is refused for everyone. A single player who sends no id passes and pays
    // the project's own fee.
    if (sku_list.length && !sku && (team || call.number('sku_id'))) refuse('请选择规格')
    // The check below covers the number taken from the member's record as well, so a member
    // without a valid one has to type it in.
    const phone = call.text('phone') || member.mobile
    if (!$isMobilePhone(phone)) refuse('请填写正确的手机')
    // Stands after all the refusals, so a rejected request does not touch an earlier unpaid order
    // for this project.
    dropUnpaid(ORDER_TYPE.MATCH, chosen.id, member)
    // The chosen option's price counts even if it is 0, since only a missing option falls back to
    // the project's fee. The goods carry the whole entry, because the paid step no longer has the
    // request. A team from another competition is stored as leader_id 0.
    return {
      title: competition.name,
      image: competition.thumbnail,
      price: sku?.price ?? chosen.expenses,
      goodsInfo: {
        id: chosen.id,
        name: chosen.name,
        image: competition.thumbnail,
        num: 1,
        match_id: competition.id,
        entry: {
          match_id: competition.id,
          project_id: chosen.id,
          member_id: member.id,
          leader_id: team?.match_id === competition.id ? team.id : 0,
          unit_id: team?.unit_id ?? call.number('unit_id'),
          sku_id: sku?.sku_id ?? 0,
          username: call.text('username') || member.user_nickname,
          phone,
          sex: call.text('sex'),
          health_imgs: call.list<string>('health_imgs'),
        },
      },
    }
  },
  paid(order) {
    // The cast relies on the offer above having written all the fields of an entry except those
    // added below. A new field of entries has to be filled in one of the two places.
    const entry = order.goodsInfo.entry as Omit<Parameters<typeof entries.add>[0], 'order_id'>
    // An empty signed_time means that the player has not signed in yet; signIn tests for exactly
    // that.
    entries.add({ ...entry, order_id: order.id, signed_time: '', create_time: moment() })
  },
})

/** The code at a project's desk is read by the players, who sign in with it. */
const DESK_CODE = /^match-(\d+)$/

function signIn(call: Call) {
  // The code match-12 gives project 12, in the form that projectDetail hands out, so the two have
  // to change together. For a code of another form the id is undefined and becomes NaN, which
  // equals no project.
  const [, id] = DESK_CODE.exec(call.text('code', '缺少签到码')) ?? []
  // The member needs an entry in this very project; one in another project of the same competition
  // does not count.
  const entry = entryIn(Number(id), call.member) ?? refuse('您没有报名该项目，无法签到')
  if (entry.signed_time) refuse('您已签到，请勿重复签到')
  entry.signed_time = moment()
  return { signed_time: entry.signed_time }
}

export default answers({
  main: {
    '/home/Match/lists': (call) => rows(call, findCompetitions(call).filter(inChosenCity(call))),
    '/home/Match/endList': (call) => {
      // The status is worked out for each competition by statusOf. The city is not compared here,
      // unlike in the list of current competitions.
      const ended = (one: Competition) => statusOf(one) === CompetitionStatus.ended
      return rows(call, findCompetitions(call).filter(ended))
    },
    '/home/Match/recommentList': (call) => {
      const competition = named(call, 'id')
      // Drops the competition being viewed and keeps the first four of the rest. The comparison is
      // by identity, so competitionOf has to return the same object that the search finds. Filters
      // in the request still apply.
      return findCompetitions(call)
        .filter((other) => other !== competition)
        .slice(0, 4)
        .map((other) => competitionRow(other, call.visitor))
    },
    '/home/Match/detail': (call) => competitionDetail(named(call, 'id'), call.visitor),
    '/home/Match/projectList': (call) => projectsOf(named(call, 'id')).map(projectRow),
    '/home/match/projectDetail': (call) => ({
      ...projectRow(project(call, 'id')),
      code: `match-${project(call, 'id').id}`,
    }),
    '/home/Match/projectResult': (call) => {
      const data = resultsOf(named(call, 'id'), project(call, 'progrom_id'))
      // An empty result is still a successful answer; the error text tells the reader that there
      // are no results yet.
      return { data, data2: [], error: data.length ? '' : '结果还未出来，请耐心等待' }
    },
    '/home/Match/joinList': joined,

    '/user/Order_Match/lists': (call) => {
      const { member } = call
      const own = findCompetitions(call).filter((one) => ownEntries(one, member).length)
      return rows(call, own)
    },
    '/user/Order_Match/submit': (call) => submitOrder(call, ORDER_TYPE.MATCH.value).id,
    '/user/Order_Match/qrcodeDetail': (call) => ({
      qrcode_image: call.text('code', '缺少签到码'),
    }),
    '/user/Order_Match/doSign': signIn,
    '/competition/mine/detail': (call) => {
      const competition = named(call, 'id')
      const own = ownEntries(competition, call.member).map(playerRow)
      // Being entered is a condition for this page, whereas the public detail page simply leaves
      // order undefined.
      if (!own.length) refuse('您没有报名该赛事')
      return { ...competitionDetail(competition, call.member), entries: own }
    },

    '/home/raceinfo/lists': (call) => {
      // Without a competition, news of all of them is searched.
      const match = call.number('match_id')
      const found = raceNews.filter(
        (news) => (!match || news.match_id === match) && news.title.includes(call.text('keyword')),
      )
      return call.listPage(found.reverse())
    },
    '/home/raceinfo/detail': newsDetail,
    '/match/raceinfo/detail': newsDetail,

    '/home/match_picture/lists': (call) =>
      call.listPage(picturesOf(named(call)).map((url, index) => ({ id: index + 1, url }))),
    '/home/match_picture/videoLists': (call) =>
      call.listPage(filmsOf(named(call)).map((url, index) => ({ id: index + 1, url }))),
    '/home/match_partner/lists': (call) => partnersOf(named(call)),
    '/home/match_live/lists': (call) => {
      const { id, name, start_time, end_time } = named(call)
      // Only a running competition has a broadcast; for the others the list is empty, not refused.
      if (statusOf(competitionOf(id)) !== CompetitionStatus.running) return []
      // Turns a time such as "2030-01-01 09:00" into whole seconds since the epoch. The space
      // becomes a T to give the standard form, which is read as local time, and the division
      // removes the milliseconds.
      const seconds = (time: string) => Math.floor(Date.parse(time.replace(' ', 'T')) / 1000)
      return [
        {
          title: name,
          status: 1,
          status_name: '直播中',
          start_time: seconds(start_time),
          end_time: seconds(end_time),
          contest_id: id,
          url: `/documents/schedule/${id}`,
        },
      ]
    },

    '/match/index/lists': (call) => {
      const status = call.number('status')
      return rows(
        call,
        findCompetitions(call)
          .filter(inChosenCity(call))
          .filter((one) => !status || statusOf(one) === status),
      )
    },
    '/match/index/details': (call) => competitionDetail(named(call, 'id'), call.visitor),
    '/match/partner/lists': (call) => partnersOf(named(call)),
    '/match/picture/lists': (call) => picturesOf(named(call)),
    '/match/picture/videoLists': (call) => filmsOf(named(call)),

    '/match/project/lists': (call) => projectsOf(named(call)).map(projectRow),
    '/match/project/details': (call) => {
      const chosen = project(call)
      const entry = entryIn(chosen.id, call.visitor)
      // An id of 0 says that the visitor has no entry in this project, so the nested objects are
      // there in either case.
      return { ...projectRow(chosen), player_info: { order: { id: entry?.order_id ?? 0 } } }
    },
    '/match/sku/lists': (call) => skusOf(project(call)),
    '/match/unit/lists': (call) => ({ list: named(call) && units }),
    '/match/player/lists': players,
    '/match/player/signUp': (call) => submitOrder(call, ORDER_TYPE.MATCH.value).id,
    '/match/leader/lists': (call) => {
      const { member } = call
      const competition = named(call)
      // The member is passed to teamRow so that the phone numbers are blanked on all teams but
      // their own.
      return { list: teams.filter((team) => team.match_id === competition.id).map(teamRow(member)) }
    },
    '/match/leader/signUp': signUpTeam,
    '/match/leader/modify': (call) => {
      // Finds the team through the member and not through an id from the request, so nobody can
      // rename another member's team. Apart from the name, nothing in it changes.
      const team = ownTeam(named(call), call.member) ?? refuse('您还没有创建队伍')
      team.team_name = call.text('team_name', '请输入队伍名称')
      return team.id
    },
    '/match/order_leader/detail': (call) => ownTeam(named(call), call.member),

    '/match/schedule/timeLists': (call) => {
      const { id } = project(call)
      return playingDays(scheduledMatches.filter((match) => match.project_id === id))
    },
    '/match/schedule/lists': (call) => {
      const { id } = project(call)
      // Without a day, the matches of all days are listed.
      const day = call.text('day')
      return call.listPage(
        scheduledMatches.filter((match) => match.project_id === id && (!day || match.day === day)),
      )
    },
    '/match/schedule/details': (call) =>
      scheduledMatches.get(call.number('schedule_id', '请选择赛程')) ?? refuse('该赛程不存在'),
  },
  new: {
    '/v1/match/page': (call) =>
      call.page(
        findCompetitions(call)
          .filter(inChosenCity(call))
          .map((one) => competitionRow(one, call.visitor)),
      ),
    '/v1/match/detail': (call) => competitionDetail(named(call, 'id'), call.visitor),
    '/v1/match/vote/page': (call) =>
      call.page(votesOf(named(call).id).map((vote) => voteRecord(vote, call.visitor))),
    '/v1/match/seat/checkSeat': (call) => hasFreeSeats(named(call)),
    '/v1/match/seat/doDraw': (call) =>
      drawSeat(call.member, named(call), call.number('schedule_id', '请选择赛程')),
    '/v1/match/seat/page': (call) =>
      call.page(seatTickets(call.member, named(call), call.number('type')), 100),
    '/v1/match/schedule/page': (call) => {
      const { id } = named(call)
      return call.page(scheduledMatches.filter((match) => match.match_id === id))
    },
    '/v1/match/project/list': (call) =>
      projectsOf(named(call)).map((one) => ({
        ...projectRow(one),
        players: entriesOf(one).map(playerRow),
      })),
    '/v1/match/collection/list': (call) => {
      // Films come before pictures, and the type tells them apart in the joined list: 2 for a
      // film, 1 for a picture.
      const competition = named(call)
      return [
        ...filmsOf(competition).map((file_url) => ({ type: 2, file_url })),
        ...picturesOf(competition).map((file_url) => ({ type: 1, file_url })),
      ]
    },
  },
})

/**
 * Has to remain a function declaration: the table above uses it by name while the module loads,
 * which works because declarations are hoisted. A const in this place would throw there.
 */
function newsDetail(call: Call) {
  const news = raceNews.get(call.number('id', '请选择一个风采详情')) ?? refuse('该资讯已删除')
  // Counts each reading on the stored record, so the reply already includes the present one.
  news.read_count++
  return news
}
