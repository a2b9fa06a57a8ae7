import { reactive } from 'vue'

/** Whoever taps on does so within this time. */
const TAPPING_ON = 400
/** Enough for the second tap of two quick ones. */
const SECOND_TAP = 300

export type TapCover = ReturnType<typeof tapCover>

/**
 * Takes the taps that were meant for what lay here before, so that they do not hit what is there now.
 * `shell/TapCover.vue` draws it.
 */
export function tapCover() {
  let lifting: ReturnType<typeof setTimeout>
  const cover = reactive({
    isUp: false,
    /** For as long as somebody taps on, or else only for a moment. */
    stays: false,
    hold({ stays = true } = {}) {
      Object.assign(cover, { isUp: true, stays })
      clearTimeout(lifting)
      lifting = setTimeout(cover.lift, stays ? TAPPING_ON : SECOND_TAP)
    },
    /** A finger that rests may still be tapping on: its time begins when it leaves. */
    touch() {
      if (!cover.stays) return
      clearTimeout(lifting)
      for (const end of ['pointerup', 'pointercancel']) addEventListener(end, leave, { once: true })
    },
    lift() {
      clearTimeout(lifting)
      cover.isUp = false
    },
  })
  const leave = () => cover.isUp && cover.hold()
  return cover
}
