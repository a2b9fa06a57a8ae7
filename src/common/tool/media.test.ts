// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest'
import { request } from '@/common/request'
import { saveToAlbum } from '@/runtime/camera/album'
import { downloadFile } from '@/runtime/http'
import { pickPictures, pickVideo } from '@/runtime/camera/media'
import { compressPicture } from '@/runtime/camera/pictures'
import { BatchUploadFile, ChooseImage, ChooseVideo, CompressImage, DownloadFile } from './media'

vi.mock('@/runtime/camera/media')
vi.mock('@/runtime/camera/album')
vi.mock('@/runtime/camera/pictures')
// The real functions stay in place and are merely watched, unlike in the modules mocked above.
vi.mock('@/runtime/http', { spy: true })

afterEach(() => vi.clearAllMocks())

const file = (name: string, size: number) => ({ path: `blob:${name}`, name, size })

test('Pictures over 8 MB are left out, the others keep their order', async () => {
  // 8,388,608 bytes is 8 × 1024 × 1024, the limit itself, which still passes; “b” is one byte over
  // it.
  const pictures = [file('a', 8_388_608), file('b', 8_388_609), file('c', 1)]
  vi.mocked(pickPictures).mockResolvedValue(pictures)
  expect(await ChooseImage({ count: 3 })).toEqual({
    tempFilePaths: ['blob:a', 'blob:c'],
    tempFiles: [pictures[0], pictures[2]],
  })
})

test('A video may have 10 MB', async () => {
  // The limit is inclusive here too: 10 × 1024 × 1024 bytes fit, one more makes the choice reject
  // with the text that is also shown.
  vi.mocked(pickVideo).mockResolvedValueOnce(file('fits', 10_485_760))
  expect(await ChooseVideo()).toMatchObject({ name: 'fits' })
  vi.mocked(pickVideo).mockResolvedValueOnce(file('larger', 10_485_761))
  await expect(ChooseVideo()).rejects.toBe('上传视频大小不超过10M')
})

test('A batch goes up one by one, without what failed', async () => {
  let running = 0
  vi.spyOn(request, 'uploadImage').mockImplementation(async (path) => {
    // Uploads started side by side would raise the counter to 2, because each one gives way at the
    // `await` before it counts itself out.
    expect(++running).toBe(1)
    await Promise.resolve()
    running--
    return path === 'b' ? [false, '上传失败'] : [true, `https://files/${path}`]
  })
  const addresses = await BatchUploadFile(['a', { filePath: 'b' }, 'c'])
  expect(addresses).toEqual(['https://files/a', 'https://files/c'])
})

test('What could not be downloaded is not saved', async () => {
  // A 404 resolves like any other answer, so the status has to be checked. `save` is left at its
  // default of 1, with which a 200 would start the album save.
  vi.mocked(downloadFile).mockResolvedValueOnce({ statusCode: 404, tempFilePath: 'blob:page' })
  expect(await DownloadFile('https://files/gone.jpg')).toEqual([false, '下载失败'])
  expect(saveToAlbum).not.toHaveBeenCalled()
})

test('A picture that cannot be compressed stays as it is', async () => {
  vi.mocked(compressPicture).mockRejectedValue(new Error('no picture'))
  expect(await CompressImage('blob:a')).toBe('blob:a')
  // An empty path is given back before the compressor is asked.
  expect(await CompressImage('')).toBe('')
})
