import { ApiCaller } from '@/common/ApiCaller'
import { ApiInfo } from '@/common/apiInfo'
import type { ApiEntry } from '@/common/apiInfo/types'
import { Wrapper } from './Wrapper'

export type Fields = Record<string, unknown>

/**
 * The base of every service. Its requests name a catalogue entry, which checks the fields; a failure
 * has already been shown to the user when it reaches the caller (unless the fields hold `doNotTip`).
 */
export class ServiceBase {
  readonly ApiInfo = ApiInfo
  readonly Wrapper = Wrapper

  /** Reads one record. */
  FindOne<T = unknown>(entry: ApiEntry, params?: Fields): Promise<T> {
    return ApiCaller.CallApi<T>('get', entry, { params })
  }

  /** Reads a list or a page of one. */
  Find<T = unknown>(entry: ApiEntry, params?: Fields): Promise<T> {
    return ApiCaller.CallApi<T>('get', entry, { params })
  }

  /** Sends an entry that declares query fields. */
  Post<T = unknown>(entry: ApiEntry, params?: Fields, data?: Fields): Promise<T> {
    return ApiCaller.CallApi<T>('post', entry, { params, data })
  }

  /** Sends an entry that declares body fields. */
  PostData<T = unknown>(entry: ApiEntry, data?: Fields): Promise<T> {
    return ApiCaller.CallApi<T>('post', entry, { data })
  }
}
