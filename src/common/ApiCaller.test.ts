// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { sendRequest } from '@/runtime/http'
import { prompts } from '@/runtime/prompts'
import { needsLogin } from './answers'
import { ApiCaller } from './ApiCaller'
import type { ApiEntry } from './apiInfo/types'
import { config } from './config'

vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

const filled = (value: unknown) => Boolean(value)

const entry: ApiEntry = {
  url: '/v1/thing',
  data: {
    name: {
      require: true,
      desc: '名称',
      rules: [
        { reg: filled, msg: '不能为空' },
        { reg: (value) => String(value).length > 2, msg: '太短' },
      ],
    },
    page: { default: 1 },
    note: {},
    state: { default: 0 },
    optional: { rules: [{ reg: () => false, msg: '从不检查' }] },
  },
}

function answer(data: unknown, statusCode = 200) {
  vi.mocked(sendRequest).mockResolvedValue({ statusCode, data, header: {} })
}

const sent = () => {
  const [[{ url, data }]] = vi.mocked(sendRequest).mock.calls
  const { area_code, platform_id, ...own } = data!
  expect([area_code, platform_id]).toEqual(['', 11])
  return { url, own }
}

beforeEach(() => {
  vi.mocked(sendRequest).mockReset()
  prompts.toast = undefined
  answer({ code: 1, msg: '', data: 'done' })
})

test.each([
  [
    'cleans texts, fills defaults and drops what is not declared',
    { name: ' 沙滩排球😀 ', note: '😀', secret: 1, doNotTip: true },
    { name: '沙滩排球', page: 1, note: '', state: 0 },
  ],
  ['keeps a zero', { name: '沙滩排球', page: 0 }, { name: '沙滩排球', page: 0, state: 0 }],
])('%s', async (_case, data, own) => {
  expect(await ApiCaller.CallApi('post', entry, { data })).toBe('done')
  expect(sent()).toEqual({ url: `${config.host}/v1/thing`, own })
})

test('an entry without declarations sends nothing of the caller', async () => {
  await ApiCaller.CallApi('get', { url: 'https://maps.example/x' }, { params: { id: 1 } })
  expect(sent()).toEqual({ url: 'https://maps.example/x', own: {} })
})

test('the first failing rule is shown and nothing is sent', async () => {
  const refused = ApiCaller.CallApi('post', entry, { data: { name: '😀' } })
  await expect(refused).rejects.toEqual({ code: 300, data: { msg: '【名称】不能为空' } })
  expect(prompts.toast?.text).toBe('【名称】不能为空')
  expect(sendRequest).not.toHaveBeenCalled()
})

const data = { name: '沙滩排球' }

test.each([
  ['a refusal', { code: 0, msg: '已满' }, 200, data, '已满'],
  [
    'a refusal with a message in its data',
    { code: 0, msg: 'x', data: { msg: '已满' } },
    200,
    data,
    '已满',
  ],
  ['a silent call', { code: 0, msg: '已满' }, 200, { ...data, doNotTip: true }, undefined],
  ['a broken back end', '<html>', 502, data, '服务器处理异常'],
])('%s rejects and shows the right text', async (_case, body, status, values, toast) => {
  answer(body, status)
  await expect(ApiCaller.CallApi('post', entry, { data: values })).rejects.toBeTruthy()
  expect(prompts.toast?.text).toBe(toast)
})

test('a lost network is said', async () => {
  vi.mocked(sendRequest).mockRejectedValue({ errMsg: 'Failed to fetch', unanswered: 'cut off' })
  await expect(ApiCaller.CallApi('get', entry, { data })).rejects.toBeTruthy()
  expect(prompts.toast?.text).toBe('网络错误')
})

test.each([
  ['post', 1],
  ['get', 0],
] as const)('a visitor who may not %s is offered %i login', async (method, offers) => {
  answer({ code: 10001, msg: '请先登录' })
  await expect(ApiCaller.CallApi(method, entry, { data })).rejects.toSatisfy(needsLogin)
  expect(prompts.toast).toBeUndefined()
  expect(prompts.dialogs).toHaveLength(offers)
  prompts.dialogs[0]?.answer(false)
})
