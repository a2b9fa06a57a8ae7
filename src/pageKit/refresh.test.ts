import { beforeEach, expect, it } from 'vitest'
import { hideToast, prompts } from '@/runtime/prompts'
import { firstLoad } from './firstLoad'
import { pagedList } from './PagedList'
import { refresh } from './refresh'

beforeEach(hideToast)

const fails = async () => {
  throw '网络异常 500'
}

it.each([
  ['a list', (read: () => Promise<unknown>) => pagedList(read)],
  ['a record', (read: () => Promise<unknown>) => firstLoad(read)],
])(
  'tells why %s is still the former one, but not where a page says so itself',
  async (_name, make) => {
    let read: () => Promise<unknown> = fails
    const shown = make(() => read())
    await refresh(shown as never)
    expect(prompts.toast).toBeUndefined()
    read = async () => [{ id: 1 }]
    await refresh(shown as never)
    read = fails
    await refresh(shown as never)
    expect(prompts.toast).toMatchObject({ text: '网络异常 500' })
  },
)
