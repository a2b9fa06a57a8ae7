import { ApiInfo } from '@/common/apiInfo'
import { storage } from '@/runtime/storage'
import { ServiceBase, type Fields } from './ServiceBase'
import { listOf } from '@/common/answers'
import { ifKnown } from '@/values/writers'

type Id = number | string

interface Sport {
  id: number
  name: string
}

/** When and how near to a service site an instructor can punch in. */
export interface PunchRuleRecord {
  id: number
  /** In metres. */
  distance: number
  on_time: string
  off_time: string
}

interface Evaluation {
  id: Id
  /** 1 when the viewer likes it. */
  is_like?: number | string
}

const PUNCH_RULES = 'sisPunchRule'
const { SocialInstructor } = ApiInfo
const { area, auth, cert, dict, evaluate, instructor, punch, reserve, statistic, task } =
  SocialInstructor

/** Social sports instructors: the public directory, and what an instructor does with the account. */
class SocialInstructorServiceClass extends ServiceBase {
  List = (filter: Fields) => this.Find(SocialInstructor.List, filter)
  Detail = (instructor_id: Id) => this.FindOne(SocialInstructor.Detail, { instructor_id })
  Level = () => this.Find(SocialInstructor.Level)
  Add = (form: Fields) => this.PostData(SocialInstructor.Add, form)
  index = () => this.FindOne(SocialInstructor.index)

  areaLists = (filter: Fields) => this.Find(area.lists, filter)
  areaDetail = (id: Id) => this.FindOne(area.detail, { id })
  areaMap = () => this.Find(area.map)
  join = (area_id: Id) => this.PostData(area.join, { area_id })
  cancelJoin = (area_id: Id) => this.PostData(area.cancelJoin, { area_id })

  direct = () => this.dict('direct')

  /** Whether the member wants to invite an instructor, for `reserveSend`. */
  reserveAsk = () => this.Wrapper.$confirm({ msg: '请确认是否邀请该社会指导员指导？' })
  reserveSend = (invitation: Fields) => this.PostData(reserve.add, invitation)
  reserveLists = (filter: Fields) => this.Find(reserve.lists, filter)
  reserveEvaluate = (form: Fields) => this.PostData(reserve.evaluate, form)
  evaluateList = (filter: Fields) => this.Find(evaluate.lists, filter)

  authAdd = (form: Fields) => this.PostData(auth.add, form)
  authEdit = (form: Fields) => this.PostData(auth.edit, form)
  /** The member's own application. */
  authDetail = (_id?: Id) => this.FindOne(auth.detail)
  /** The member's own instructor record. */
  info = () => this.FindOne(instructor.detail)
  editInfo = (form: Fields) => this.PostData(instructor.edit, form)

  certLists = () => this.Find(cert.lists)
  certDetail = (id: Id) => this.FindOne(cert.detail, { id })
  certAdd = (form: Fields) => this.PostData(cert.add, form)
  certEdit = (form: Fields) => this.PostData(cert.edit, form)
  certReAuth = (form: Fields) => this.PostData(cert.reAuth, form)

  punchSetting = () => this.FindOne(punch.setting)
  punchEditSetting = (is_fast: Id) => this.PostData(punch.editSetting, { is_fast })
  punchAdd = (record: Fields) => this.PostData(punch.add, record)
  punchLists = (day?: string) => this.Find(punch.lists, { day })

  taskLists = (filter: Fields) => this.Find(task.lists, filter)
  memberList = (filter: Fields) => this.Find(task.memberList, filter)
  /** Agrees to a task (1) or refuses it (-1). */
  check = (id: Id, status: number) => this.PostData(task.check, { id, status })
  checkAll = (status: number) => this.PostData(task.checkAll, { status })
  statisticLists = (filter: Fields) => this.Find(statistic.lists, filter)
  statisticCount = () => this.FindOne(statistic.count)

  /** The choices of an instructor form: names by their codes. */
  async dict(name: keyof typeof dict): Promise<Record<string, string>> {
    return this.FindOne(dict[name])
  }

  /** The punch-in rules, which stay on the phone until a refresh. */
  async punchRule(refresh = false): Promise<PunchRuleRecord[]> {
    const stored = storage.get<PunchRuleRecord[]>(PUNCH_RULES)
    if (stored && !refresh) return stored
    const rules = listOf<PunchRuleRecord>(await this.Find(punch.rule))
    storage.set(PUNCH_RULES, rules)
    return rules
  }

  /** Deletes an evaluation and takes it out of the caller's list. */
  async evaluateDelete(list: Evaluation[], index: number): Promise<void> {
    const evaluation = list[index]
    this.Wrapper.loading()
    try {
      await this.PostData(evaluate.delete, { id: evaluation?.id })
    } finally {
      this.Wrapper.loadingHide()
    }
    const position = list.indexOf(evaluation)
    if (position >= 0) list.splice(position, 1)
  }

  async evaluateLike(evaluation: Evaluation): Promise<void> {
    const is_like = Number(evaluation.is_like) === 1 ? 0 : 1
    await this.PostData(evaluate.doLike, { id: evaluation.id, is_like })
    evaluation.is_like = is_like
  }

  SportList() {
    const lists = this.Wrapper.$getContent<{ social_instructor?: Sport[] }>('sportList')
    return (lists?.social_instructor ?? []).map(({ id, name }) => ({
      label: name,
      value: id,
      text: name,
      id,
    }))
  }

  getSportName(sports?: { name: string }[] | null): string {
    return sports?.map(({ name }) => ifKnown`${name},`).join('') || '不限'
  }

  /** Invites once the member has confirmed; rejects with false when they decline. */
  async reserveAdd(instructor_id: Id) {
    if (!(await this.reserveAsk())) throw false
    return this.reserveSend({ instructor_id })
  }

  /** Likewise. */
  async reserveCancel(id: Id) {
    if (!(await this.Wrapper.$confirm({ msg: '请确认是否取消预约？' }))) throw false
    return this.PostData(reserve.cancel, { id })
  }
}

export const SocialInstructorService = new SocialInstructorServiceClass()
