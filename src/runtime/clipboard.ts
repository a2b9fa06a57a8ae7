import { Clipboard } from '@capacitor/clipboard'
import { isPhone } from './system.ts'

/** The clipboard's text; empty when there is none or reading it is refused. */
export async function readClipboard(): Promise<string> {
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
  if (isPhone) return Clipboard.write({ string: text })
  return navigator.clipboard.writeText(text)
}
