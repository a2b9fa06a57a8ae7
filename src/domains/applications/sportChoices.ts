import { listOf } from '@/common/answers'
import { ApiCaller } from '@/common/ApiCaller'
import { config } from '@/common/config'
import { storage } from '@/runtime/storage'
import type { Option } from './records'

/** For whom the back end lists sports: venues, associations, and what members do themselves. */
type SportLists = Record<'venue' | 'association' | 'interest', Option[] | undefined>

/** The sports that an application offers; where the start has not stored them yet, they are asked for. */
export async function sportChoices(list: keyof SportLists): Promise<Option[]> {
  const stored = storage.get<SportLists>('sportList')
  if (stored) return listOf<Option>(stored[list])
  const answer = await ApiCaller.httpGet<{ sport_list?: SportLists }>(
    config.appInit,
    {},
    false,
  ).catch(() => undefined)
  return listOf<Option>(answer?.data?.sport_list?.[list])
}
