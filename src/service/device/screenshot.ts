import { saveToAlbum } from '@/runtime/camera/album'
import { drawPage } from '@/runtime/camera/snapshot'
import { Wrapper } from '../Wrapper'

/** Saves a picture of the current page to the album. */
export async function Capture(): Promise<[ok: boolean, message: string]> {
  let picture: string
  try {
    picture = await drawPage()
  } catch (error) {
    return [false, `截屏绘制图片失败：${error}`]
  }
  try {
    await saveToAlbum(picture)
  } catch {
    return [false, '图片保存至相册失败']
  }
  void Wrapper.$toast('保存图片成功')
  return [true, '保存成功']
}
