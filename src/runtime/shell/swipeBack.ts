import type { Directive } from 'vue'
import { pressBack } from '../backKey'

const EDGE = 24

/** A swipe from the left edge closes the page. */
export const swipeBack: Directive<HTMLElement, boolean> = {
  mounted(element, binding) {
    element.dataset.swipeBack = String(binding.value)
    let startX = -1
    element.addEventListener(
      'touchstart',
      ({ touches: [touch] }) => {
        startX = element.dataset.swipeBack === 'true' && touch.clientX < EDGE ? touch.clientX : -1
      },
      { passive: true },
    )
    element.addEventListener('touchend', ({ changedTouches: [touch] }) => {
      if (startX >= 0 && touch.clientX - startX > window.innerWidth / 4) pressBack()
      startX = -1
    })
  },
  updated(element, binding) {
    element.dataset.swipeBack = String(binding.value)
  },
}
