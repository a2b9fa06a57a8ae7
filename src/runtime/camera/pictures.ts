import { keepFile, readFile } from '../files.ts'

interface PictureInfo {
  path: string
  width: number
  height: number
}

/** Larger pictures do not fit into the drawing memory of every phone. */
const LONGEST_EDGE = 4096

export async function pictureInfo(path: string): Promise<PictureInfo> {
  const { naturalWidth: width, naturalHeight: height } = await load(path)
  return { path, width, height }
}

/** Loads a picture that can be drawn and read again; other hosts must allow that. */
export function loadPicture(path: string): Promise<HTMLImageElement> {
  return load(path, 'anonymous')
}

/** Makes a JPEG of a picture, of a quality from 1 to 100, and names its local path. */
export async function compressPicture(
  path: string,
  { quality = 80, height }: { quality?: number; height?: number } = {},
): Promise<string> {
  const picture = await loadPicture(path)
  const { naturalWidth, naturalHeight } = picture
  const scale = Math.min(
    1,
    LONGEST_EDGE / Math.max(naturalWidth, naturalHeight),
    (height ?? naturalHeight) / naturalHeight,
  )
  return keepDrawing(drawPicture(picture, scale), quality)
}

/** Makes a small copy of a picture on the phone, which holds its whole content in its path. */
export async function smallCopy(path: string, width: number): Promise<string> {
  const small = await createImageBitmap(await readFile(path), { resizeWidth: width })
  const { canvas, pen } = whiteCanvas(small.width, small.height)
  pen.drawImage(small, 0, 0)
  small.close()
  return canvas.toDataURL('image/jpeg')
}

/** Cuts the middle out of a picture as a JPEG of this size, and names its local path. */
export async function cropPicture(path: string, width: number, height: number): Promise<string> {
  const picture = await loadPicture(path)
  const scale = Math.max(width / picture.naturalWidth, height / picture.naturalHeight)
  const [drawnWidth, drawnHeight] = [picture.naturalWidth * scale, picture.naturalHeight * scale]
  const { canvas, pen } = whiteCanvas(width, height)
  const [left, top] = [(width - drawnWidth) / 2, (height - drawnHeight) / 2]
  pen.drawImage(picture, left, top, drawnWidth, drawnHeight)
  return keepDrawing(canvas, 100)
}

/** Makes a JPEG of a drawing, of a quality from 1 to 100, and names its local path. */
export async function keepDrawing(canvas: HTMLCanvasElement, quality: number): Promise<string> {
  const blob = await new Promise<Blob | null>((resolve) =>
    canvas.toBlob(resolve, 'image/jpeg', quality / 100),
  )
  if (!blob) throw new Error('图片压缩失败')
  return keepFile(new File([blob], 'picture.jpg', { type: blob.type }))
}

/** Draws a picture on white, which see-through places become in a JPEG. */
export function drawPicture(picture: HTMLImageElement, scale = 1): HTMLCanvasElement {
  const { canvas, pen } = whiteCanvas(
    Math.max(1, Math.round(picture.naturalWidth * scale)),
    Math.max(1, Math.round(picture.naturalHeight * scale)),
  )
  pen.drawImage(picture, 0, 0, canvas.width, canvas.height)
  return canvas
}

export function whiteCanvas(width: number, height: number) {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  const pen = canvas.getContext('2d')!
  pen.fillStyle = '#fff'
  pen.fillRect(0, 0, width, height)
  return { canvas, pen }
}

function load(path: string, crossOrigin: string | null = null): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const picture = new Image()
    picture.crossOrigin = crossOrigin
    picture.onload = () => resolve(picture)
    picture.onerror = () => reject(new Error('无法读取图片'))
    picture.src = path
  })
}
