import { nextTick, type App, type ComponentPublicInstance } from 'vue'
import { isInFront } from './pages.ts'
import { holdTaps } from './prompts.ts'

type Sheet = ComponentPublicInstance<{ show: boolean }>

/** The open sheets and dialogs of the control kit, oldest first. */
const open: Sheet[] = []

/** Notes each of the kit's popups while it is open, whichever control it belongs to. */
export function followSheets(app: App): void {
  app.mixin({
    created(this: Sheet) {
      if (this.$options.name !== 'van-popup') return
      this.$watch('show', (shown: boolean) => (shown ? open.push(this) : leave(this)), {
        immediate: true,
      })
    },
    unmounted(this: Sheet) {
      leave(this)
    },
  })
}

function leave(sheet: Sheet): void {
  const position = open.indexOf(sheet)
  if (position < 0) return
  open.splice(position, 1)
  holdTaps()
}

export const hasOpenSheet = () => open.some(isInFront)

/** Closes the uppermost sheet of the page on top; false when it has none. */
export function closeSheet(): boolean {
  const sheet = open.findLast(isInFront)
  if (!sheet) return false
  sheet.$emit('update:show', false)
  // One that does not listen must not hold the user: it goes with its page.
  void nextTick(() => sheet.show && leave(sheet))
  return true
}
