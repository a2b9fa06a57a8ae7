import { Network } from '@capacitor/network'

export type NetworkType = 'wifi' | 'cellular' | 'none' | 'unknown'

export async function networkType(): Promise<NetworkType> {
  return (await Network.getStatus()).connectionType
}

/** Reports each change of the connection until the returned function is called. */
export function watchNetwork(listener: (type: NetworkType) => void): () => void {
  const watching = Network.addListener('networkStatusChange', (status) =>
    listener(status.connectionType),
  )
  return () => void watching.then((handle) => handle.remove())
}
