import { defineComponent } from 'vue'

/** Draws its slot by itself, so that a fault in it can be told from others. */
export const DrawnContent = defineComponent({
  name: 'DrawnContent',
  render() {
    return this.$slots.default?.()
  },
})
