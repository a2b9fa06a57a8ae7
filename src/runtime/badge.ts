import { Badge } from '@capawesome/capacitor-badge'
import { isPhone, platform } from './system.ts'

/**
 * The number on the app's icon; 0 removes it. A device without badges ignores it, and nobody is asked to
 * allow notices for its sake, as iOS would do.
 */
export async function setBadge(count: number): Promise<void> {
  try {
    if (!isPhone) return await navigator.setAppBadge(count)
    const isAllowed = platform !== 'ios' || (await Badge.checkPermissions()).display === 'granted'
    if (isAllowed) await Badge.set({ count })
  } catch {
    // A number that cannot be shown is none.
  }
}
