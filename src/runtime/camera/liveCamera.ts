import { openMedia } from '../permissions.ts'
import { whiteCanvas } from './pictures.ts'

/** Why there is no live picture: the user or the phone refused it, there is no camera, or it is in use. */
export type CameraFault = 'refused' | 'missing' | 'busy'

/** Opens the front or the back camera, with the microphone for sound; a device with one camera opens that. */
export function openCamera(front = false, sound = false): Promise<MediaStream> {
  const facingMode = front ? 'user' : 'environment'
  const video = { facingMode, width: { ideal: 1280 } }
  return openMedia({ video, audio: sound })
}

export function cameraFault(error: unknown): CameraFault {
  const { name } = error as Error
  if (name === 'NotAllowedError' || name === 'SecurityError') return 'refused'
  return name === 'NotReadableError' || name === 'AbortError' ? 'busy' : 'missing'
}

/** The picture that a video shows now. */
export function drawVideo(view: HTMLVideoElement): HTMLCanvasElement {
  const { videoWidth, videoHeight } = view
  if (!videoWidth) throw new Error('相机还没有画面')
  const { canvas, pen } = whiteCanvas(videoWidth, videoHeight)
  pen.drawImage(view, 0, 0)
  return canvas
}
