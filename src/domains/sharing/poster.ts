import { answerOf, refusalOf } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { keepDrawing, loadPicture, whiteCanvas } from '@/runtime/camera/pictures'
import { hideLoading, showLoading } from '@/runtime/prompts'
import { withStyle } from './shareData'

interface PosterText {
  text: string
  size: number
  color: string
  at: [x: number, y: number]
}

interface Poster {
  /** The address of the large picture. */
  picture: string
  logo?: string
  /** The page of the mini-program that the poster's code opens. */
  opens: string
  texts: PosterText[]
}

/** Places on the poster are counted on this surface; the picture of it is larger. */
const WIDTH = 340
const HEIGHT = 460
const SAVED = { width: 750, height: 1014 }

const CODE_LEFT = 260
const FONT = "'PingFang SC', 'Noto Sans CJK SC', 'Microsoft YaHei', sans-serif"

/** Draws a poster and names its local path; the user sees that it is made, or why it is not. */
export async function makePoster(poster: Poster): Promise<string | undefined> {
  showLoading('正在生成图片')
  try {
    return await drawPoster(poster)
  } catch (reason) {
    console.log('海报未生成', reason)
    showFailure(reason, '图片生成失败，请重试')
  } finally {
    hideLoading()
  }
}

async function drawPoster({ picture, logo, opens, texts }: Poster): Promise<string> {
  const [large, code, small] = await Promise.all([
    loadPicture(withStyle(picture, 'imageView2/1/w/340/h/380/q/75')),
    miniProgramCode(opens).then(loadPicture),
    logo && loadPicture(logo),
  ])
  const { canvas, pen } = whiteCanvas(SAVED.width, SAVED.height)
  pen.scale(SAVED.width / WIDTH, SAVED.height / HEIGHT)
  drawFilling(pen, large, WIDTH, 380)
  pen.drawImage(code, CODE_LEFT, 385, 70, 70)
  if (small) pen.drawImage(small, 10, 395, 50, 50)
  for (const { text, size, color, at } of texts) {
    pen.font = `${size}px ${FONT}`
    pen.fillStyle = color
    pen.fillText(text, ...at, CODE_LEFT - 5 - at[0])
  }
  return keepDrawing(canvas, 92)
}

/** Fills the upper part of the surface with the middle of a picture. */
function drawFilling(
  pen: CanvasRenderingContext2D,
  picture: HTMLImageElement,
  width: number,
  height: number,
): void {
  const { naturalWidth, naturalHeight } = picture
  const scale = Math.max(width / naturalWidth, height / naturalHeight)
  const [cutWidth, cutHeight] = [width / scale, height / scale]
  const [left, top] = [(naturalWidth - cutWidth) / 2, (naturalHeight - cutHeight) / 2]
  pen.drawImage(picture, left, top, cutWidth, cutHeight, 0, 0, width, height)
}

/** The picture of a code that opens a page of the messenger's mini-program. */
async function miniProgramCode(path: string): Promise<string> {
  const answer = answerOf(
    await request.request({
      url: `${config.host}/user/wechat/getwxmpcodepic`,
      method: 'POST',
      data: { path },
    }),
  )
  if (answer?.code !== 1 || !answer.data) throw refusalOf(answer)
  return `data:image/png;base64,${answer.data}`
}
