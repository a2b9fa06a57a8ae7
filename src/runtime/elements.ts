import { nextTick, type ComponentPublicInstance } from 'vue'

export interface ElementBox {
  top: number
  bottom: number
  left: number
  right: number
  width: number
  height: number
}

/**
 * The box of the first element in a page or component that matches a selector, in px of the page's
 * content area. Undefined when there is none or it is hidden and so has no place.
 */
export async function elementBox(
  scope: Pick<ComponentPublicInstance, '$el'>,
  selector: string,
): Promise<ElementBox | undefined> {
  await nextTick()
  const element = find(scope.$el, selector)
  if (!element?.getClientRects().length) return undefined
  const { top, bottom, left, right, width, height } = element.getBoundingClientRect()
  const area = element.closest('.page-frame__body')?.getBoundingClientRect()
  const { top: y, left: x } = area ?? { top: 0, left: 0 }
  return { top: top - y, bottom: bottom - y, left: left - x, right: right - x, width, height }
}

/** The root of a component with several elements is a text in front of them. */
function find(root: Node, selector: string): Element | null {
  if (!(root instanceof Element)) return root.parentElement?.querySelector(selector) ?? null
  return root.matches(selector) ? root : root.querySelector(selector)
}
