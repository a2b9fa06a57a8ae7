import type { ComponentPublicInstance } from 'vue'
import { followControl } from '../kitControls.ts'

type Say = (control: HTMLElement) => void

/** What the control kit leaves unsaid to those who hear the screen, by the controls' names, which are their classes. */
const controls: Record<string, Say> = {
  'van-rate'(stars) {
    if (stars.matches('.van-rate--readonly')) return nameScore(stars)
    const chosen = stars.querySelectorAll('.van-rate__icon--full').length
    for (const [index, star] of [...stars.children].entries()) {
      star.ariaLabel = `${index + 1}星`
      star.ariaChecked = String(index + 1 === chosen)
    }
  },
  /** The kit builds the panes beside the chosen tab ahead of time, and hides them, but not their buttons. */
  'van-swipe-item'(pane) {
    pane.inert = pane.ariaHidden === 'true'
  },
  'van-picker-column'(column) {
    const chosen = column.querySelector('.van-picker-column__item--selected')
    const before = column.querySelector('[aria-pressed]')
    if (chosen === before) return
    if (before) before.ariaPressed = null
    if (chosen) chosen.ariaPressed = 'true'
  },
  'van-field'(field) {
    const control = field.querySelector('input, textarea')
    if (!field.ariaLabel || !control) return
    control.ariaLabel = field.ariaLabel
    field.ariaLabel = null
  },
  'van-image'(image) {
    const picture = image.querySelector('img:not([alt])')
    if (picture) picture.ariaLabel = '图片'
  },
  'van-stepper'(stepper) {
    const [less, count, more] = stepper.children
    less!.ariaLabel = '减少'
    count!.ariaLabel = '数量'
    more!.ariaLabel = '增加'
  },
  'van-slider'(slider) {
    slider.querySelector('[role="slider"]')!.ariaLabel = slider.ariaLabel
  },
  'van-search'(search) {
    const button = search.querySelector<HTMLElement>('.van-search__action > *')
    if (!button) return
    leaveRole(button.parentElement!)
    button.role = 'button'
  },
  'van-cell'(cell) {
    if (!cell.matches('.van-cell--clickable:has(input, textarea, button)')) return
    leaveRole(cell)
    if (cell.querySelector('input, textarea')) return
    const [title, value] = cell.querySelectorAll('.van-cell__title, .van-cell__value')
    const button = value?.firstElementChild
    if (!button) return
    button.role = 'button'
    button.ariaLabel = `${title!.textContent.trim()} ${value.textContent.trim()}`
  },
}

/** Names the controls that are there already, and from now on each that is built or changes. */
export function nameControls(): void {
  for (const [name, say] of Object.entries(controls)) {
    document.querySelectorAll<HTMLElement>(`.${name}`).forEach(say)
    const hear = ({ $el }: ComponentPublicInstance) => say($el as HTMLElement)
    followControl(name, { mounted: hear, updated: hear })
  }
}

function nameScore(stars: HTMLElement): void {
  const full = stars.querySelectorAll('.van-rate__icon--full:not(.van-rate__icon--half)').length
  const part = stars.querySelector<HTMLElement>('.van-rate__icon--half.van-rate__icon--full')
  leaveRole(stars)
  for (const name of ['aria-disabled', 'aria-readonly']) stars.removeAttribute(name)
  stars.role = 'img'
  stars.ariaLabel = `${full + parseFloat(part?.style.width || '0')}星`
  for (const star of stars.children) {
    star.removeAttribute('tabindex')
    star.ariaHidden = 'true'
  }
}

/** Nothing within a button can be reached: one that holds others is none. The focus may still come back to it. */
function leaveRole(element: HTMLElement): void {
  element.removeAttribute('role')
  element.tabIndex = -1
}
