import { showOverlay } from '../overlays.ts'

export type FaceAnswer = { path: string } | 'refused'

/**
 * Takes a picture of the user's face with the front camera and names its local path; undefined when they
 * give up, while a refused camera rejects. A browser without a camera takes a picture file instead.
 */
export async function takeFacePicture(): Promise<string | undefined> {
  const answer = await showOverlay<FaceAnswer>(() => import('./FaceCamera.vue'))
  if (answer === 'refused') throw new Error('相机未授权')
  return answer?.path
}
