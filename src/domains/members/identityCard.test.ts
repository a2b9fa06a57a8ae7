// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { pickPictures } from '@/runtime/camera/media'
import { compressPicture } from '@/runtime/camera/pictures'
import { prompts } from '@/runtime/prompts'
import { uploadCardPicture } from './identityCard'
import { request } from '@/common/request'

// Vitest hoists these mocks above the imports, so `identityCard` already receives the fakes when
// it loads.
vi.mock('@/runtime/camera/media', () => ({ pickPictures: vi.fn() }))
vi.mock('@/runtime/camera/pictures', () => ({ compressPicture: vi.fn() }))

const upload = vi.spyOn(request, 'uploadImage')
const pick = (size: number) =>
  vi.mocked(pickPictures).mockResolvedValue([{ path: 'blob:picked', size, name: 'card.jpg' }])

// Calls are cleared so that the exactly-once check counts one test only, and the default results
// are set anew because the failure test replaces them.
beforeEach(() => {
  vi.clearAllMocks()
  upload.mockResolvedValue([true, 'stored'])
  vi.mocked(compressPicture).mockResolvedValue('blob:smaller')
})

// The limit is 4 * 1024 * 1024 = 4194304 bytes and itself still passes: that picture goes up as
// picked, and one byte more sends it through compression.
it.each([
  [4_194_304, 'blob:picked'],
  [4_194_305, 'blob:smaller'],
])('uploads a picture of %i bytes as %s', async (size, path) => {
  pick(size)
  expect(await uploadCardPicture()).toBe('stored')
  expect(upload).toHaveBeenCalledExactlyOnceWith(path)
})

it('says what went wrong and always takes the loading text away', async () => {
  // 5000000 bytes exceed the limit, so the rejected compression is reached and its error ends in
  // the catch branch.
  pick(5_000_000)
  vi.mocked(compressPicture).mockRejectedValue(new Error('unreadable'))
  expect(await uploadCardPicture()).toBeUndefined()
  expect(prompts).toMatchObject({ toast: { text: '图片异常，请重新选择' }, loading: undefined })

  // 10 bytes skip the compression, which still rejects here, so only the refused upload can cause
  // this toast.
  pick(10)
  upload.mockResolvedValue([false, 'no network'])
  expect(await uploadCardPicture()).toBeUndefined()
  expect(prompts).toMatchObject({ toast: { text: '图片上传失败，请重试' }, loading: undefined })
})
