import { Network } from '@capacitor/network'
import { simulation } from './simulation.ts'
import { isPhone } from './system.ts'

export type NetworkType = 'wifi' | 'cellular' | 'none' | 'unknown'

/** Browsers tell it by themselves: the first page waits for no further code. */
export async function networkType(): Promise<NetworkType> {
  if (simulation.offline) return 'none'
  if (isPhone) return (await Network.getStatus()).connectionType
  return navigator.onLine ? 'unknown' : 'none'
}

/** Reports each change of the connection until the returned function is called. */
export function watchNetwork(listener: (type: NetworkType) => void): () => void {
  if (!isPhone) return watchBrowser(listener)
  const watching = Network.addListener('networkStatusChange', (status) =>
    listener(status.connectionType),
  )
  return () => void watching.then((handle) => handle.remove())
}

function watchBrowser(listener: (type: NetworkType) => void): () => void {
  const control = new AbortController()
  const hear = ({ type }: Event) => listener(type === 'offline' ? 'none' : 'unknown')
  for (const event of ['online', 'offline']) {
    addEventListener(event, hear, { signal: control.signal })
  }
  return () => control.abort()
}

/** Whether the phone was told to send and fetch no more than it must. */
export const sparesData = (): boolean =>
  Boolean((navigator as { connection?: { saveData?: boolean } }).connection?.saveData)
