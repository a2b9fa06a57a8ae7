import type { Directive } from 'vue'

const DURATION = 500
/** A finger never rests quite still. */
const TREMBLE = 10

/**
 * Runs a function when the element is held for half a second.
 *
 *     directives: { longPress },
 *     <p v-long-press="openMenu">
 */
export const longPress: Directive<HTMLElement, () => void> = {
  mounted(element, binding) {
    let timer: ReturnType<typeof setTimeout>
    let start = { x: 0, y: 0 }
    let held = false
    const stop = () => clearTimeout(timer)
    element.addEventListener('pointerdown', ({ clientX: x, clientY: y }) => {
      start = { x, y }
      held = false
      timer = setTimeout(() => {
        held = true
        binding.value()
      }, DURATION)
    })
    element.addEventListener('pointermove', ({ clientX: x, clientY: y }) => {
      if (Math.hypot(x - start.x, y - start.y) > TREMBLE) stop()
    })
    for (const end of ['pointerup', 'pointercancel', 'pointerleave']) {
      element.addEventListener(end, stop)
    }
    // What was held does not count as tapped, too.
    element.addEventListener('click', (event) => held && event.stopImmediatePropagation(), {
      capture: true,
    })
    element.addEventListener('contextmenu', (event) => event.preventDefault())
  },
}
