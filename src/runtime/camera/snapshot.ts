import { keepFile } from '../files.ts'
import { currentPage } from '../pages.ts'

/** Draws the current page as it is on the screen into a picture and names its local path. */
export async function drawPage(): Promise<string> {
  const content = currentPage()?.instance?.$el as Node | undefined
  const page = content?.parentElement?.closest<HTMLElement>('.page-frame')
  if (!page) throw new Error('没有打开的页面')
  const { domToBlob } = await import('modern-screenshot')
  const blob = await domToBlob(page, {
    type: 'image/jpeg',
    quality: 0.92,
    scale: window.devicePixelRatio,
  })
  return keepFile(new File([blob], `${Date.now()}.jpg`, { type: blob.type }))
}
