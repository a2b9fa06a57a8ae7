import { showOverlay } from '../overlays.ts'

/**
 * Takes a picture of the user's face with the front camera and names its local path; rejects when they
 * give up or refuse the camera. A browser without a camera takes a picture file instead.
 */
export async function takeFacePicture(): Promise<string> {
  const path = await showOverlay<string>(() => import('./FaceCamera.vue'))
  if (!path) throw new Error('用户取消了拍照')
  return path
}
