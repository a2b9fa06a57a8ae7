import { pickPictures } from '@/runtime/camera/media'
import { compressPicture } from '@/runtime/camera/pictures'
import { dropFile } from '@/runtime/files'
import { hideLoading, showLoading, showToast } from '@/runtime/prompts'
import { recordOf } from '@/common/answers'
import { api } from '@/common/api'
import { request } from '@/common/request'

/** 1: the portrait side, 2: the side with the national emblem. */
export type CardSide = 1 | 2

/** What the back end reads on a picture of a card; each side shows other fields. */
export interface RecognisedCard {
  id_number?: string
  name?: string
  [field: string]: unknown
}

const LARGEST_UPLOAD = 4 * 1024 * 1024
const READING_TIME = 3000

/** Lets the user take a picture and uploads it; without one there is no address. */
export async function uploadCardPicture(): Promise<string | undefined> {
  const [picture] = await pickPictures().catch(() => [])
  if (!picture) return undefined
  showLoading('上传图片中')
  try {
    const isLarge = picture.size > LARGEST_UPLOAD
    const path = isLarge ? await compressPicture(picture.path, { quality: 50 }) : picture.path
    const [ok, address] = await request.uploadImage(path)
    if (ok) return address
    void showToast('图片上传失败，请重试', 'none', READING_TIME)
  } catch {
    void showToast('图片异常，请重新选择', 'none', READING_TIME)
  } finally {
    hideLoading()
  }
  dropFile(picture.path)
  return undefined
}

/** Has the back end read an uploaded picture, which takes a while; tells the user when there is no card on it. */
export async function recogniseCard(
  side: CardSide,
  url: string,
): Promise<RecognisedCard | undefined> {
  showLoading('正在识别')
  const answer = await api.post(api.cert.ocr, { type: side, url }).catch(() => undefined)
  hideLoading()
  // A card can count although nothing was read on it.
  const card = answer === null ? {} : recordOf<RecognisedCard>(answer)
  if (card) return card
  void showToast('未能正确识别您上传的身份证，请重试', 'none', READING_TIME)
  return undefined
}
