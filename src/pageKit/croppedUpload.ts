import { pickPictures } from '@/runtime/camera/media'
import { cropPicture } from '@/runtime/camera/pictures'
import { dropFile } from '@/runtime/files'
import { hideLoading, showLoading, showToast } from '@/runtime/prompts'
import { request } from '@/common/request'

/**
 * Lets the user pick a picture from the album and stores its middle in this size; its address, or
 * undefined without one.
 */
export async function uploadCropped(
  width: number,
  height: number,
  limit = Infinity,
): Promise<string | undefined> {
  const [picture] = await pickPictures({ sources: ['album'] }).catch(() => [])
  if (!picture) return undefined
  if (picture.size > limit) {
    dropFile(picture.path)
    void showToast('图片超出20MB大小 已跳过上传')
    return undefined
  }
  showLoading('正在上传图片')
  try {
    const [ok, address] = await request.uploadImage(await cropPicture(picture.path, width, height))
    if (ok) return address
    void showToast('图片上传失败，请重试')
  } catch {
    void showToast('无法读取这张图片')
  } finally {
    hideLoading()
  }
  dropFile(picture.path)
  return undefined
}

/** With a limit, a picture of more bytes is left out. */
export const uploadAvatar = (limit?: number) => uploadCropped(400, 400, limit)
