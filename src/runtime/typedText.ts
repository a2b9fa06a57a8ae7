type TextField = HTMLInputElement | HTMLTextAreaElement

const isTextField = (target: unknown): target is TextField =>
  target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement

/** The field with a word that the keyboard still offers candidates for. */
let composing: EventTarget | null = null

/**
 * Brings what was typed to its end before a tap elsewhere counts; some phones leave the field only after it, and
 * buttons may leave it the focus. A word that is still composed counts as it stands, though `v-model` waits for
 * its end. Blanks alone are no answer and go: forms then say what they lack.
 */
export function settleTypedText(): void {
  addEventListener('compositionstart', ({ target }) => (composing = target), true)
  addEventListener('compositionend', ({ isTrusted }) => isTrusted && (composing = null), true)
  addEventListener('focusout', ({ target }) => emptyBlank(target))
  addEventListener(
    'click',
    ({ target }) => {
      const field = document.activeElement
      if (target === field) return
      countComposedWord()
      emptyBlank(field)
    },
    true,
  )
}

/** Tells `v-model` of the word that is composed right now, as it stands; the keyboard goes on with it. */
export function countComposedWord(): void {
  if (composing && composing === document.activeElement) {
    composing.dispatchEvent(new Event('compositionend'))
  }
}

/**
 * For a field that is emptied and keeps the focus: an iPhone's keyboard would go on with the word that was
 * composed there, and lose what is typed next.
 */
export function endComposition(): void {
  const field = document.activeElement
  if (field !== composing || !isTextField(field)) return
  field.blur()
  field.focus({ preventScroll: true })
}

function emptyBlank(field: unknown): void {
  if (!isTextField(field) || !field.value || field.value.trim()) return
  field.value = ''
  field.dispatchEvent(new Event('input', { bubbles: true }))
}
