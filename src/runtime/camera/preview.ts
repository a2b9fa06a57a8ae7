import { showOverlay } from '../overlays.ts'

export interface PictureAction {
  /** The position of the chosen action. */
  action: number
  /** The position of the picture that was pressed. */
  picture: number
}

export interface PreviewOptions {
  /** The position of the picture shown first. */
  start?: number
  /** What a long press offers. */
  actions?: string[]
  /** True closes the preview. */
  onAction?(choice: PictureAction): boolean | void | Promise<boolean | void>
}

/** Shows pictures on the full screen; resolves when the user leaves them. */
export function previewPictures(pictures: string[], options: PreviewOptions = {}): Promise<void> {
  const load = () => import('./PicturePreview.vue')
  return showOverlay(load, { pictures, ...options }, { isSheet: true })
}
