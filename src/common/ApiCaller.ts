import type { ApiEntry, FieldSpec } from './apiInfo/types'
import { needsLogin, noAnswer, type ApiResponse } from './answers'
import { config } from './config'
import { request } from './request'
import type { RawResponse, Values } from './request/types'
import { showFailure } from './showFailure'
import type { HttpFailure } from '@/runtime/http'
import { hideLoading, showLoading, showToast } from '@/runtime/prompts'
import { $isURL } from '@/values/checks'
import { removeEmoji } from '@/values/texts'

// oxlint-disable typescript/no-explicit-any -- callers name the data that they expect

type Method = 'get' | 'post'

interface CallValues {
  params?: Values
  data?: Values
}

/** Why values were refused before anything was sent. */
interface RuleError {
  code: 300
  data: { msg: string }
}

interface CheckOutcome {
  result: boolean
  errArr: string[]
  /** The cleaned values of the declared fields. */
  newData?: Values
}

/** Sends the endpoints of the catalogue, whose field declarations the values must meet. */
export const ApiCaller = {
  Cfg: config,

  /** Resolves with the answer's data; a failure is shown, unless the values hold `doNotTip`. */
  async CallApi<T = unknown>(method: Method, entry: ApiEntry, values: CallValues): Promise<T> {
    try {
      return await ApiCaller.__CallApi<T>(method, entry, values)
    } catch (reason) {
      const isSilent = values.params?.doNotTip || values.data?.doNotTip
      // What a visitor may not read, the page itself says.
      const isPageTelling = method === 'get' && needsLogin(reason)
      if (!isSilent && !isPageTelling) showFailure(reason, undefined, 1000)
      throw reason
    }
  },

  async __CallApi<T = unknown>(
    method: Method,
    entry: ApiEntry,
    { params, data }: CallValues,
  ): Promise<T> {
    const { pData, dData } = checkedValues(entry, params, data)
    const values = { ...pData, ...dData }
    return (await ApiCaller.__httpRequest<T>(method, entry.url, values)).data
  },

  async __CheckedParams(entry: ApiEntry, params?: Values, data?: Values) {
    return { result: true, ...checkedValues(entry, params, data) }
  },

  __CheckInfo(fields?: Record<string, FieldSpec>, values: Values = {}): CheckOutcome {
    if (!fields) return { result: true, errArr: [] }
    const errArr: string[] = []
    const newData: Values = {}
    for (const [name, { require, rules = [], desc, default: standard }] of Object.entries(fields)) {
      let value = removeEmoji(values[name])
      if (!value && value !== 0 && (standard || standard === 0)) {
        value = values[name] = standard
      }
      for (const { reg, msg = '' } of require ? rules : []) {
        if (!reg(value)) errArr.push(desc ? `【${desc}】${msg}` : msg)
      }
      if (value !== undefined) newData[name] = value
    }
    return { result: !errArr.length, errArr, newData }
  },

  /** Resolves with the whole answer; any code but 1 rejects. */
  async __httpRequest<T = unknown>(
    method: Method,
    url: string,
    data?: Values,
    toast = false,
  ): Promise<ApiResponse<T>> {
    const address = $isURL(url) ? url : config.host + url
    const { statusCode, data: answer } = await request
      .request<T>({ method, url: address, data })
      .catch((reason: RawResponse<T> | HttpFailure) => {
        if ('statusCode' in reason) return reason
        throw reason
      })
    if (statusCode >= 500) throw noAnswer('服务器处理异常', statusCode)
    if (answer?.code === 1) return answer
    if (toast && answer?.msg) void showToast(answer.msg)
    throw answer?.code === undefined ? noAnswer(answer?.msg) : answer
  },

  httpGet: <T = unknown>(url: string, data?: Values, toast = true) =>
    ApiCaller.__httpRequest<T>('get', url, data, toast),

  httpPost: <T = unknown>(url: string, data?: Values, toast = false) =>
    ApiCaller.__httpRequest<T>('post', url, data, toast),

  /** Posts under a loading indicator; resolves with the data. */
  async post<T = unknown>(
    url: string,
    { data, autoAlert = true }: { data?: Values; autoAlert?: boolean } = {},
  ): Promise<T> {
    showLoading()
    try {
      return (await ApiCaller.httpPost<T>(url, data, autoAlert)).data
    } finally {
      hideLoading()
    }
  },

  uploadFile: request.uploadImage,
}

/** Checks the body values first, then the query values. */
function checkedValues(entry: ApiEntry, params?: Values, data?: Values) {
  const accept = (fields?: Record<string, FieldSpec>, values?: Values) => {
    const { result, errArr, newData } = ApiCaller.__CheckInfo(fields, values)
    if (!result) throw { code: 300, data: { msg: errArr[0] } } satisfies RuleError
    return newData
  }
  const dData = accept(entry.data, data)
  const pData = accept(entry.params, params)
  return { pData, dData }
}
