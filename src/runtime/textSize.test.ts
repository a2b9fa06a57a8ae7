// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest'
import { takeTextSize } from './textSize.ts'

// The test's own document knows no such style.
Object.defineProperty(document.body, 'style', { value: {} })
afterEach(() => vi.restoreAllMocks())

test.each([
  ['usual', '17px', '100%'],
  ['larger', '25.5px', '150%'],
  ['largest', '53px', '200%'],
])('Texts of an iPhone with the %s size', (_size, fontSize, adjusted) => {
  vi.spyOn(window, 'getComputedStyle').mockReturnValue({ fontSize } as CSSStyleDeclaration)
  takeTextSize()
  expect(document.body.style.webkitTextSizeAdjust).toBe(adjusted)
  expect(document.body.children).toHaveLength(0)
})
