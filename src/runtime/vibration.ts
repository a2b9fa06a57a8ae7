import { Haptics } from '@capacitor/haptics'

const LONG = 400

/** A vibration that is felt on the move; a device that cannot vibrate stays still. */
export function vibrateLong(): void {
  Haptics.vibrate({ duration: LONG }).catch(() => {})
}
