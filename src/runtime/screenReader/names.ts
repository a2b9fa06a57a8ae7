import { currentPage } from '../pages.ts'
import { pageName } from './pageNames.ts'

export function namePage(): HTMLElement | undefined {
  const page = currentPage()
  const element = pageElement()
  if (!page || !element) return undefined
  element.ariaLabel = pageName(page)
  return element
}

/** Only looks through the pages themselves: what 200 of them consist of would take its time. */
function pageElement(): HTMLElement | undefined {
  const layers = document.querySelector('[data-page]')?.parentElement?.children ?? []
  return ([...layers] as HTMLElement[]).find(({ dataset, inert }) => dataset.page && !inert)
}

/** A view over the page is called by its heading; without one it is a camera's. */
export function nameView(): HTMLElement | undefined {
  const element = [...document.querySelectorAll<HTMLElement>('.overlay')].at(-1)
  if (!element) return undefined
  element.role = 'region'
  element.ariaLabel = element.querySelector('h1, h2')?.textContent ?? '相机'
  return element
}

const TITLES = 'h1, h2, h3, .van-picker__title, .van-action-sheet__description'
const QUESTION = '.van-dialog__header, .van-dialog__message'

/** Sheets without a label of their own; their words may change until they open again. */
const unlabelled = new WeakSet<HTMLElement>()

/** Names a sheet or dialog of the control kit by its own words, and what closes it. */
export function nameSheet(sheet?: HTMLElement): HTMLElement | undefined {
  if (!sheet) return undefined
  if (!sheet.ariaLabel) unlabelled.add(sheet)
  if (unlabelled.has(sheet)) {
    const question = wordsOf(sheet, QUESTION).join('，')
    sheet.ariaLabel = question || wordsOf(sheet, TITLES)[0] || '选项'
  }
  const cross = sheet.querySelector('.van-popup__close-icon')
  if (cross) cross.ariaLabel = '关闭'
  const veil = sheet.previousElementSibling
  if (veil?.matches('.van-overlay')) nameVeil(veil, closesItself(sheet))
  return sheet
}

const wordsOf = (sheet: HTMLElement, selector: string) =>
  [...sheet.querySelectorAll(selector)].map((one) => one.textContent.trim()).filter(Boolean)

const closesItself = (sheet: HTMLElement) =>
  [...sheet.querySelectorAll('button, [role="button"]')].some((button) =>
    ['关闭', '取消'].includes(button.ariaLabel ?? button.textContent.trim()),
  )

/** Where a sheet has no such button, a tap beside it is the only way out. */
function nameVeil(veil: Element, isNeedless: boolean): void {
  veil.role = isNeedless ? null : 'button'
  veil.ariaHidden = String(isNeedless)
  veil.ariaLabel = isNeedless ? null : '关闭'
}
