import type { Directive } from 'vue'

/** `<textarea v-growing>` is as high as its text, within the bounds of its style. Pages need no import for it. */
export const vGrowing: Directive<HTMLTextAreaElement> = CSS.supports('field-sizing', 'content')
  ? { mounted: (field) => field.style.setProperty('field-sizing', 'content') }
  : { mounted: fit, updated: fit }

/** For web views that can't do it by themselves. */
function fit(field: HTMLTextAreaElement): void {
  const { style, offsetHeight } = field.parentElement!
  // Else the page would jump up while the field is measured.
  style.minHeight = `${offsetHeight}px`
  field.style.height = 'auto'
  field.style.height = `${field.scrollHeight}px`
  style.minHeight = ''
}
