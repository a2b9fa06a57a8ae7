// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest'
import { api } from '@/common/api'
import { ApiCaller } from '@/common/ApiCaller'
import { request } from '@/common/request'
import { SimpleRequest } from '@/common/SimpleRequest'
import { mayStillCount } from './lateArrival'

afterEach(() => void vi.unstubAllGlobals())

const clients: Record<string, (url: string) => Promise<unknown>> = {
  $R: request.send,
  'older $R': request.postData,
  $api: api.post,
  services: ApiCaller.httpPost,
  sections: (url) => SimpleRequest.ask({ url, method: 'POST' }),
}

test.each(Object.keys(clients))(
  '%s: a gateway that gave up is no server that failed',
  async (name) => {
    const answers = { 504: true, 503: false, 502: false, 500: false, 200: false }
    for (const [status, mayCount] of Object.entries(answers)) {
      const body = JSON.stringify({ code: 0, msg: '系统繁忙' })
      vi.stubGlobal('fetch', async () => new Response(body, { status: Number(status) }))
      const reason = await clients[name]!('https://city.example/add').catch((why: unknown) => why)
      expect(mayStillCount(reason), status).toBe(mayCount)
    }
  },
)
