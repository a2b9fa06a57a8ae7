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

/** The stored record, or why there is none; neither where the request client leads the runner on. */
interface UploadOutcome {
  id?: number
  reason?: string
}

export async function sendRun(session: RunSession, weight: number): Promise<UploadOutcome> {
  const { run, antiSpamInfo, polylinePoints } = session
  run.offset_distance = deviationOf(session)
  run.cheat = cheatMeasure(antiSpamInfo, polylinePoints, platform, run.task?.threshold)
  let outcome: UploadOutcome = {}
  await request({
    url: simpleConfig.uploadRunData,
    method: 'POST',
    data: runRecord(session, weight),
    success: (response) => (outcome = readAnswer(response as RawResponse<{ id: number }>)),
    fail: () => (outcome = { reason: '网络异常' }),
  }).catch(() => {})
  return outcome
}

function readAnswer({ statusCode, data: answer }: RawResponse<{ id: number }>): UploadOutcome {
  if (statusCode !== 200) return { reason: String(statusCode) }
  return answer?.code === 1 ? { id: answer.data.id } : { reason: answer?.msg || '未知错误' }
}

/** The runner's weight in kilograms; 0 while it is unknown. */
export async function readWeight(): Promise<number> {
  const known = Number(storedUserInfo().weight)
  if (known) return known
  const member = await askRuns<{ weight?: number | string }>({ url: simpleConfig.userInfo }).catch(
    () => undefined,
  )
  return Number(member?.weight) || 0
}
