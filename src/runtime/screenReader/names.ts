import { currentPage } from '../pages.ts'
import { pageName } from './pageNames.ts'

export function namePage(): HTMLElement | undefined {
  const page = currentPage()
  const element = document.querySelector<HTMLElement>('[data-page]:not([inert])')
  if (!page || !element) return undefined
  element.tabIndex = -1
  element.ariaLabel = pageName(page)
  return element
}

/** A view over the page is called by its heading; without one it is a camera's. */
export function nameView(): HTMLElement | undefined {
  const element = [...document.querySelectorAll<HTMLElement>('.overlay')].at(-1)
  if (!element) return undefined
  element.tabIndex = -1
  element.role = 'region'
  element.ariaLabel = element.querySelector('h1, h2')?.textContent ?? '相机'
  return element
}

const TITLES =
  ':scope > header h2, :scope > h2, .van-picker__title, .van-dialog__header, .van-dialog__message, .van-action-sheet__description'

/** Names a sheet or dialog of the control kit by its own words, and what closes it. */
export function nameSheet(sheet?: HTMLElement): HTMLElement | undefined {
  if (!sheet) return undefined
  const words = [...sheet.querySelectorAll(TITLES)].map(({ textContent }) => textContent.trim())
  sheet.ariaLabel = words.slice(0, 2).join('，') || sheet.ariaLabel || '选项'
  const cross = sheet.querySelector('.van-popup__close-icon')
  if (cross) cross.ariaLabel = '关闭'
  const veil = sheet.previousElementSibling
  if (veil?.matches('.van-overlay')) nameVeil(veil, closesItself(sheet))
  return sheet
}

const closesItself = (sheet: HTMLElement) =>
  [...sheet.querySelectorAll('button, [role="button"]')].some((button) =>
    ['关闭', '取消'].includes(button.ariaLabel ?? button.textContent.trim()),
  )

/** Where a sheet has no such button, a tap beside it is the only way out. */
function nameVeil(veil: Element, isNeedless: boolean): void {
  veil.ariaHidden = String(isNeedless)
  veil.ariaLabel = isNeedless ? null : '关闭'
}
