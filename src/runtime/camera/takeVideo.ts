import { openAppSettings } from '../appSettings.ts'
import { notePickedFile } from '../unsent.ts'
import { showOverlay } from '../overlays.ts'
import { permissionState } from '../permissions.ts'
import { showToast } from '../prompts.ts'
import { storage } from '../storage.ts'
import { platform } from '../system.ts'
import type { FilmAnswer } from './recordFilm.ts'

export interface CapturedVideo {
  /** The local path of the recorded file. */
  fullPath: string
  /** In bytes. */
  fileSize: number
}

interface CaptureCallbacks {
  success(video: CapturedVideo): void
  fail(reason: string): void
}

interface CaptureOptions {
  /** The longest recording in seconds; 0 sets no end. */
  videoMaximumDuration?: number
}

/** Holds 0 once an iPhone has been asked for its camera. */
const ASKED = 'isFirstTakeVideo'

/** Lets the user record a video with the camera; who refused the camera is led to the settings on iOS. */
export async function takeVideo(
  { success, fail }: CaptureCallbacks,
  { videoMaximumDuration = platform === 'ios' ? 10 : 0 }: CaptureOptions,
): Promise<void> {
  if (platform === 'ios' && !(await isAllowed())) {
    const wasAsked = storage.get(ASKED) === 0
    storage.set(ASKED, 0)
    if (wasAsked) {
      await showToast('请授予相机和麦克风权限后再进行录制')
      return openAppSettings()
    }
  }
  const view = () => import('./FilmCamera.vue')
  const film = await showOverlay<FilmAnswer>(view, { longest: videoMaximumDuration })
  if (film === 'refused') return fail('未获得授权')
  if (!film) return fail('录制失败')
  notePickedFile(film.path)
  success({ fullPath: film.path, fileSize: film.size })
}

/** Only looks; a permission that is still open counts as missing. */
async function isAllowed(): Promise<boolean> {
  const states = await Promise.all([permissionState('camera'), permissionState('microphone')])
  return states.every((state) => state === 'granted')
}
