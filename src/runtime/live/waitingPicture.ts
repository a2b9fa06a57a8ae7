/** A picture that stands still must be sent again and again, in ms: whoever comes later sees it, too. */
const AGAIN = 1000

/** Sends a still picture in the camera's place, a dark one where there is none. */
export function waitingPicture(address: string): { stream: MediaStream; stop(): void } {
  const canvas = Object.assign(document.createElement('canvas'), { width: 360, height: 640 })
  const pen = canvas.getContext('2d')!
  const image = new Image()
  // The canvas sends only what may be read.
  image.crossOrigin = 'anonymous'
  image.onload = () => {
    canvas.width = image.naturalWidth || canvas.width
    canvas.height = image.naturalHeight || canvas.height
  }
  if (address) image.src = address

  const draw = () => {
    pen.fillRect(0, 0, canvas.width, canvas.height)
    if (image.naturalWidth) pen.drawImage(image, 0, 0, canvas.width, canvas.height)
  }
  draw()
  const stream = canvas.captureStream()
  const drawing = setInterval(draw, AGAIN)
  return { stream, stop: () => clearInterval(drawing) }
}
