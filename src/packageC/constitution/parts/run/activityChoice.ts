import { reactive } from 'vue'
import type { RunPurpose, RunSession } from '@/domains/runs/progress'
import { RunKind } from '@/domains/runs/runKinds'
import { savedRun } from '@/domains/runs/savedRun'
import type { PageQuery } from '@/runtime/address'
import type { MapLine } from '@/runtime/map/types'
import { askedPurpose, lastPurpose, purposeOfKind, rememberPurpose } from './activities'
import { newSession, noPurpose, type Recorder } from './recorder'

interface ChoicePage {
  recorder: Pick<Recorder, 'session'>
  /** Shows a changed course. */
  draw(): void
}

/** What the next run is for, and its course. */
export function activityChoice({ recorder, draw }: ChoicePage) {
  const choice = reactive({
    purpose: { ...noPurpose } as RunPurpose,
    /** The page was opened for one activity. */
    activityFixed: false,
    /** What counts already of a race's course. */
    userPassLine: [] as MapLine[],

    /** The run under way is a school's, or the next one. */
    get isSchool(): boolean {
      const { run } = recorder.session
      return (run.startTime ? run : choice.purpose).activityType === RunKind.school
    },

    /** A run that is neither uploaded nor given up comes before the one that is asked for. */
    open(query: PageQuery): void {
      const asked = savedRun() ? undefined : askedPurpose(query)
      choice.activityFixed = Boolean(asked)
      choice.purpose = asked ?? lastPurpose()
      if (asked) rememberPurpose(asked)
    },
    /** A run of this kind is chosen, and none is under way or waits for its upload. */
    isNext(kind: RunKind): boolean {
      return choice.purpose.activityType === kind && !recorder.session.run.startTime
    },
    choose(kind: RunKind): void {
      choice.purpose = purposeOfKind(kind)
      choice.setCourse()
    },
    setCourse(course: Partial<RunSession> = {}): void {
      choice.userPassLine = []
      recorder.session = newSession(choice.purpose, course)
      draw()
    },
  })

  return choice
}

export type ActivityChoice = ReturnType<typeof activityChoice>
