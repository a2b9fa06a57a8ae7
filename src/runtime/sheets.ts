import type { App, ComponentPublicInstance } from 'vue'
import { isInFront } from './pages.ts'

/** The open sheets and dialogs of the control kit, oldest first. */
const open: ComponentPublicInstance[] = []

/** Notes each of the kit's popups while it is open, whichever control it belongs to. */
export function followSheets(app: App): void {
  app.mixin({
    created(this: ComponentPublicInstance) {
      if (this.$options.name !== 'van-popup') return
      const follow = (shown: boolean) => (shown ? open.push(this) : forget(this))
      this.$watch('show', follow, { immediate: true })
    },
    unmounted(this: ComponentPublicInstance) {
      forget(this)
    },
  })
}

function forget(sheet: ComponentPublicInstance): void {
  const position = open.indexOf(sheet)
  if (position >= 0) open.splice(position, 1)
}

export const hasOpenSheet = () => open.some(isInFront)

/** Closes the uppermost sheet of the page on top; false when it has none. */
export function closeSheet(): boolean {
  const sheet = open.findLast(isInFront)
  sheet?.$emit('update:show', false)
  return Boolean(sheet)
}
