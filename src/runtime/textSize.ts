/** Text of the size that iPhones are sold with, in px. */
const USUAL = 17
const LARGEST = 2

/**
 * For iPhones: the text size chosen in the phone's settings counts, as Android sees to by itself. A text in the
 * system's own style tells it. The root keeps its size, as the screen's width is measured by that.
 */
export function takeTextSize(): void {
  const text = document.createElement('p')
  text.style.font = '-apple-system-body'
  document.body.append(text)
  const scale = parseFloat(getComputedStyle(text).fontSize) / USUAL
  text.remove()
  document.body.style.webkitTextSizeAdjust = `${Math.min(scale, LARGEST) * 100}%`
}
