import { isPhone } from './system.ts'

/**
 * On a desktop the app runs in a phone-shaped inline frame: fixed elements, viewport units and the
 * screen size then behave as on a phone.
 */
const PHONE = { width: 390, height: 844 }

export const inFrame = window.parent !== window && window.name === 'phone'

export const usesMouse = () => matchMedia('(hover: hover) and (pointer: fine)').matches

/** The phone's shell answers the outermost window alone: the app would wait for ever in a frame. */
export const needsFrame = () =>
  !inFrame && !isPhone && usesMouse() && matchMedia('(min-width: 700px)').matches

export function showFrame(): HTMLIFrameElement {
  const frame = document.createElement('iframe')
  frame.name = 'phone'
  frame.title = document.title
  frame.allow = 'geolocation; camera; microphone; clipboard-read; clipboard-write; fullscreen'
  frame.src = location.href
  frame.style.cssText = `box-sizing:content-box;border:10px solid #1c1c1e;border-radius:44px;background:#fff;flex:none;
    box-shadow:0 24px 60px rgb(20 40 60 / 30%);max-height:calc(100vh - 44px)`
  document.body.style.cssText = `margin:0;min-height:100vh;display:flex;gap:24px;align-items:center;
    justify-content:center;background:#dfe7ec`
  document.body.replaceChildren(frame)
  turn(frame, 'portrait')
  return frame
}

/** Turns the frame that the app runs in; false when it runs in none. */
export function turnFrame(to: 'portrait' | 'landscape'): boolean {
  if (inFrame) turn(window.frameElement as HTMLIFrameElement, to)
  return inFrame
}

function turn(frame: HTMLIFrameElement, to: 'portrait' | 'landscape'): void {
  const upright = to === 'portrait'
  frame.style.width = `${upright ? PHONE.width : PHONE.height}px`
  frame.style.height = `${upright ? PHONE.height : PHONE.width}px`
}
