import { storage } from '@/runtime/storage'

/** How often progress is spoken. */
export const AudioRate = { fiveMinutes: 0, minute: 1, kilometre: 2 } as const

export interface RunSettings {
  audioRate: number
  audioTip: boolean
  autoPause: boolean
  screenKeepOn: boolean
}

const KEY = 'runSettings'

const defaults: RunSettings = {
  audioRate: AudioRate.fiveMinutes,
  audioTip: true,
  autoPause: false,
  screenKeepOn: true,
}

/** The runner's choices. They are kept as JSON text. */
export function runSettings(): RunSettings {
  const stored = storage.get<string>(KEY)
  return stored ? { ...defaults, ...(JSON.parse(stored) as RunSettings) } : { ...defaults }
}

export const saveRunSettings = (settings: RunSettings) => storage.set(KEY, JSON.stringify(settings))
