import type { ObjectDirective } from 'vue'

/** `v-focus` puts the cursor into a field as soon as it is shown. */
export const focus: ObjectDirective<HTMLElement> = {
  mounted(field) {
    field.querySelector<HTMLElement>('input, textarea')?.focus({ preventScroll: true })
  },
}
