import type * as Axe from 'axe-core'

declare const axe: typeof Axe

/** What every page is asked, in whichever browser: each question runs within the page, by itself. */

/** Whether the page on top has what it is made of, or has failed to get it. */
export function codeHasCome(): boolean {
  const { component, failed } = window.lanling!.currentPage()!
  return Boolean(component || failed)
}

/** What a member must not see while the back end answers. */
export function faultsInContent(): string[] {
  const top = [...document.querySelectorAll<HTMLElement>('[data-page]')].at(-1)
  if (!top) return []
  const seen: string[] = []
  const failure = top.innerText.match(/.*(加载失败|网络错误|页面出错了|请检查网络).*/)
  if (failure) seen.push(`It says: ${failure[0]}`)
  for (const image of top.querySelectorAll('img')) {
    const isBroken = image.complete && !image.naturalWidth && image.getAttribute('src')
    if (isBroken) seen.push(`A broken picture: ${image.src}`)
  }
  if (top.scrollWidth > top.clientWidth) {
    const wide = [...top.querySelectorAll('*')].find(
      (element) => element.getBoundingClientRect().right > innerWidth + 1,
    )
    seen.push(`It scrolls sideways: ${wide?.outerHTML.slice(0, 160)}`)
  }
  return seen
}

/** Whether the top page and its sheets show neither text nor picture. */
export function isBlank(): boolean {
  const page = [...document.querySelectorAll<HTMLElement>('[data-page]')].slice(-1)
  const shown = [...page, ...document.querySelectorAll<HTMLElement>('.page-sheets')]
  return shown.every(
    (one) => !one.innerText.trim() && !one.querySelector('img, svg, canvas, video, iframe'),
  )
}

/** Whether somebody who draws a finger up a long page sees the rest of it. */
export function faultsInScrolling(): string[] {
  const scroller = [...document.querySelectorAll('[data-page] .page-frame__scroller')].at(-1)!
  const { clientHeight, scrollHeight, scrollTop } = scroller
  if (clientHeight > innerHeight) return [`Its scroller is ${clientHeight} px high`]
  if (scrollHeight <= clientHeight) return []
  scroller.scrollTop = scrollTop ? 0 : 1
  const moves = scroller.scrollTop !== scrollTop
  scroller.scrollTop = scrollTop
  return moves ? [] : ['It cannot be scrolled']
}

/** What those who hear the screen cannot tell or reach on the top page. Asks `axe`, which must be loaded. */
export async function unheard(): Promise<string[]> {
  const top = [...document.querySelectorAll<HTMLElement>('[data-page]')].at(-1)
  const { violations, incomplete } = await axe.run(
    { include: [top!, ...document.querySelectorAll<HTMLElement>('.page-sheets')] },
    {
      resultTypes: ['violations', 'incomplete'],
      runOnly: [
        'aria-command-name',
        'aria-dialog-name',
        'aria-hidden-focus',
        'aria-input-field-name',
        'aria-toggle-field-name',
        'button-name',
        'frame-title',
        'image-alt',
        'label',
        'link-name',
        'nested-interactive',
        'role-img-alt',
        'select-name',
        'svg-img-alt',
      ],
    },
  )
  // Each page fills the screen and so looks like a sheet to `axe`, which then leaves this question open.
  const isCovered = top!.ariaHidden === 'true'
  const reachable = incomplete.filter(({ id }) => id === 'aria-hidden-focus' && !isCovered)
  return [...violations, ...reachable].flatMap(({ help, nodes }) =>
    nodes.map(({ html }) => `${help}: ${html.slice(0, 160)}`),
  )
}
