import { reactive } from 'vue'
import { ConstitutionRequest } from '@/common/ConstitutionRequest'
import type { RawResponse } from '@/common/request/types'
import { storedUserInfo } from '@/common/userInfo'
import { readSchoolIdentity, type StudentRecord } from '@/domains/schoolSport/authStatus'
import { firstLoad } from '@/pageKit/firstLoad'
import { askRuns } from '../askRuns'
import { isSchoolRun, type RunRecordDetail } from './runDetail'

export interface AppealMessage {
  /** 1 the runner's appeal, 2 the school's reply. */
  type: number
  content: string
}

/** How often a student may appeal in a term. */
export interface AppealQuota {
  is_appeal_times: number
  appeal_times: number
  count: number
}

const { simpleConfig } = ConstitutionRequest

/** A stored run with its appeals, as the pages about it share it. */
function makeRecordView(id: string) {
  const view = reactive({
    id,
    /** Who the viewer is to a school; only a student appeals. */
    student: undefined as StudentRecord | undefined,
    record: firstLoad<RunRecordDetail>(readRecord),
    appealList: [] as AppealMessage[],

    async getAppealList(): Promise<void> {
      const { record_id } = view.record.content!
      const list = await askRuns<AppealMessage[]>({
        url: simpleConfig.runAppealList,
        data: { record_id },
      })
      view.appealList = list ?? []
    },
    readQuota: () =>
      askRuns<AppealQuota>({
        url: simpleConfig.checkAppealTime,
        data: {
          school_id: view.student?.school_id,
          term_id: view.student?.term_id,
          student_id: view.student?.id,
        },
      }),
    /** Gives what the back end says to it. */
    async appeal(content: string): Promise<string> {
      const response = (await ConstitutionRequest.request({
        url: simpleConfig.runAppeal,
        method: 'POST',
        data: { record_id: view.record.content!.record_id, content },
      })) as RawResponse
      await ConstitutionRequest.parseResponse(response)
      return response.data.msg
    },
  })

  async function readRecord(): Promise<RunRecordDetail> {
    const identity = await readSchoolIdentity().catch(() => undefined)
    const student = identity?.student
    view.student = student
    const record = await askRuns<RunRecordDetail>({
      url: simpleConfig.runDetail,
      data: { id, ...(student && { student_id: student.id }) },
    })
    // A student runs for the school under the name that the school knows.
    const isOwn = record?.member?.id === storedUserInfo().id
    if (student && isOwn && isSchoolRun(record)) record.member!.member_name = student.username
    return record
  }

  return view
}

export type RecordView = ReturnType<typeof makeRecordView>

/** The record that the page on the map shows; the page of its charts opens with it at once. */
const shown = new Map<string, RecordView>()

export function showRecord(id: string): RecordView {
  const view = makeRecordView(id)
  shown.set(id, view)
  void view.record.reload()
  return view
}

export const shownRecord = (id: string) => shown.get(id) ?? showRecord(id)

export const forgetRecord = (id: string) => shown.delete(id)
