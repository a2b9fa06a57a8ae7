import { registerPlugin } from '@capacitor/core'

export interface BatterySample {
  level: number
  status: number
  voltage: number
  temperature: number
}

interface AntiSpamPlugin {
  getBattery(): Promise<BatterySample>
  getWiFiList(): Promise<{ list: { bssid: string }[] }>
}

const plugin = registerPlugin<AntiSpamPlugin>('AntiSpam')

/** What an Android phone knows of its surroundings. What it does not tell counts as nothing. */
export const AntiSpam = {
  getBattery: () =>
    plugin.getBattery().catch(() => ({ level: 0, status: -1, voltage: 0, temperature: 0 })),
  getWiFiList: () =>
    plugin.getWiFiList().then(
      ({ list }) => list,
      () => [],
    ),
}
