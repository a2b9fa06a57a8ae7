import { parseResponse } from './answers'
import { config } from './config'
import { storedToken } from './login'
import { request as client } from './request'
import { isOwnAddress } from './request/addresses'
import { commonValues } from './request/commonValues'
import { tellOutcome } from './request/outcome'
import type { RawResponse, RequestOptions } from './request/types'
import type { UploadResult } from './request/upload'
import { simpleConfig } from './endpoints/simpleConfig'
import { managerToken } from './request/managerToken'
import { askPlatform } from './request/askPlatform'
import { uploadFile, type HttpHeaders } from '@/runtime/http'
import { platform } from '@/runtime/system'

interface SimpleOptions extends RequestOptions {
  /** A call to the managers' back office. */
  manage?: boolean
  noheader?: boolean
  /** A local file to upload. */
  filePath?: string
  name?: string
  formData?: Record<string, unknown>
}

/**
 * The request module of one section: its addresses and the ways to call them.
 *
 *     const { simpleConfig, request, parseResponse } = requestModule(runAddresses)
 *     request({ url: simpleConfig.runList, success: (response) => parseResponse(response).then(show) })
 */
export const requestModule = <Addresses extends Record<string, string>>(
  simpleConfig: Addresses,
) => ({ simpleConfig, request, requestManager, parseResponse, ask })

function request(options: SimpleOptions): Promise<RawResponse | UploadResult | void> {
  if (options.manage || options.noheader) return requestManager(options)
  return options.filePath ? client.uploadFile(options.filePath) : client.request(options)
}

/** Gives the data of the answer; rejects with the message of a refusal. */
async function ask<Data>(options: RequestOptions): Promise<Data> {
  return parseResponse<Data>(await client.request(options))
}

/**
 * Sends a call past the request client's rules; its outcome reaches the caller's handlers alone.
 * Rejects, with nothing sent, when the manager token cannot be had.
 */
async function requestManager(options: SimpleOptions): Promise<void> {
  options.data = Object.assign(options.data ?? {}, commonValues())
  const computed = await headersFor(options)
  const { url, method, data, filePath, name = 'file', formData, header = computed } = options
  const sending = filePath
    ? uploadFile({ url, filePath, name, formData, header })
    : askPlatform({ url, method, data, header })
  tellOutcome(sending as Promise<RawResponse>, options).catch((reason: unknown) =>
    console.log('请求未完成', reason),
  )
}

async function headersFor({ url, manage, noheader }: SimpleOptions): Promise<HttpHeaders> {
  const manager = manage ? { token: await managerToken() } : undefined
  if (noheader || !isOwnAddress(url)) return {}
  return (
    manager ?? {
      'XX-Token': storedToken(),
      'XX-Device-Type': platform,
      'XX-Api-Version': '1.0.0',
      appid: config.m_appid,
    }
  )
}

/** The addresses of school sport, runs, marathons, organisations and their back office. */
export const SimpleRequest = requestModule(simpleConfig)
