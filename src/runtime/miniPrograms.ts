import { bus } from './bus.ts'

export interface MiniProgramEvent {
  /** The sender. */
  fromAppid: string
  data: Record<string, unknown>
}

/**
 * The host of embedded mini-programs. No host exists for this platform, so that none is installed
 * and none opens; events arrive in development only.
 */
export const miniPrograms = {
  hear: (listener: (event: MiniProgramEvent) => void) =>
    bus.on('simulated_mini_program_event', listener),

  /** Sends an event to a running mini-program. */
  send(appid: string, event: string, values: unknown): void {
    bus.emit('mini_program_answer', { appid, event, values })
  },

  async hide(_appid: string): Promise<void> {},

  async installedVersion(_appid: string): Promise<string | undefined> {
    return undefined
  },

  async install(_appid: string, _filePath: string): Promise<void> {
    throw new Error('此设备不支持打开小程序')
  },

  async open(_appid: string, _path?: string): Promise<void> {
    throw new Error('此设备不支持打开小程序')
  },
}
