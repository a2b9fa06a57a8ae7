type TextField = HTMLInputElement | HTMLTextAreaElement

const isTextField = (target: unknown): target is TextField =>
  target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement

/**
 * Blanks alone are no answer. A field that holds nothing else is emptied when it is left, and before a tap
 * elsewhere counts: forms then say what they lack.
 */
export function emptyBlankFields(): void {
  addEventListener('focusout', ({ target }) => emptyBlank(target))
  addEventListener(
    'click',
    ({ target }) => {
      // Some phones leave the field only after the tap.
      if (target !== document.activeElement) emptyBlank(document.activeElement)
    },
    true,
  )
}

function emptyBlank(field: unknown): void {
  if (!isTextField(field) || !field.value || field.value.trim()) return
  field.value = ''
  field.dispatchEvent(new Event('input', { bubbles: true }))
}
