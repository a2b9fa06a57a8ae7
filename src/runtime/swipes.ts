import type { SwipeInstance } from 'vant'
import { followControl } from './kitControls.ts'

/**
 * The control kit measures its panes and pictures to swipe through when they are built. In a tab that is built
 * below another page they have no width yet, and are measured again as soon as they are seen.
 */
export function measureSwipes(): void {
  followControl('van-swipe', {
    mounted(control: SwipeInstance) {
      const swipe = control.$el as HTMLElement
      const observer = new ResizeObserver(() => {
        if (!swipe.offsetWidth) return
        observer.disconnect()
        if (!control.state.rect?.width) control.resize()
      })
      observer.observe(swipe)
    },
  })
}
