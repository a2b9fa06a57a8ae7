import settings from '@settings'
import { recordOf, type ApiResponse } from '@/common/answers'
import { sendRequest, type HttpFailure, type HttpResponse } from '@/runtime/http'
import { reportableAddress, reportableMessage, reportableValues } from './reportable'
import type { RequestOptions } from './types'

interface FailedRequest {
  options: RequestOptions
  result: HttpResponse | HttpFailure
}

/**
 * Reports a failed request to the developers' chat: where it went, which values it had and what
 * became of it. What people typed and what the back end knows of them stays out.
 */
export function apiError({ options, result }: FailedRequest): void {
  if (!settings.errorWebhook) return
  const { url, method, data } = options
  const report = {
    options: { url: reportableAddress(url), method, data: reportableValues(data) },
    result: outcomeOf(result, data),
  }
  const text = `接口请求异常 ${JSON.stringify(report, null, 4)} <at user_id="all">所有人</at>`
  sendRequest({
    url: settings.errorWebhook,
    method: 'POST',
    data: { msg_type: 'text', content: { text } },
  }).catch(() => {})
}

function outcomeOf(result: HttpResponse | HttpFailure, sent?: object): unknown {
  if (!('statusCode' in result)) return { errMsg: reportableMessage(result.errMsg, sent) }
  const answer = recordOf<ApiResponse>(result.data)
  const code = Number(answer?.code)
  return {
    statusCode: result.statusCode,
    ...(answer && { data: { code, msg: reportableMessage(answer.msg, sent) } }),
  }
}
