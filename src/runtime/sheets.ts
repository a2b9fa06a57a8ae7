import { nextTick, shallowReactive, type ComponentPublicInstance } from 'vue'
import { followControl } from './kitControls.ts'
import { isInFront } from './pages.ts'
import { holdTaps } from './tapHold.ts'

type Sheet = ComponentPublicInstance<{ show: boolean }> & { popupRef: { value?: HTMLElement } }

/** The open sheets and dialogs of the control kit, oldest first. */
const open = shallowReactive<Sheet[]>([])

/** Notes each of the kit's popups while it is open, whichever control it belongs to. */
export function followSheets(): void {
  followControl('van-popup', {
    created(sheet: Sheet) {
      sheet.$watch('show', (shown: boolean) => (shown ? enter(sheet) : leave(sheet)), {
        immediate: true,
      })
    },
    unmounted: leave,
  })
}

function enter(sheet: Sheet): void {
  open.push(sheet)
  holdTaps()
}

function leave(sheet: Sheet): void {
  const position = open.indexOf(sheet)
  if (position < 0) return
  open.splice(position, 1)
  holdTaps()
}

/** The elements of the open sheets, on whichever page. */
export const openSheets = () => open.flatMap(({ popupRef }) => popupRef.value ?? [])

export const isOpenSheet = (sheet: Element) => openSheets().some((element) => element === sheet)

/** The uppermost sheet of the page on top, or a question that lies over all pages. */
export const sheetInFront = () => open.findLast(isInFront)

/** Closes the uppermost sheet of the page on top; false when it has none. */
export function closeSheet(): boolean {
  const sheet = sheetInFront()
  if (!sheet) return false
  sheet.$emit('update:show', false)
  // One that does not listen must not hold the user: it goes with its page.
  void nextTick(() => sheet.show && leave(sheet))
  return true
}
