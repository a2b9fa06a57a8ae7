import { ServiceBase, type Fields } from './ServiceBase'

type Id = number | string

/** An application that the review sent back to its applicant. */
interface TodoRecord {
  id: Id
  object_id: Id
  /** The kind of application, as text. */
  object_type: string
  status?: Id
  /** The page that submits the application again. */
  fail_url?: string
  /** Further values for that page. */
  params?: { field: string; value: unknown }[] | null
}

interface FormQuery {
  id?: Id
  todo_id?: Id
  status?: Id
  doNotTip?: boolean
}

const REJECTED = -1

/** The review state in which an application of a kind can be submitted again. */
const openState: Record<string, number> = {
  供应商: REJECTED,
  场地: REJECTED,
  场馆: REJECTED,
  社会指导员: REJECTED,
  协会: 0,
  俱乐部: 0,
}

function canResubmit({ object_type, status }: TodoRecord): boolean {
  const state = openState[object_type]
  return state === undefined ? !(Number(status) > 1) : Number(status) === state
}

/** There is no application to correct. */
export class ApplicationMissing extends Error {
  constructor() {
    super('数据找不到，不能进行重新认证操作')
  }
}

/** Applications that must be corrected and submitted again. */
class TodoEventServiceClass extends ServiceBase {
  /** Opens the form of a to-do, where its state allows another submission. */
  ProcessToDo(todo: TodoRecord): void {
    if (!todo.fail_url || !canResubmit(todo)) return
    const { object_id, id, status, params } = todo
    const further = Object.fromEntries((params ?? []).map(({ field, value }) => [field, value]))
    this.Wrapper.$toPage(todo.fail_url, { id: object_id, todo_id: id, status, ...further })
  }

  /** The application as it was submitted last. */
  async GetTodoDetail({ id, todo_id, status, doNotTip }: FormQuery = {}) {
    const query = { id: todo_id, object_id: id, status, doNotTip }
    const application = await this.FindOne(this.ApiInfo.Message.Talent, query)
    if (!application) throw new ApplicationMissing()
    return application
  }

  TalentResubmit(application: Fields) {
    return this.PostData(this.ApiInfo.Message.TalentResubmit, application)
  }

  CoachResubmit(application: Fields) {
    return this.PostData(this.ApiInfo.Message.CoachResubmit, application)
  }

  SupplierResubmit(application: Fields) {
    return this.PostData(this.ApiInfo.Message.SupplierResubmit, application)
  }

  ClubResubmit(application: Fields) {
    return this.PostData(this.ApiInfo.Message.ClubResubmit, application)
  }

  /** Associations are kept as clubs of their own kind. */
  AssociationResubmit(application: Fields) {
    return this.ClubResubmit(application)
  }

  VenueResubmit(application: Fields) {
    return this.PostData(this.ApiInfo.Message.VenueResubmit, application)
  }

  RenResubmit(application: Fields) {
    return this.PostData(this.ApiInfo.Message.RenResubmit, application)
  }

  SocialInstructorResubmit(application: Fields) {
    return this.PostData(this.ApiInfo.Message.SocialInstructorResubmit, application)
  }
}

export const TodoEventService = new TodoEventServiceClass()
