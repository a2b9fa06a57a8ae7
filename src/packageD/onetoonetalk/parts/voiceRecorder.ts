import { markRaw, reactive, type Raw } from 'vue'
import type { TalkEvent } from '@/pageKit/ChatInputBar.vue'
import { recordSound } from '@/runtime/audio/recorder'
import { showToast } from '@/runtime/prompts'
import type { Recording } from '@/runtime/recordStream'
import { toPixels } from '@/runtime/units'

/** A finger that has slid up so far takes back what was said, in units of the screen's width. */
const CANCEL_WAY = 100
/** In seconds; less is a slip of the finger. */
const SHORTEST = 2

export interface VoiceRecorder {
  recording: boolean
  /** How long it has been going on. */
  seconds: number
  /** Lifting the finger now drops the recording. */
  willStop: boolean
  talk(event: TalkEvent, touch: TouchEvent): void
  /** Stops and drops what was said. */
  cancel(): void
}

/** Records while a finger rests on the area to speak into, and hands over what was said. */
export function voiceRecorder(recorded: (path: string, seconds: number) => void): VoiceRecorder {
  let touched = false
  let startY = 0
  let current: Raw<Recording> | undefined

  const recorder = reactive({
    recording: false,
    seconds: 0,
    willStop: false,
    talk(event: TalkEvent, { touches }: TouchEvent) {
      if (event === 'end') lift()
      else if (event === 'move') {
        recorder.willStop =
          recorder.recording && startY - touches[0].clientY >= toPixels(CANCEL_WAY)
      } else if (touches.length === 1 && !touched && !current) {
        startY = touches[0].clientY
        void record()
      }
    },
    cancel() {
      recorder.willStop = true
      lift()
    },
  })

  function lift(): void {
    touched = false
    current?.stop()
  }

  async function record(): Promise<void> {
    touched = true
    recorder.willStop = false
    try {
      current = markRaw(await recordSound())
    } catch {
      touched = false
      return void showToast('无法使用麦克风，请检查权限')
    }
    Object.assign(recorder, { recording: true, seconds: 0 })
    const ticking = setInterval(() => (recorder.seconds += 1), 1000)
    // The finger was lifted before the microphone was ready.
    if (!touched) current.stop()
    const { path, duration } = await current.ended
    clearInterval(ticking)
    current = undefined
    recorder.recording = false
    const seconds = Math.floor(duration)
    if (!recorder.willStop && seconds >= SHORTEST) recorded(path, seconds)
  }

  return recorder
}
