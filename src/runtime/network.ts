import { Network } from '@capacitor/network'
import { simulation } from './simulation.ts'

export type NetworkType = 'wifi' | 'cellular' | 'none' | 'unknown'

export async function networkType(): Promise<NetworkType> {
  return simulation.offline ? 'none' : (await Network.getStatus()).connectionType
}

/** Reports each change of the connection until the returned function is called. */
export function watchNetwork(listener: (type: NetworkType) => void): () => void {
  const watching = Network.addListener('networkStatusChange', (status) =>
    listener(status.connectionType),
  )
  return () => void watching.then((handle) => handle.remove())
}

/** Whether the phone was told to send and fetch no more than it must. */
export const sparesData = (): boolean =>
  Boolean((navigator as { connection?: { saveData?: boolean } }).connection?.saveData)
