// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { request } from '@/common/request'
import { pickPictures } from '@/runtime/camera/media'
import { smallCopy } from '@/runtime/camera/pictures'
import { prompts } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'
import { pictureList } from './pictureList'

vi.mock('@/runtime/camera/media')
vi.mock('@/runtime/camera/pictures')

const MB20 = 20_971_520

/** The uploads under way, by the picture's name; each is ended by the test. */
const uploads = new Map<string, (stored: boolean) => void>()

beforeEach(() => {
  uploads.clear()
  storage.set('user_info', { id: 1 })
  prompts.toast = undefined
  vi.mocked(smallCopy).mockResolvedValue('')
  vi.spyOn(request, 'uploadImage').mockImplementation(
    (path) =>
      new Promise((resolve) =>
        uploads.set(path, (stored) =>
          resolve(stored ? [true, `https://store/${path}`] : [false, 'refused']),
        ),
      ),
  )
})

const pick = (...files: [path: string, size?: number][]) =>
  vi
    .mocked(pickPictures)
    .mockResolvedValueOnce(files.map(([path, size = 1]) => ({ path, size, name: path })))

test('each address stays with its picture, whichever upload ends first', async () => {
  const pictures = pictureList()
  pictures.fill(['https://store/old'])
  pick(['a'], ['b'], ['c'], ['d'])
  const adding = pictures.add()
  await vi.waitFor(() => expect(uploads.size).toBe(4))
  expect(pickPictures).toHaveBeenLastCalledWith({ count: 8, sources: ['album'] })

  let sent: string[] | undefined
  const sending = pictures.allStored().then((addresses) => (sent = addresses))
  pictures.remove(pictures.items[2]!)
  uploads.get('d')!(true)
  uploads.get('b')!(true)
  uploads.get('c')!(true)
  await vi.waitFor(() => expect(pictures.addresses).toHaveLength(3))
  expect([pictures.uploading, sent]).toEqual([true, undefined])

  uploads.get('a')!(true)
  await Promise.all([adding, sending])
  expect(sent).toEqual(['old', 'a', 'c', 'd'].map((name) => `https://store/${name}`))
  expect(pictures.uploading).toBe(false)
})

test('a failed upload keeps its place until it is sent again or deleted', async () => {
  const pictures = pictureList()
  pick(['a'], ['b'])
  const adding = pictures.add()
  await vi.waitFor(() => expect(uploads.size).toBe(2))
  uploads.get('a')!(false)
  uploads.get('b')!(true)
  await adding
  await expect(pictures.allStored()).rejects.toContain('上传失败')

  const again = pictures.retry(pictures.items[0]!)
  uploads.get('a')!(true)
  await again
  expect(await pictures.allStored()).toEqual(['https://store/a', 'https://store/b'])
})

test('pictures of 20 MB and more are left out, with a word', async () => {
  const pictures = pictureList()
  pick(['a', MB20], ['b', MB20 - 1])
  void pictures.add()
  await vi.waitFor(() => expect([...uploads.keys()]).toEqual(['b']))
  expect(prompts.toast?.text).toBe('图片超出20MB大小 已跳过上传')
})

test('a tile shows a small copy, made after the one before, or else the photo; the photo itself is sent', async () => {
  const copied: ((copy: Promise<string>) => void)[] = []
  vi.mocked(smallCopy).mockImplementation(() => new Promise((resolve) => copied.push(resolve)))
  const pictures = pictureList()
  pick(['a'], ['b'])
  const adding = pictures.add()
  await vi.waitFor(() => expect(uploads.size).toBe(2))
  for (const end of uploads.values()) end(true)
  await adding
  expect([copied.length, pictures.items.map(({ tile }) => tile)]).toEqual([1, ['', '']])

  copied[0]!(Promise.resolve('small a'))
  await vi.waitFor(() => expect(copied).toHaveLength(2))
  copied[1]!(Promise.reject(new Error('unknown format')))
  await vi.waitFor(() => expect(pictures.items.map(({ tile }) => tile)).toEqual(['small a', 'b']))
  expect(pictures.items.map(({ shown }) => shown)).toEqual(['a', 'b'])
})

test('two choices at once add no more than are allowed', async () => {
  const pictures = pictureList({ most: 3 })
  pick(['a'], ['b'])
  pick(['c'], ['d'])
  void pictures.add()
  void pictures.add()
  await vi.waitFor(() => expect([...uploads.keys()]).toEqual(['a', 'b', 'c']))
})

test('a full list asks for nothing more, and a cancelled choice changes nothing', async () => {
  const pictures = pictureList({ most: 1 })
  vi.mocked(pickPictures).mockRejectedValueOnce(new Error('cancelled'))
  await pictures.add()
  expect(pictures.items).toEqual([])
  pictures.fill(['https://store/a'])
  vi.mocked(pickPictures).mockClear()
  await pictures.add()
  expect(pickPictures).not.toHaveBeenCalled()
})
