import settings from '@settings'
import { sendRequest, type HttpFailure, type HttpResponse } from '@/runtime/http'
import { cleanText, withoutPrivateValues } from './privateValues'
import type { RequestOptions } from './types'

interface FailedRequest {
  options: RequestOptions
  result: HttpResponse | HttpFailure
}

/** Reports a failed request to the developers' chat, less everything private. */
export function apiError({ options, result }: FailedRequest): void {
  if (!settings.errorWebhook) return
  const { url, method, data } = options
  const report = {
    options: { url: cleanText(url), method, data: withoutPrivateValues(data) },
    result: 'statusCode' in result ? readableAnswer(result) : result,
  }
  const text = `接口请求异常 ${JSON.stringify(report, null, 4)} <at user_id="all">所有人</at>`
  sendRequest({
    url: settings.errorWebhook,
    method: 'POST',
    data: { msg_type: 'text', content: { text } },
  }).catch(() => {})
}

/** The answer's own code says what went wrong; codes further inside may be secrets. */
function readableAnswer({ statusCode, data: answer }: HttpResponse): unknown {
  // A text may repeat anything of the request.
  if (typeof answer !== 'object' || !answer) return { statusCode }
  const code = 'code' in answer ? { code: answer.code } : {}
  return { statusCode, data: { ...code, ...(withoutPrivateValues(answer) as object) } }
}
