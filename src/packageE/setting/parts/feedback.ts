import { recordOf } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'

export interface Feedback {
  id: number
  /** What it is about, in wide terms: 2 is sport on school grounds. */
  type: number
  /** The chosen feedback type. */
  opinion: number
  opinion_name?: string
  description: string
  imgs?: string[] | null
  /** 0: in progress. */
  status: number
  status_name?: string
  create_time: string
  release_time?: string
  /** Empty until the service staff has answered. */
  reply?: string
  reply_time?: string
}

export const SCHOOL_SCOPE = 2

/** The names of the feedback types by their ids, for one scope. */
export async function feedbackTypes(scope: number | string): Promise<Record<string, string>> {
  const url = `${config.newHost}/v1/suggest/opinion`
  const answer = await request.read(url, { type: scope })
  return recordOf<Record<string, string>>(answer) ?? {}
}
