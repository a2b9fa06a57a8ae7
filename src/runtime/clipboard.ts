import { App } from '@capacitor/app'
import { Clipboard } from '@capacitor/clipboard'
import { isPhone, platform } from './system.ts'

/**
 * iOS asks the member each time that an app reads what another one has copied. So it is read once after the
 * app was away; what the app has copied itself, it may read without a question.
 */
let mayHoldNews = true
if (platform === 'ios') void App.addListener('pause', () => (mayHoldNews = true))

/** The clipboard's text; empty when there is none or reading it is refused. */
export async function readClipboard(): Promise<string> {
  if (platform === 'ios' && !mayHoldNews) return ''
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
