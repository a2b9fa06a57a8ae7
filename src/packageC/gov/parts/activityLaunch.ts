/*
 * Adds an activity in the back office and then sets its status to 1, as two requests of which
 * either can fail alone. The returned function remembers the activity once it is added, so calling
 * it again goes on from there instead of adding another. One call of activityLaunch therefore
 * serves one new activity. Both requests share one sender, which also gets a way to look up
 * whether a request took effect.
 */
import { listOf, messageOf, recordOf, type ApiResponse } from '@/common/answers'
import { simpleConfig } from '@/common/endpoints/simpleConfig'
import { isDeleted } from '@/domains/organisations/activityKind'
import { askOffice } from '@/domains/organisations/backOffice'
import type { GovActivityRecord } from '@/domains/organisations/records'
import { lostAnswers } from '@/pageKit/lostAnswers'
import { newestOf } from '@/pageKit/newestOf'
import type { ActivityBody } from './activityForm'

const { managerActivityAdd, managerActivityChangeStatus, managerActivityDetail } = simpleConfig
const { managerActivityEdit, managerActivityList } = simpleConfig

interface Launched {
  id: number
  /** The back end's word on it. */
  msg: string
  /** What it was last saved with. */
  saved: string
}

const edit = (id: number, body: ActivityBody) =>
  askOffice(managerActivityEdit, { ...body, id }, 'POST')

/**
 * Adds a new activity and puts it on. Where only the latter fails, the next try saves what was changed since
 * and puts the same activity on.
 */
export function activityLaunch(): (body: ActivityBody) => Promise<string> {
  const sendOnce = lostAnswers()
  let launched: Launched | undefined

  return async function launch(body) {
    const text = JSON.stringify(body)
    // A failed add leaves this unset, so the next call adds again.
    launched ??= { ...(await add(body)), saved: text }
    if (launched.saved !== text) {
      await edit(launched.id, body)
      // Set only after the edit succeeded, so a failed edit is repeated on the next call.
      launched.saved = text
    }
    await putOn(launched.id)
    return launched.msg
  }

  async function add(body: ActivityBody): Promise<Omit<Launched, 'saved'>> {
    // The typed name is trimmed for the comparison, and the begin time tells activities of the
    // same name apart.
    const isSame = (one: GovActivityRecord) =>
      one.name === body.name.trim() && one.begin_time === body.begin_time && !isDeleted(one)
    const result = await sendOnce({
      values: body,
      send: () => askOffice<{ id: number }>(managerActivityAdd, body, 'POST'),
      made: async () => {
        const query = { tenant_id: body.tenant_id, page: 1, size: 10 }
        const { data } = await askOffice(managerActivityList, query)
        return newestOf(listOf<GovActivityRecord>(data).filter(isSame))
      },
      // Edits the activity that was found and hands the record back, because its id is read from
      // it below.
      change: async (found) => {
        await edit(recordOf<{ id: number }>(found)!.id, body)
        return found
      },
      unknown: '没有收到结果，活动可能已创建，请到活动管理查看',
    })
    // The result is either an answer with data or the bare record from the list, which then stands
    // for the data itself.
    const { data = result } = result as Partial<ApiResponse>
    return { id: recordOf<{ id: number }>(data)!.id, msg: messageOf(result, '活动已发起') }
  }

  async function putOn(id: number): Promise<void> {
    const unknown = '活动已创建，但没有收到上架结果，请到活动管理查看'
    const sending = sendOnce({
      values: { id },
      send: () => askOffice(managerActivityChangeStatus, { id, status: 1 }, 'POST'),
      made: async () => {
        const { data } = await askOffice<GovActivityRecord>(managerActivityDetail, { id })
        // Any status but 0 counts as put on.
        return Number(data.status) !== 0
      },
      unknown,
    })
    await sending.catch((reason: unknown) => {
      const why = messageOf(reason)
      // The text for an unknown outcome already says that the activity exists, so it goes on
      // without the prefix. Callers catch a string here, not an Error.
      throw why === unknown ? why : `活动已创建，但未能上架：${why}`
    })
  }
}
