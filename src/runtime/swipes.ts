import type { SwipeInstance } from 'vant'
import type { App } from 'vue'

/**
 * The control kit measures its panes and pictures to swipe through when they are built. In a tab that is built
 * below another page they have no width yet, and are measured again as soon as they are seen.
 */
export function measureSwipes(app: App): void {
  app.mixin({
    mounted(this: SwipeInstance) {
      if (this.$options.name !== 'van-swipe') return
      const swipe = this.$el as HTMLElement
      const observer = new ResizeObserver(() => {
        if (!swipe.offsetWidth) return
        observer.disconnect()
        if (!this.state.rect?.width) this.resize()
      })
      observer.observe(swipe)
    },
  })
}
