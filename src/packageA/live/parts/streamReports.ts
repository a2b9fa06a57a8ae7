import { isUnanswered } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { pause } from '@/runtime/pause'
import type { LiveStreamRecord } from './room'

const AGAIN = 3000
const TRIES = 20

/**
 * Tells the back end how the member's camera stands. The reports arrive in their order, and one that got no
 * answer is sent again, also after the page has gone, unless a newer one waits: those who watch go by it.
 */
export function streamReports(): (stream: Partial<LiveStreamRecord>) => void {
  let latest: object | undefined
  let last = Promise.resolve()

  async function tell(stream: object): Promise<void> {
    for (let tries = 0; tries < TRIES; tries++) {
      try {
        return void (await request.send(config.changeStatus, { ...stream }))
      } catch (reason) {
        if (!isUnanswered(reason) || stream !== latest) return console.log('状态未更新', reason)
        await pause(AGAIN)
      }
    }
  }

  return (stream) => {
    latest = stream
    last = last.then(() => tell(stream))
  }
}
