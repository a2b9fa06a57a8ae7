/*
 * Uploads a finished run and boils the answer down to a page to open or a reason to show. The run
 * is first completed with its deviation and cheat measure, then turned into a record and posted. A
 * failed request comes back as an outcome and is not thrown, which lets the ending of a run offer
 * another try.
 */
import { ConstitutionRequest } from '@/common/ConstitutionRequest'
import type { RawResponse } from '@/common/request/types'
import { storedUserInfo } from '@/common/userInfo'
import type { RunSession } from '@/domains/runs/progress'
import { platform } from '@/runtime/system'
import { askRuns } from '../askRuns'
import { deviationOf } from '../schoolRun/plannedRoute'
import { cheatMeasure } from './cheat'
import { runRecord } from './runRecord'

const { request, simpleConfig } = ConstitutionRequest

/** What became of a run; nothing where the request client leads the runner on. */
interface UploadOutcome {
  /** Where the stored run is shown. */
  page?: string
  /** Why it is not stored. */
  reason?: string
}

export async function sendRun(session: RunSession, weight: number): Promise<UploadOutcome> {
  const { run, antiSpamInfo, polylinePoints } = session
  // This and the cheat measure change the session's run in place and must come before `runRecord`,
  // which reads both from there.
  run.offset_distance = deviationOf(session)
  run.cheat = cheatMeasure(antiSpamInfo, polylinePoints, platform, run.task?.threshold)
  // A weight of 0 means unknown and is looked up, as the calories depend on it.
  const knownWeight = weight || (await readWeight())
  let outcome: UploadOutcome = {}
  await request({
    url: simpleConfig.uploadRunData,
    method: 'POST',
    data: runRecord(session, knownWeight),
    // The outcome is set by the callbacks alone. When neither is called it stays empty, and a
    // rejection is swallowed.
    success: (response) => (outcome = readAnswer(response as RawResponse<{ id: number } | null>)),
    fail: () => (outcome = { reason: '网络异常' }),
  }).catch(() => {})
  return outcome
}

function readAnswer({
  statusCode,
  data: answer,
}: RawResponse<{ id: number } | null>): UploadOutcome {
  if (statusCode !== 200) return { reason: String(statusCode) }
  // A missing body lands here as well, with the general reason.
  if (answer?.code !== 1) return { reason: answer?.msg || '未知错误' }
  const id = answer.data?.id
  const folder = '/packageC/constitution'
  return { page: id ? `${folder}/run-detail?showShare=1&id=${id}` : `${folder}/run-record` }
}

/** The runner's weight in kilograms; 0 while it is unknown. */
export async function readWeight(): Promise<number> {
  // Text such as '60' becomes 60; a missing or unreadable weight is 0 or NaN, and the back end is
  // asked instead.
  const known = Number(storedUserInfo().weight)
  if (known) return known
  const member = await askRuns<{ weight?: number | string }>({ url: simpleConfig.userInfo }).catch(
    () => undefined,
  )
  return Number(member?.weight) || 0
}
