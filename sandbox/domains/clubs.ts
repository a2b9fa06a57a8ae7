/*
 * Runs clubs from finding and joining them to managing their members and selling their packages. A
 * joining is one record whose status goes from pending to member or refused, and later to left,
 * and whose manager_code gives the role. Handlers that manage others first settle the caller's
 * role, then find the joining, and write last. Joining with dues and buying a package go through
 * orders: offer sets the price, and paid does the work once the money is in.
 */
import { ORDER_TYPE } from '../../src/common/enums.ts'
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { packageRow, clubPackages } from '../records/clubPackages.ts'
import {
  applyForClub,
  checkApplicant,
  type Club,
  clubDetail,
  type ClubJoin,
  clubJoins,
  clubOf,
  ClubRole,
  clubRow,
  clubs,
  joinOf,
  joinRow,
  JoinStatus,
  managerOf,
  membersOf,
  ownClubRow,
} from '../records/clubs.ts'
import { sell, submitOrder } from '../records/orders/orders.ts'
import { postsOfClub } from '../records/posts.ts'

const namedClub = (call: Call, name = 'club_id') => clubOf(call.number(name, '请选择俱乐部'))

const packageOf = (call: Call) =>
  clubPackages.get(call.number('package_id', '请选择课程')) ?? refuse('该课程已下架')

/**
 * The keyword is passed in because the two routes name it differently. A type or sport of 0
 * filters nothing.
 */
function findClubs(call: Call, keyword: string): Club[] {
  const type = call.number('type')
  const sport = call.number('sports_id')
  return clubs.filter(
    (club) =>
      (!type || club.type === type) &&
      (!sport || club.sports_id === sport) &&
      club.name.includes(keyword),
  )
}

function ownClubs(call: Call) {
  const { member } = call
  const type = call.number('type')
  const rows = clubJoins
    .filter((join) => join.member_id === member.id && join.status === JoinStatus.member)
    .filter((join) => !call.flag('isManager') || join.manager_code <= ClubRole.vice)
    .map(ownClubRow)
    .filter((row) => (!type || row.type === type) && row.club_name.includes(call.text('keyword')))
  return call.listPage(rows, 1000)
}

/** The applications that wait for a manager. */
const applications = (club: Club) =>
  clubJoins.filter((join) => join.club_id === club.id && join.status === JoinStatus.pending)

function memberRows(call: Call) {
  const club = namedClub(call)
  const isMemberList = (call.number('status') || JoinStatus.member) === JoinStatus.member
  // Applications are for managers to see, so the role is checked before they are read. The list of
  // members needs no role.
  if (!isMemberList) managerOf(club, call.member)
  const rows = (isMemberList ? membersOf(club) : applications(club)).map(joinRow)
  return call.listPage(rows.filter((row) => row.username.includes(call.text('username'))))
}

/** The joining that a manager wants to change; it must be of the manager's own club. */
function joinToChange(call: Call, club: Club): ClubJoin {
  const join = clubJoins.get(call.number('club_join_id', '请选择成员'))
  // An unknown id gives undefined, which equals no club's id, and gets the same refusal as a
  // joining of another club.
  return join?.club_id === club.id ? join : refuse('该成员不在您的社群中')
}

/**
 * Passes the manager check first, then demands the top role. The joining is returned so that
 * handOver can change it.
 */
function chairmanOf(club: Club, call: Call): ClubJoin {
  const join = managerOf(club, call.member)
  return join.manager_code === ClubRole.chairman ? join : refuse('只有主席可以进行该操作')
}

function memberNamed(call: Call, club: Club): ClubJoin {
  const id = call.number('user_id', '请选择用户')
  return membersOf(club).find((join) => join.member_id === id) ?? refuse('该用户不是社群成员')
}

function decideApplication(call: Call) {
  const club = namedClub(call)
  managerOf(club, call.member)
  const join = joinToChange(call, club)
  // Stops a second decision: without it, a member who has been let in could be set to refused by
  // an old request.
  if (!applications(club).includes(join)) refuse('该申请已处理')
  const status = call.number('status', '请选择审核结果')
  // 1 lets the applicant in, and another number turns the applicant down.
  join.status = status === 1 ? JoinStatus.member : JoinStatus.refused
}

function changeRole(call: Call) {
  const club = namedClub(call)
  chairmanOf(club, call)
  const join = joinToChange(call, club)
  if (join.status !== JoinStatus.member) refuse('该用户不是社群成员')
  // The top role changes hands through handOver alone, so this route cannot leave the club without
  // a chairman.
  if (join.manager_code === ClubRole.chairman) refuse('不能修改主席的角色')
  // Works both ways: without the flag, a vice-chairman becomes an ordinary member again.
  join.manager_code = call.flag('is_vice') ? ClubRole.vice : ClubRole.ordinary
}

function handOver(call: Call) {
  const club = namedClub(call)
  const chairman = chairmanOf(club, call)
  const successor = memberNamed(call, club)
  // This order matters when chairmen name themselves: both names then stand for the same joining,
  // which ends as chairman again. The other way round, the club would be left with none.
  chairman.manager_code = ClubRole.ordinary
  successor.manager_code = ClubRole.chairman
}

