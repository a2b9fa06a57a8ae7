import { markRaw, reactive } from 'vue'
import { storedUserInfo } from '@/common/userInfo'
import { genPassedPolyline, sizePartner, sponsorPoints } from '@/domains/runs/course'
import type { RunPurpose, RunSession } from '@/domains/runs/progress'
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
  recorder: Pick<Recorder, 'session' | 'currentAddress' | 'isActive'>
  /** Shows a changed course. */
  draw(): void
  ask(question: Question): void
}

/** What the next run is for. */
export function activityChoice({ recorder, draw, ask }: ChoicePage) {
  let askingAgain = 0
  /** A run that began earlier was restored: it keeps the course that it was saved with. */
  let loadedAt = 0
  let courseMissing = false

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

    /**
     * What a run has to wait for; empty when it can start. A race that is only remembered may be over: whether
     * it can be run for is known with the list.
     */
    get awaited(): string {
      if (choice.isMarathon && !choice.activityFixed && !choice.marathons) return '赛事'
      return choice.isSchool && !school.ready ? '打卡点' : ''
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
      choice.marathons = undefined
      school.clear()
    },
    load(): void {
      loadedAt = Date.now()
      const isKnown = choice.activityFixed && choice.isMarathon && !recorder.isActive
      if (isKnown && storedUserInfo().id) void loadCourse()
      void choice.loadMarathons()
      void school.load()
    },

    /**
     * The kind stays as it was asked for while the races are unknown: only an answer without any turns
     * it into a free run. A race that the page was opened for stays, one that was remembered must be there.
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
      if (!choice.isMarathon) return
      const [first] = choice.marathons
      if (first && choice.activityFixed) return courseMissing ? loadCourse() : undefined
      if (recorder.isActive) return
      const remembered = choice.marathons.find(
        ({ marathon_id }) => String(marathon_id) === String(choice.purpose.activityId),
      )
      if (first) return choice.selectActivity(remembered ?? first)
      void showToast('暂未参加活动，已为你切换到自由跑步')
      choice.purpose = purposeOfKind(RunKind.free)
      setCourse()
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

  function setCourse(course: Partial<RunSession> = {}): void {
    choice.userPassLine = []
    recorder.session = newSession(choice.purpose, course)
    draw()
  }

  /** The run under way is for this race and has begun before its course came. */
  function lacksCourse(activityId: RunPurpose['activityId']): boolean {
    const { run, routerlinePoints } = recorder.session
    const isFor = run.activityType === RunKind.marathon && run.activityId === activityId
    return isFor && run.startTime >= loadedAt && !routerlinePoints.length
  }

  /** A race can be run without its course, which joins the run when it comes. */
  async function loadCourse(): Promise<void> {
    const { activityId } = choice.purpose
    courseMissing = false
    if (!recorder.isActive) setCourse()
    try {
      const [course, passed] = await Promise.all([readCourse(activityId), readPassed(activityId)])
      const markerPoints = sponsorPoints(course)
      const routerlinePoints = course.map((point) => ({ ...point, pass: false }))
      if (recorder.isActive) {
        if (!lacksCourse(activityId)) return
        recorder.session.markerPoints.push(...markerPoints)
        recorder.session.routerlinePoints = markRaw(routerlinePoints)
      } else {
        if (choice.purpose.activityId !== activityId) return
        setCourse({ markerPoints, routerlinePoints })
      }
      choice.userPassLine = genPassedPolyline(passed, routerlinePoints)
      await Promise.allSettled(markerPoints.map(sizePartner))
      draw()
    } catch (reason) {
      courseMissing = true
      console.log('赛事路线未加载', reason)
    }
  }

  return choice
}

export type ActivityChoice = ReturnType<typeof activityChoice>
