import { request } from '@/common/request'
import { saveToAlbum } from '@/runtime/camera/album'
import { dropFile, readAsDataUrl, readFile } from '@/runtime/files'
import { downloadFile, type HttpFailure } from '@/runtime/http'
import { pickPictures, pickVideo, type PickedFile, type PickOptions } from '@/runtime/camera/media'
import { previewPictures, type PictureAction } from '@/runtime/camera/preview'
import { loadLazily } from '@/runtime/lazyCode'
import { deviceResult, type DeviceResult } from '@/values/deviceResult'
import { prompts } from './prompts'

const PICTURE_LIMIT = 8_388_608
const VIDEO_LIMIT = 10_485_760
const WATERMARK = '!watermark'

/** The first screen does without it. */
const pictureTools = () => loadLazily(() => import('@/runtime/camera/pictures'))

export interface PickedPictures {
  tempFilePaths: string[]
  tempFiles: PickedFile[]
}

/** Lets the user pick pictures; too large ones are left out. Rejects when the user picks none. */
export async function ChooseImage(
  options: PickOptions & { count?: number } = {},
): Promise<PickedPictures> {
  const picked = await pickPictures({ count: 1, ...options })
  const tempFiles = picked.filter(({ size }) => size <= PICTURE_LIMIT)
  if (tempFiles.length < picked.length) {
    for (const file of picked) if (!tempFiles.includes(file)) dropFile(file.path)
    setTimeout(() => void prompts.$toast('上传图片大小不能大于4M'), 1000)
  }
  return { tempFilePaths: tempFiles.map(({ path }) => path), tempFiles }
}

/** Resolves the addresses of the pictures that the user picked and that could be uploaded. */
export async function ChooseImageAndUpload(count = 1): Promise<string[]> {
  const { tempFilePaths } = await ChooseImage({ count })
  prompts.loading()
  const addresses = await BatchUploadFile(tempFilePaths).finally(prompts.loadingHide)
  const failed = tempFilePaths.length - addresses.length
  if (!addresses.length) tempFilePaths.forEach(dropFile)
  if (failed) void prompts.$toast(`${failed}张图片上传失败，请重试`)
  return addresses
}

/** Uploads pictures one after another; those that fail are left out. */
export async function BatchUploadFile(
  pictures: (string | { filePath: string })[],
): Promise<string[]> {
  const addresses: string[] = []
  for (const picture of pictures) {
    const [ok, stored] = await UploadFile(typeof picture === 'string' ? picture : picture.filePath)
    if (ok) addresses.push(stored.fileUrl)
  }
  return addresses
}

export async function UploadFile(path: string): Promise<DeviceResult<{ fileUrl: string }>> {
  const [ok, answer] = await request.uploadImage(path)
  return ok ? [true, { fileUrl: answer }] : [false, answer]
}

/** Shows pictures on the full screen; a long press offers to save one. */
export async function ImagePreview(pictures: string[] = [], current = 0): Promise<void> {
  void previewPictures(pictures, {
    start: current,
    actions: ['保存图片'],
    onAction: ({ picture }) => SaveToPhoto(pictures[picture]),
  })
}

/** Saves a picture to the album, without the watermark that its address may ask for. */
export async function SaveToPhoto(address: string): Promise<void> {
  const original = address.endsWith(WATERMARK) ? address.split(WATERMARK)[0] : address
  const [loaded, path] = await DownloadFile(original, 0)
  const [saved] = loaded ? await SaveVideoToPhotosAlbum(path) : [false]
  void prompts.$toast(saved ? '保存成功' : '保存失败，请重试')
}

/** Saves a local video or picture to the album. */
export const SaveVideoToPhotosAlbum = (path: string): Promise<DeviceResult<void>> =>
  deviceResult(saveToAlbum(path))

/** Downloads a file and names its local path; the album save is started unless `save` is 0. */
export async function DownloadFile(address: string, save = 1): Promise<DeviceResult<string>> {
  try {
    const { statusCode, tempFilePath } = await downloadFile({ url: address })
    if (statusCode !== 200) return [false, '下载失败']
    if (save === 1) void SaveVideoToPhotosAlbum(tempFilePath)
    return [true, tempFilePath]
  } catch (failure) {
    return [false, failure as HttpFailure]
  }
}

/** A JPEG of a picture, small enough for a share card; the given path when there can be none. */
export async function CompressImage(path: string, quality = 1): Promise<string> {
  if (!path) return path
  return pictureTools()
    .then(({ compressPicture }) => compressPicture(path, { quality, height: 50 }))
    .catch(() => path)
}

export const getImageInfo = async (path: string) => (await pictureTools()).pictureInfo(path)

export const objectURLToBlob = (address: string): Promise<Blob> => readFile(address)

export const ImageToBase64 = async (address: string): Promise<string> =>
  readAsDataUrl(await objectURLToBlob(address))

/** Lets the user pick or record a video; rejects when there is none or it is too large. */
export async function ChooseVideo(): Promise<PickedFile> {
  const video = await pickVideo()
  if (video.size <= VIDEO_LIMIT) return video
  const reason = '上传视频大小不超过10M'
  void prompts.$toast(reason)
  throw reason
}

/** Picks pictures and shows them; resolves the chosen action, or undefined when there is none. */
export async function PreviewImage(options = { count: 3 }): Promise<PictureAction | undefined> {
  const { tempFilePaths } = await ChooseImage(options)
  let choice: PictureAction | undefined
  await previewPictures(tempFilePaths, {
    actions: ['发送给朋友', '保存图片', '收藏'],
    onAction(chosen) {
      choice = chosen
      return true
    },
  })
  return choice
}

export const SelectVideo = (): Promise<DeviceResult<PickedFile>> =>
  deviceResult(pickVideo({ sources: ['album'] }))
