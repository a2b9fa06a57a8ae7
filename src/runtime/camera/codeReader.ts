import { drawPicture, loadPicture } from './pictures.ts'

interface Detector {
  detect(source: CanvasImageSource): Promise<{ rawValue: string }[]>
}

interface DetectorClass {
  new (options: { formats: string[] }): Detector
  getSupportedFormats(): Promise<string[]>
}

let detector: Promise<Detector | undefined> | undefined

/** The text of the QR code on a canvas; undefined when there is none. */
export async function readCode(canvas: HTMLCanvasElement): Promise<string | undefined> {
  const own = await (detector ??= ownDetector())
  if (own) return (await own.detect(canvas))[0]?.rawValue
  const { default: findCode } = await import('jsqr')
  const { data, width, height } = canvas
    .getContext('2d', { willReadFrequently: true })!
    .getImageData(0, 0, canvas.width, canvas.height)
  return findCode(data, width, height)?.data || undefined
}

/** Looks for a QR code in a picture: small first, which is quick, then closely. */
export async function readCodeInPicture(path: string): Promise<string | undefined> {
  const picture = await loadPicture(path)
  const longest = Math.max(picture.naturalWidth, picture.naturalHeight)
  for (const edge of [800, 2000]) {
    const text = await readCode(drawPicture(picture, Math.min(1, edge / longest)))
    if (text) return text
  }
  return undefined
}

/** Some browsers read codes by themselves. */
async function ownDetector(): Promise<Detector | undefined> {
  const { BarcodeDetector } = globalThis as { BarcodeDetector?: DetectorClass }
  if (!BarcodeDetector) return undefined
  const formats = await BarcodeDetector.getSupportedFormats()
  return formats.includes('qr_code') ? new BarcodeDetector({ formats: ['qr_code'] }) : undefined
}
