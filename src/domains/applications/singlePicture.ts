import { reactive } from 'vue'
import { request } from '@/common/request'
import { requireLoginHere } from '@/common/tool/navigate'
import { type MediaSource, pickPictures } from '@/runtime/camera/media'
import { dropFile } from '@/runtime/files'
import { rememberPage } from '@/runtime/pages'
import { hideLoading, showLoading, showToast } from '@/runtime/prompts'

const MEGABYTE = 1_048_576

/** The largest picture that is uploaded, in bytes. */
export const LARGEST_PICTURE = 20 * MEGABYTE
/** The largest one that the older forms take. */
export const OLDER_LIMIT = 8 * MEGABYTE

export interface SinglePicture {
  /** Where it is stored; empty until then. */
  address: string
  /** Lets the member pick one, a visitor after the login; an earlier one stays until the new one is stored. */
  pick(): Promise<void>
}

interface PictureOptions {
  /** Where it may come from. */
  sources?: MediaSource[]
  /** The largest that is taken, in bytes. */
  limit?: number
  /** What the member reads during the upload, and when it has failed. */
  uploading?: string
  failed?: string
}

/**
 * Makes a picture of a form for the `data` of a page; `PictureSlot` shows it.
 *
 *     data: () => ({ license: singlePicture() })
 *     <PictureSlot :picture="license.address" @click="license.pick()">营业执照</PictureSlot>
 */
export function singlePicture({
  sources = ['album'],
  limit = LARGEST_PICTURE,
  uploading = '上传图片中',
  failed = '图片上传失败，请重试',
}: PictureOptions = {}): SinglePicture {
  const picture: SinglePicture = reactive({
    address: '',
    async pick() {
      if (!requireLoginHere()) return
      const [picked] = await pickPictures({ sources }).catch(() => [])
      if (!picked) return
      if (picked.size > limit) {
        dropFile(picked.path)
        return void showToast(`图片超出${limit / MEGABYTE}MB大小 已跳过上传`, 'none', 3000)
      }
      const isStillHere = rememberPage()
      showLoading(uploading)
      const [stored, answer] = await request.uploadImage(picked.path)
      if (stored) picture.address = answer
      else dropFile(picked.path)
      // Another page may be waiting for something of its own.
      if (!isStillHere()) return
      hideLoading()
      if (!stored) void showToast(failed, 'none', 3000)
    },
  })
  return picture
}
