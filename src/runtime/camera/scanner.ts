import { showOverlay } from '../overlays.ts'

/** Reads a QR code with the camera or from a picture; rejects when the user gives up. */
export async function scanCode(): Promise<string> {
  const text = await showOverlay<string>(() => import('./Scanner.vue'))
  if (text === undefined) throw new Error('用户取消了扫码')
  return text
}