function removeMember(call: Call) {
  const club = namedClub(call)
  const manager = managerOf(club, call.member)
  const join = memberNamed(call, club)
  // The target must rank strictly lower. A vice-chairman can remove ordinary members but no other
  // vice-chairman, and as equal codes are refused, managers cannot remove themselves here.
  if (join.manager_code <= manager.manager_code) refuse('您没有权限移除该成员')
  // The joining is kept and marked as left; membersOf and the other lists go by the status.
  join.status = JoinStatus.left
}

function leaveClub(call: Call) {
  const { member } = call
  const join = clubJoins.get(call.number('join_id', '请选择要退出的社群'))
  // Goes by the joining's owner, so nobody can end the membership of somebody else. A pending
  // application passes too, and can be withdrawn this way.
  if (join?.member_id !== member.id || join.status === JoinStatus.left) {
    return refuse('您不在该社群中')
  }
  if (join.manager_code === ClubRole.chairman) refuse('请先转让社群，再退出')
  join.status = JoinStatus.left
}

sell(ORDER_TYPE.CLUB_JOIN, {
  offer(call, member) {
    const club = namedClub(call)
    checkApplicant(club, member)
    const { id, name, avatar: image } = club
    // Takes the remark under either spelling. It travels in goodsInfo because paid gets the order
    // and not the call.
    const remark = call.text('reamark') || call.text('remark')
    return { title: name, image, price: club.dues, goodsInfo: { id, name, image, remark } }
  },
  paid({ id, member_id, goodsInfo }) {
    // Payment brings an application and not yet a membership. The order's id goes along to tie the
    // two together.
    applyForClub(clubOf(Number(goodsInfo.id)), member_id, String(goodsInfo.remark), id)
  },
})

sell(ORDER_TYPE.CLUB_PACKAGE, {
  offer(call) {
    const item = packageOf(call)
    // With a buy_max of 20, the sale stops once buy_count is 20.
    if (item.buy_count >= item.buy_max) refuse('该课程已售罄')
    const { id, name, thumbnail: image, price } = item
    return { title: name, image, price, goodsInfo: { id, name, image, num: 1 } }
  },
  paid({ goodsInfo }) {
    const item = clubPackages.get(Number(goodsInfo.id))
    // Counted on payment, so an order that is never paid uses up no place. A package that is gone
    // by then is passed over.
    if (item) item.buy_count++
  },
})

export default answers({
  main: {
    '/home/club/lists': (call) =>
      call.listPage(
        findClubs(call, call.text('keyword')).map((club) => clubRow(club, call.visitor)),
      ),
    '/home/club/recommendLists': (call) => {
      const found = findClubs(call, call.text('keywords')).filter((club) => club.is_recommend)
      return call.listPage(found.map((club) => clubRow(club, call.visitor)))
    },
    '/home/club/mylists': ownClubs,
    '/home/club/myLists': ownClubs,
    '/home/club/detail': (call) => {
      const club = namedClub(call, 'id')
      return clubDetail(club, call.visitor, postsOfClub(club.id, call.visitor).length)
    },

    '/home/club_join/lists': memberRows,
    '/club/member/applyClubJoinList': (call) => {
      const club = namedClub(call)
      managerOf(club, call.member)
      return call.listPage(applications(club).map(joinRow))
    },
    '/home/club_join/myClubJoinInfo': (call) => {
      // Somebody who has no joining gets an empty answer here, not a refusal.
      const join = joinOf(namedClub(call), call.member)
      return join && joinRow(join)
    },
    '/home/club_join/setClubJoin': (call) => {
      const club = namedClub(call)
      // The id returned depends on the dues: an order's id where there is something to pay,
      // otherwise the id of the new joining. The offer above checks the applicant in the first
      // case, the next line in the second.
      if (club.dues) return submitOrder(call, ORDER_TYPE.CLUB_JOIN.value).id
      checkApplicant(club, call.member)
      return applyForClub(club, call.member.id, call.text('reamark')).id
    },
    '/home/club_join/unjoin': leaveClub,
    '/club/member/handleClubJoin': decideApplication,
    '/club/member/setClubJoinRole': changeRole,
    '/club/profile/transfer': handOver,
    '/club/profile/quitVice': (call) => {
      const join = managerOf(namedClub(call), call.member)
      // Keeps the chairman out, who passes managerOf as well but has to hand the club over
      // instead.
      if (join.manager_code !== ClubRole.vice) refuse('您不是该社群的副主席')
      join.manager_code = ClubRole.ordinary
    },
    '/club/profile/kickOut': removeMember,

    '/home/club_Package/lists': (call) => {
      const club = namedClub(call)
      const rows = clubPackages.filter((item) => item.club_id === club.id).map(packageRow)
      return call.listPage(rows)
    },
    '/home/club_Package/detail': packageOf,
  },
})
