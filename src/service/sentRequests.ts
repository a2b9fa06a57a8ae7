import { vi } from 'vitest'
import { config } from '@/common/config'
import { sendRequest } from '@/runtime/http'

/** For tests that mock `sendRequest`: answers by path, and what was sent to them. */
export function answerWith(answers: Record<string, unknown> = {}, refused: string[] = []) {
  vi.mocked(sendRequest).mockReset()
  vi.mocked(sendRequest).mockImplementation(async ({ url }) => {
    const path = url.replace(config.host, '')
    const data = refused.includes(path)
      ? { code: 0, msg: '已拒绝', data: null }
      : { code: 1, msg: '', data: structuredClone(answers[path] ?? null) }
    return { statusCode: 200, data, header: {} }
  })
}

/** Each request as "METHOD path" with its own fields, in the order sent. */
export const sentRequests = () =>
  vi.mocked(sendRequest).mock.calls.map(([{ url, method, data }]) => {
    const { area_code: _city, platform_id: _platform, ...fields } = data ?? {}
    return [`${(method ?? 'get').toUpperCase()} ${url.replace(config.host, '')}`, fields]
  })
