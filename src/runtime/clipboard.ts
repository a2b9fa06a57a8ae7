import { App } from '@capacitor/app'
import { Clipboard } from '@capacitor/clipboard'
import { isPhone, platform } from './system.ts'

/** Whether something may have been copied since the last reading. */
let mayHoldNews = true
if (platform === 'ios') void App.addListener('pause', () => (mayHoldNews = true))

/**
 * Reads the clipboard where the member has not asked for it. iOS asks them each time that an app reads what
 * another one has copied: so there it is read once after the app was away, or has copied something itself.
 */
export const glanceAtClipboard = async (): Promise<string> =>
  platform === 'ios' && !mayHoldNews ? '' : readClipboard()

/** The clipboard's text; empty when there is none or reading it is refused. */
export async function readClipboard(): Promise<string> {
  mayHoldNews = false
  try {
    if (isPhone) return (await Clipboard.read()).value
    const permission = await navigator.permissions.query({
      name: 'clipboard-read' as PermissionName,
    })
    // A browser that would have to ask must not ask on every page.
    return permission.state === 'granted' ? await navigator.clipboard.readText() : ''
  } catch {
    return ''
  }
}

export async function writeClipboard(text: string): Promise<void> {
  mayHoldNews = true
  if (isPhone) return Clipboard.write({ string: text })
  return navigator.clipboard.writeText(text)
}
