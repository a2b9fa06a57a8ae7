import { request } from '@/common/request'
import { pickPictures } from '@/runtime/camera/media'
import { hideLoading, showLoading, showToast } from '@/runtime/prompts'

/** Lets the anchor pick or take a picture and stores it; its address, or undefined without one. */
export async function uploadCover(): Promise<string | undefined> {
  const [picture] = await pickPictures().catch(() => [])
  if (!picture) return undefined
  showLoading('正在上传图片')
  const [stored, address] = await request
    .uploadImage(picture.path)
    .catch(() => [false, ''] as const)
    .finally(hideLoading)
  if (stored) return address
  void showToast('上传失败，请重试')
  return undefined
}
