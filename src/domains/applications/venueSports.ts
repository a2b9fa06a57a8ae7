import { listOf } from '@/common/answers'
import { ApiCaller } from '@/common/ApiCaller'
import { config } from '@/common/config'
import { storage } from '@/runtime/storage'
import type { Option } from './records'

interface SportList {
  venue?: Option[]
}

/** The sports of venues; where the start has not stored them yet, they are asked for. */
export async function venueSports(): Promise<Option[]> {
  const stored = storage.get<SportList>('sportList')
  if (stored) return listOf<Option>(stored.venue)
  const answer = await ApiCaller.httpGet<{ sport_list?: SportList }>(
    config.appInit,
    {},
    false,
  ).catch(() => undefined)
  return listOf<Option>(answer?.data?.sport_list?.venue)
}
