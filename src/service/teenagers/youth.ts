import type { ApiEntry } from '@/common/apiInfo/types'
import { storage } from '@/runtime/storage'
import { ServiceBase, type Fields } from '../ServiceBase'
import { introductionTabs } from './introductionTabs'
import type { ChildRecord } from './records'

const CURRENT_CHILDREN = 'current_children'

/** The chosen student of each member; an empty text once the choice was cleared. */
type Choices = Record<string, ChildRecord | ''>

/**
 * The youth section's requests. They are made on behalf of the current student, one of the member's
 * children: its id joins the fields of every call, and is sent where the entry declares it.
 */
class YouthService extends ServiceBase {
  /** The weekdays of a course; a day's number is its place. */
  readonly LoopRule = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'].map(
    (label, value) => ({ label, value }),
  )

  readonly IntroductionTabItem = introductionTabs

  /** Each member who logs in on this phone keeps a choice of their own. */
  get CurrentChild(): ChildRecord | null {
    const { id } = this.Wrapper.getUserInfo()
    return (id && storage.get<Choices>(CURRENT_CHILDREN)?.[id]) || null
  }

  set CurrentChild(child: ChildRecord | null | undefined) {
    const { id } = this.Wrapper.getUserInfo()
    if (!id) return
    const choices = storage.get<Choices>(CURRENT_CHILDREN)
    storage.set(CURRENT_CHILDREN, { ...choices, [id]: child || '' })
  }

  _GetChildrenId() {
    return this.CurrentChild?.id
  }

  /** The current student's id; without one, offers the page where a student is chosen. */
  async JudgeIsChooseChild() {
    const id = this._GetChildrenId()
    if (id) return id
    const accepted = await this.Wrapper.$confirm({ msg: '您还没有选择学生,是否选择学生。' })
    if (!accepted) return null
    this.Wrapper.$toPage('BindingChildren', { isGoBack: 1 })
    return undefined
  }

  override Find<T = unknown>(entry: ApiEntry, params?: Fields) {
    return super.Find<T>(entry, this.forStudent(params, 'children_id', 'member_child_id'))
  }

  override FindOne<T = unknown>(entry: ApiEntry, params?: Fields) {
    return super.FindOne<T>(entry, this.forStudent(params, 'children_id'))
  }

  override PostData<T = unknown>(entry: ApiEntry, data?: Fields) {
    return super.PostData<T>(entry, this.forStudent(data, 'children_id'))
  }

  /** Reads what no student has a part in. */
  read<T = unknown>(entry: ApiEntry, params?: Fields) {
    return super.Find<T>(entry, params)
  }

  private forStudent(fields: Fields | undefined, ...names: string[]) {
    for (const name of names) {
      if (fields && !fields[name]) fields[name] = this._GetChildrenId()
    }
    return fields
  }
}

export const youth = new YouthService()
