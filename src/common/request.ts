import settings from '@settings'
import { answerOf, dataOf, LOGIN_NEEDED, refusalOf, type ApiResponse } from './answers'
import { config } from './config'
import { isFullAddress } from './request/addresses'
import { judgeIsLogin } from './request/codeRules'
import { cityHeader } from './request/commonValues'
import { exchange } from './request/exchange'
import { toLogin } from './request/loginDialog'
import { mainClient } from './request/mainClient'
import { checkToken, isTokenOld, replaceToken } from './request/token'
import type { RawResponse, RequestOptions, Values } from './request/types'
import { storeFile, uploadFace, type StoreOptions, type UploadResult } from './request/upload'
import { hideLoading, showLoading, showToast } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'
import { platform } from '@/runtime/system'

export type { RawResponse, RequestOptions, UploadResult }

type Extra = Partial<RequestOptions>

interface CallOptions {
  /** Shows the message of a refusal. */
  autoAlert?: boolean
  /** Where a visitor goes after the login that is then offered. */
  jumpUrl?: string
  /** Resolves with the raw response. */
  isNative?: boolean
}

interface GetOptions extends CallOptions {
  params?: Values
  /** Offers the login to visitors and shows no other message. */
  autoLogin?: boolean
}

interface PostOptions extends CallOptions {
  data?: Values
  autoLoading?: boolean
}

/** The main request client; every page reaches it as `$R`. */
export const request = {
  /** Resolves with every answer, also with refusals; rejects when none arrived. */
  async request<T = unknown>(options: RequestOptions): Promise<RawResponse<T>> {
    // After any pause, a page that is being opened would be drawn before its question leaves.
    if (isTokenOld()) await checkToken()
    return exchange<T>(options, { ...mainClient, renewToken: replaceToken })
  },

  /**
   * Reads from the main API and shows nothing: it resolves with the answer's data, or rejects with a reason
   * for `showFailure`. A full address is asked as it is.
   *
   *     this.venue = recordOf<Venue>(await this.$R.read(address, { id }))
   */
  async read<T = unknown>(address: string, values?: Values): Promise<T> {
    return dataOf(answerOf(await request.get<T>(onMainApi(address), { ...values })))
  },

  /** As `read`, by POST: for what changes something, and where an address answers to nothing else. */
  async send<T = unknown>(address: string, values?: Values): Promise<T> {
    return dataOf(answerOf(await request.post<T>(onMainApi(address), { ...values })))
  },

  get: <T = unknown>(url: string, data: Values = {}, options: Extra = {}) =>
    request.request<T>(Object.assign(options, { url, data, method: 'get' })),

  post: <T = unknown>(url: string, data: Values = {}, options: Extra = {}) =>
    request.request<T>(Object.assign(options, { url, data, method: 'post' })),

  /** Reads from the main API; resolves with the answer's data and rejects with its message. */
  async getData<T = unknown>(url: string, options: GetOptions = {}, extra?: Extra): Promise<T> {
    const { params, autoAlert = true, autoLogin = false, jumpUrl = '', isNative } = options
    const response = await request.get<T>(onMainApi(url), params, extra)
    if (isNative) return response as T
    const answer = response.data
    if (answer?.code === 1) return answer.data
    if (autoLogin) {
      if (answer?.code === LOGIN_NEEDED) void toLogin(jumpUrl)
    } else if (autoAlert) showMessage(answer)
    throw refusalOf(answerOf(response))
  },

  /** As `getData`, for what changes something. */
  async postData<T = unknown>(url: string, options: PostOptions = {}, extra?: Extra): Promise<T> {
    const { data, autoAlert = true, autoLoading = false, jumpUrl = '', isNative } = options
    if (autoLoading) showLoading()
    try {
      const response = await request.post<T>(onMainApi(url), data, extra)
      if (isNative) return response as T
      const answer = response.data
      if (answer?.code === 1) return answer.data
      if (answer?.msg === '用户不能为空' && jumpUrl) void toLogin(jumpUrl)
      else if (autoAlert) showMessage(answer)
      throw refusalOf(answerOf(response))
    } finally {
      hideLoading()
    }
  },

  /** `getData` on the newer API; the rows of a page are found under `data` too. */
  async getDataV4<T = unknown>(path: string, options?: GetOptions): Promise<T> {
    const url = config.newHost + path
    const data = await request.getData<T>(url, options, { header: cityHeader() })
    const page = data as { items?: unknown; data?: unknown } | undefined
    if (page?.items) page.data = page.items
    return data
  },

  postDataV4: <T = unknown>(path: string, options?: PostOptions) =>
    request.postData<T>(config.newHost + path, options, { header: cityHeader() }),

  getV4Header: cityHeader,

  judgeIsLogin,
  toLogin,
  getCurrentPlatform: () => platform,

  uploadImage: (filePath: string) => request._upload({ filePath, fileType: 'image' }),
  uploadVideo: (filePath: string) => request._upload({ filePath, fileType: 'video' }),
  uploadAudio: (filePath: string) => request._upload({ filePath, fileType: 'audio' }),
  uploadFile: (filePath: string) => request._upload({ filePath, fileType: 'file' }),
  _upload: (options: StoreOptions) => storeFile(options, request.request),

  /** Uploads pictures together; those that fail are left out. */
  async batchUploadImage(filePaths: string[]): Promise<string[]> {
    const results = await Promise.all(filePaths.map(request.uploadImage))
    return results.flatMap(([ok, address]) => (ok ? [address] : []))
  },

  uploadFace,

  setValue: storage.set,
  rmValue: storage.remove,

  /** The stored value; an empty record, or null, when there is none. */
  // oxlint-disable-next-line typescript/no-explicit-any -- callers name the type they stored
  getValue(key: string, emptyAsRecord = true): any {
    const value = storage.get(key)
    if (value || typeof value === 'number' || typeof value === 'boolean') return value
    return emptyAsRecord ? {} : null
  },

  /** The position that was known when the app started. */
  getLatLnt: {
    lat: storage.get<number>('lat') ?? settings.defaultPoint.lat,
    lng: storage.get<number>('lng') ?? settings.defaultPoint.lng,
  },
}

const onMainApi = (url: string) => (isFullAddress(url) ? url : config.host + url)

function showMessage(answer?: ApiResponse): void {
  if (answer?.msg) void showToast(answer.msg)
}
