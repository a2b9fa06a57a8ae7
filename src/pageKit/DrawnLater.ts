import { defineComponent } from 'vue'
import { frameDrawn } from '@/runtime/frameDrawn'

/**
 * Draws its slot once the rest of the page is on the screen: for what begins below it.
 *
 *     <DrawnLater><DetailSection title="商品详情">…</DetailSection></DrawnLater>
 */
export const DrawnLater = defineComponent({
  name: 'DrawnLater',
  data: () => ({ isDue: false }),
  async mounted() {
    await frameDrawn()
    // By the second picture the first one has reached the screen.
    await frameDrawn()
    this.isDue = true
  },
  render() {
    return this.isDue ? this.$slots.default?.() : undefined
  },
})
