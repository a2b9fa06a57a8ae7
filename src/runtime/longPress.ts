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
    // An iPhone would select the text meanwhile, or offer a menu of its own.
    Object.assign(element.style, { webkitUserSelect: 'none', webkitTouchCallout: 'none' })
    let timer: ReturnType<typeof setTimeout>
    let start = { x: 0, y: 0 }
    const stop = () => clearTimeout(timer)
    element.addEventListener('pointerdown', ({ clientX: x, clientY: y }) => {
      start = { x, y }
      timer = setTimeout(() => {
        swallowTap()
        binding.value()
      }, DURATION)
    })
    element.addEventListener('pointermove', ({ clientX: x, clientY: y }) => {
      if (Math.hypot(x - start.x, y - start.y) > TREMBLE) stop()
    })
    for (const end of ['pointerup', 'pointercancel', 'pointerleave']) {
      element.addEventListener(end, stop)
    }
    element.addEventListener('contextmenu', (event) => event.preventDefault())
  },
}

/** The finger that is lifted now taps nothing, neither here nor on what has come up below it. */
function swallowTap(): void {
  const swallow = (event: Event) => event.stopImmediatePropagation()
  const stop = () => window.removeEventListener('click', swallow, { capture: true })
  window.addEventListener('click', swallow, { capture: true })
  window.addEventListener('pointerdown', stop, { capture: true, once: true })
}
