import { defineComponent } from 'vue'

/** What our sheets and popups have in common; each binds `popup()` to its `van-popup`. */
export const sheetBase = defineComponent({
  props: {
    show: Boolean,
    title: { type: String, default: '' },
    /** The main button's label. */
    button: { type: String, default: '' },
    busy: Boolean,
  },
  emits: { 'update:show': (_show: boolean) => true, press: () => true },
  methods: {
    popup() {
      return {
        show: this.show,
        round: true,
        teleport: this.sheetLayer(),
        'aria-label': this.title || undefined,
        'onUpdate:show': (shown: boolean) => this.$emit('update:show', shown),
      }
    },
  },
})
