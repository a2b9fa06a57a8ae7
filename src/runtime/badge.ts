import { Badge } from '@capawesome/capacitor-badge'

/** The number on the app's icon; 0 removes it. A device without badges ignores it. */
export function setBadge(count: number): void {
  Badge.set({ count }).catch(() => {})
}
