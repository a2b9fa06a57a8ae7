import { reactive } from 'vue'
import { storedUserInfo } from '@/common/userInfo'
import { genPassedPolyline, sizePartner, sponsorPoints } from '@/domains/runs/course'
import { type RunPurpose, type RunSession, RunState } from '@/domains/runs/progress'
import { RunKind } from '@/domains/runs/runKinds'
import { savedRun } from '@/domains/runs/savedRun'
import type { PageQuery } from '@/runtime/address'
import type { MapLine } from '@/runtime/map/types'
import { showToast } from '@/runtime/prompts'
import {
  askedPurpose,
  lastPurpose,
  type MarathonOrderEntry,
  purposeOfKind,
  readCourse,
  readMarathons,
  readPassed,
  rememberPurpose,
} from './activities'
import { schoolRun } from '../schoolRun/schoolRun'
import type { Question } from './questions'
import { newSession, noPurpose, type Recorder } from './recorder'

const ASK_AGAIN = 5000

interface ChoicePage {
  recorder: Pick<Recorder, 'session' | 'currentAddress'>
  /** Shows a changed course. */
  draw(): void
  ask(question: Question): void
}

/** What the next run is for. */
export function activityChoice({ recorder, draw, ask }: ChoicePage) {
  let askingAgain = 0

  const school = schoolRun({
    recorder,
    ask,
    purpose: () => choice.purpose,
    isNext: () => choice.isSchool && !recorder.session.run.startTime,
    setCourse: (course) => setCourse(course),
    withdraw() {
      if (choice.purpose.activityType !== RunKind.school || recorder.session.run.startTime) return
      choice.purpose = purposeOfKind(RunKind.free)
      setCourse()
    },
  })

  const choice = reactive({
    school,
    purpose: { ...noPurpose } as RunPurpose,
    /** The page was opened for one activity. */
    activityFixed: false,
    /** Unknown until the back end has answered. */
    marathons: undefined as MarathonOrderEntry[] | undefined,
    choosingMarathon: false,
    /** What counts already of a race's course. */
    userPassLine: [] as MapLine[],

    get kinds(): RunKind[] {
      return [
        RunKind.free,
        RunKind.walk,
        ...(choice.marathons?.length ? [RunKind.marathon] : []),
        ...(school.offered ? [RunKind.school] : []),
      ]
    },
    /** The run under way is a school's, or the next one. */
    get isSchool(): boolean {
      const { run } = recorder.session
      return (run.startTime ? run : choice.purpose).activityType === RunKind.school
    },
    get isMarathon(): boolean {
      return choice.purpose.activityType === RunKind.marathon
    },

    /** A run that is neither uploaded nor given up comes before the one that is asked for. */
    open(query: PageQuery): void {
      const asked = savedRun() ? undefined : askedPurpose(query)
      choice.activityFixed = Boolean(asked)
      choice.purpose = asked ?? lastPurpose()
      if (asked) rememberPurpose(asked)
    },
    close(): void {
      clearTimeout(askingAgain)
      school.clear()
    },
    load(): void {
      void choice.loadMarathons()
      void school.load()
    },

    /**
     * The kind stays as it was asked for while the races are unknown: only an answer without any turns
     * it into a free run.
     */
    async loadMarathons(): Promise<void> {
      clearTimeout(askingAgain)
      if (!storedUserInfo().id) return
      try {
        choice.marathons = (await readMarathons()) ?? []
      } catch {
        askingAgain = window.setTimeout(() => void choice.loadMarathons(), ASK_AGAIN)
        return
      }
      if (!choice.isMarathon || isActive()) return
      const [first] = choice.marathons
      if (choice.purpose.activityId && first) return loadCourse()
      if (first) return choice.selectActivity(first)
      void showToast('暂未参加活动，已为你切换到自由跑步')
      choice.purpose = purposeOfKind(RunKind.free)
    },
    changeActivityType(kind: RunKind): void {
      if (kind === choice.purpose.activityType) return
      choice.purpose = purposeOfKind(kind)
      rememberPurpose(choice.purpose)
      school.clear()
      setCourse()
      if (kind === RunKind.school) {
        void showToast('正在进行校园跑步\n已为你打开自动暂停跑步功能')
        school.showPoints = true
        void school.load()
      }
      if (kind !== RunKind.marathon) return
      choice.selectActivity(choice.marathons![0]!)
      choice.choosingMarathon = true
    },
    selectActivity({ marathon_id }: MarathonOrderEntry): void {
      choice.purpose.activityId = marathon_id
      rememberPurpose(choice.purpose)
      void loadCourse()
    },
    /** A restored run brings its course along, but not what counts of it meanwhile. */
    async loadPassed({ run, routerlinePoints }: RunSession): Promise<void> {
      const passed = await readPassed(run.activityId)
      choice.userPassLine = genPassedPolyline(passed, routerlinePoints)
    },
  })

  const isActive = () => recorder.session.run.state !== RunState.idle

  function setCourse(course: Partial<RunSession> = {}): void {
    choice.userPassLine = []
    recorder.session = newSession(choice.purpose, course)
    draw()
  }

  /** A race without its course can still be run. */
  async function loadCourse(): Promise<void> {
    const { activityId } = choice.purpose
    setCourse()
    try {
      const [course, passed] = await Promise.all([readCourse(activityId), readPassed(activityId)])
      if (choice.purpose.activityId !== activityId || isActive()) return
      const markerPoints = sponsorPoints(course)
      const routerlinePoints = course.map((point) => ({ ...point, pass: false }))
      setCourse({ markerPoints, routerlinePoints })
      choice.userPassLine = genPassedPolyline(passed, routerlinePoints)
      await Promise.allSettled(markerPoints.map(sizePartner))
      draw()
    } catch (reason) {
      console.log('赛事路线未加载', reason)
    }
  }

  return choice
}

export type ActivityChoice = ReturnType<typeof activityChoice>
