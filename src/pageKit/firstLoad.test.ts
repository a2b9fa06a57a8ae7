import { expect, it, vi } from 'vitest'
import { computed } from 'vue'
import { noteLoginRefusal } from '@/common/login'
import { firstLoad } from './firstLoad'

it('keeps to the latest question, whatever is answered last', async () => {
  const answers: ((text: string) => void)[] = []
  const load = firstLoad(() => new Promise<string>((resolve) => answers.push(resolve)))
  const monday = load.reload()
  const tuesday = load.restart()
  answers[1]('Tuesday')
  await tuesday
  answers[0]('Monday')
  await monday
  expect(load).toMatchObject({ content: 'Tuesday', loading: false, failure: '' })
})

it('keeps what it has when reading it again fails, and tells why', async () => {
  const read = vi.fn(async () => 'venue')
  const load = firstLoad(read)
  await load.reload()
  read.mockRejectedValueOnce('场馆已下架')
  await load.reload()
  expect(load).toMatchObject({ content: 'venue', failure: '场馆已下架', needsLogin: false })
})

it('tells nothing from no answer, and who is to log in', async () => {
  const load = firstLoad(async () => null)
  const shown = computed(() => load.missing)
  expect(shown.value).toBe(false)
  await load.reload()
  expect(shown.value).toBe(true)

  const refused = firstLoad(async () => {
    noteLoginRefusal()
    throw '请先登录'
  })
  await refused.reload()
  expect(refused).toMatchObject({ needsLogin: true, missing: false })
})

it('ends in a failure when the page itself is at fault, and says so in the console', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  const load = firstLoad(async () => (undefined as unknown as { name: string }).name)
  await load.reload()
  expect(load).toMatchObject({ loading: false, failure: '页面出错了' })
  expect(log).toHaveBeenCalled()
  log.mockRestore()
})
