import { listOf } from '@/common/answers'
import { extraEndpoints } from '@/common/apiInfo/extraEndpoints'
import { bus } from '@/runtime/bus'
import { rememberPage } from '@/runtime/pages'
import { FavouriteKind, toggleFavourite } from './favourite'
import { ServiceBase, type Fields } from './ServiceBase'

const { MatchNew } = extraEndpoints

type Id = number | string

interface ListQuery {
  page?: number
  size?: number
  keyword?: string
  match_id?: Id
}

interface Unit {
  unit_id: Id
  unit_name: string
  label?: string
  value?: Id
}

interface MatchSkuRecord {
  sku_list: Fields[]
  /** Empty: the project has no properties to choose. */
  props_list: Fields[]
}

type RegistrationRecord = {
  id: Id
  progrom_id: Id
  /** 0 is free; the standard fee is filled in where none is given. */
  expenses?: Id
  username: string
  sex: Id
  phone: string
  doNotTip?: boolean
}

/** Competitions: what is on, their news, pictures and results, and signing up. */
class CompetitionServiceClass extends ServiceBase {
  InfomationList({ page = 1, size, keyword, match_id }: ListQuery = {}) {
    return this.Find(this.ApiInfo.Competition.InfomationList, { page, size, keyword, match_id })
  }

  InfomationDetail(id: Id, match_id?: Id) {
    return this.FindOne(this.ApiInfo.Competition.InfomationDetail, { id, match_id })
  }

  AnnouncementList({ page = 1, size, keyword }: ListQuery = {}) {
    return this.Find(this.ApiInfo.Competition.AnnouncementList, { page, size, keyword })
  }

  CompetitionListByMine({ page = 1, size = 10, keyword }: ListQuery) {
    return this.Find(this.ApiInfo.Competition.MyList, { page, size, keyword })
  }

  CompetitionListByRegister(query: Fields) {
    return this.Find(this.ApiInfo.Competition.RegisterList, query)
  }

  RecommentList(id: Id) {
    return this.Find(this.ApiInfo.Competition.RecommentList, { id })
  }

  MyInfo(id: Id) {
    return this.FindOne(this.ApiInfo.Competition.MyInfo, { id })
  }

  LiveSportsList(match_id: Id) {
    return this.Find(this.ApiInfo.Competition.LiveSportList, { match_id })
  }

  /** The pictures or the films of a competition. */
  async MatchStyle(query: {
    type: 'MatchStyleImage' | 'MatchStyleVideo'
    match_id: Id
    page?: number
    size?: number
  }) {
    const { type, match_id, page = 1, size = 10 } = query
    return this.Find(this.ApiInfo.Competition[type], { page, size, match_id })
  }

  FollowOperator(competition: { id: Id; is_follow?: unknown }) {
    return toggleFavourite(competition, FavouriteKind.competition, (fields) =>
      this.PostData(this.ApiInfo.Competition.Follow, fields),
    )
  }

  ProgromRegister(id: Id) {
    return this.Find(this.ApiInfo.Competition.ProgromRegister, { id })
  }

  /** The programmes whose results can be read. */
  ProgromList(id: Id) {
    return this.ProgromRegister(id)
  }

  ProgromResultList(query: Fields) {
    return this.Find(this.ApiInfo.Competition.ProgromResult, query)
  }

  /** Results are never kept, so that they are always fresh. */
  JudgeResultExists(_name?: string): [false, null] {
    return [false, null]
  }

  /** Signs up; a free place is confirmed at once, another leads to its payment, unless the form was left. */
  async Register(record: RegistrationRecord, kind: string, extra: Fields = {}): Promise<void> {
    const isStillHere = rememberPage()
    const order_id = await this.SubmitRegistration(record, kind)
    const isActivity = kind === 'activity'
    if (Number(record.expenses) <= 0) {
      bus.emit('payment_complete')
      await this.Wrapper.$toast('恭喜您报名成功', 1500)
      if (isStillHere()) this.Wrapper.$toPage('Activity', { tabIndex: isActivity ? 2 : 0 })
      return
    }
    if (!isStillHere()) return
    const type = isActivity ? 'Activity' : 'Competition'
    this.Wrapper.$toPage('OnlinePayment', { order_id, ...extra, type })
  }

  /** Resolves with the order. */
  SubmitRegistration(record: RegistrationRecord, kind: string): Promise<Id> {
    const { Activity, Competition } = this.ApiInfo
    return this.PostData(kind === 'activity' ? Activity.Register : Competition.Register, record)
  }

  List(query?: Fields) {
    return this.Find(this.ApiInfo.MatchNew.List, query)
  }

  ProjectDetail(project_id: Id) {
    return this.FindOne(this.ApiInfo.MatchNew.Project.Detail, { project_id })
  }

  RaceinfoDetail(id: Id) {
    return this.FindOne(this.ApiInfo.MatchNew.Raceinfo.Detail, { id })
  }

  MatchSkuList(project_id: Id) {
    return this.FindOne<MatchSkuRecord>(MatchNew.SkuList, { project_id })
  }

  PlayerList(query: Fields) {
    return this.Find(MatchNew.PlayerList, query)
  }

  PlayerSignUp(player: Fields) {
    return this.PostData(MatchNew.PlayerSignUp, player)
  }

  /** The units that take part, ready for a picker. */
  async UnitList(match_id: Id): Promise<Unit[]> {
    const units = listOf<Unit>(await this.Find(MatchNew.UnitList, { match_id }))
    for (const unit of units) Object.assign(unit, { label: unit.unit_name, value: unit.unit_id })
    return units
  }

  /** Whether the member's real name is verified. */
  RealCheck() {
    return this.FindOne<boolean>(MatchNew.CheckRealName)
  }

  /** The days on which a project is played. */
  ScheduleTimeLists({ project_id, match_id }: { project_id: Id; match_id: Id }) {
    return this.Find(MatchNew.ScheduleTimeList, { project_id, match_id })
  }

  ScheduleList(query: Fields) {
    return this.Find(MatchNew.ScheduleList, query)
  }

  ScheduleDetail(schedule_id: Id) {
    return this.FindOne(this.ApiInfo.MatchNew.Schedule.Detail, { schedule_id })
  }

  /** Signs a team up. */
  SignUp(team: Fields) {
    return this.PostData(MatchNew.LeaderSignUp, team)
  }
}

export const CompetitionService = new CompetitionServiceClass()
