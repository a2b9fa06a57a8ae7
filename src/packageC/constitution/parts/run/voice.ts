import { SimpleApi } from '@/common/SimpleApi'
import type { RunProgress } from '@/domains/runs/progress'
import { AudioRate, runSettings } from '@/domains/runs/runSettings'
import { playSound } from '@/runtime/audio/player'
import { toFixed } from '@/values/numbers'
import { seconds2Pacestring } from '@/values/runTimes'

/** Minutes of running between two reports. */
const intervals: Record<number, number> = { [AudioRate.minute]: 1, [AudioRate.fiveMinutes]: 5 }

const minutes = (seconds: number) => Math.trunc(seconds / 60)

/** Speaks to the runner, as the settings want it. */
export class RunVoice {
  /** The run's time at the last report. */
  #lastAudioTime = 0
  #latest = ''

  /** A text that cannot be had is passed over, also when a later one has come first. */
  say(text: string): void {
    if (!runSettings().audioTip) return
    this.#latest = text
    SimpleApi.text2audio(text)
      .then(async ({ savedFilePath }) => {
        if (text === this.#latest) await playSound(savedFilePath)
      })
      .catch(() => {})
  }

  /** Reports after so many minutes, where the runner wants that. */
  report(run: RunProgress): void {
    const interval = intervals[runSettings().audioRate]
    if (!interval || minutes(run.time) < minutes(this.#lastAudioTime) + interval) return
    this.#lastAudioTime = run.time
    this.#sayProgress(toFixed(run.miles), run)
  }

  reportKilometre(kilometres: number, run: RunProgress): void {
    if (runSettings().audioRate === AudioRate.kilometre) this.#sayProgress(String(kilometres), run)
  }

  #sayProgress(distance: string, { time }: RunProgress): void {
    this.say(`您已运动${distance}公里，用时${seconds2Pacestring(time)}`)
  }
}
