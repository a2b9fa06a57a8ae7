import { toReplcePage } from '@/common/tool/navigate'
import { openAnew } from '@/runtime/memberPages'
import { goBack, pageBelow } from '@/runtime/pages'
import { holdTaps } from '@/runtime/tapHold'

/**
 * For a login on the way through a page, which lies below: leads back to it, or on to what was tapped there.
 * It was opened by a visitor, and is read again unless something has been begun there.
 */
export function leadOn(next: string): void {
  const below = pageBelow()!
  openAnew(below)
  holdTaps()
  if (next === below.address) void goBack()
  else toReplcePage(next)
}
