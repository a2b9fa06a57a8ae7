import { pickPictures } from '@/runtime/media'
import { cropSquare } from '@/runtime/pictures'
import { hideLoading, showLoading, showToast } from '@/runtime/prompts'
import { request } from './request'

const EDGE = 400

/** Lets the user pick an avatar from the album; its stored address, or undefined without one. */
export async function uploadAvatar(): Promise<string | undefined> {
  const [picture] = await pickPictures({ sources: ['album'] }).catch(() => [])
  if (!picture) return undefined
  showLoading('正在上传图片')
  try {
    const [ok, address] = await request.uploadImage(await cropSquare(picture.path, EDGE))
    if (ok) return address
    void showToast('图片上传失败，请重试')
  } catch {
    void showToast('无法读取这张图片')
  } finally {
    hideLoading()
  }
  return undefined
}
