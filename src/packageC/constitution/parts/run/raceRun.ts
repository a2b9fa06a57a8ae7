import { markRaw, reactive } from 'vue'
import { storedUserInfo } from '@/common/userInfo'
import { genPassedPolyline, sizePartner, sponsorPoints } from '@/domains/runs/course'
import type { RunPurpose, RunSession } from '@/domains/runs/progress'
import { RunKind } from '@/domains/runs/runKinds'
import { latestOnly } from '@/runtime/latestOnly'
import { showToast } from '@/runtime/prompts'
import {
  type MarathonOrderEntry,
  readCourse,
  readMarathons,
  readPassed,
  rememberPurpose,
} from './activities'
import type { ActivityChoice } from './activityChoice'
import type { Recorder } from './recorder'

const ASK_AGAIN = 5000

interface RacePage {
  choice: ActivityChoice
  recorder: Pick<Recorder, 'session' | 'isActive'>
  /** Shows what has joined the course. */
  draw(): void
}

/** The races that the member may run for, and the course of the chosen one. */
export function raceRun({ choice, recorder, draw }: RacePage) {
  let askingAgain = 0
  const asking = latestOnly()
  /** A run that began earlier was restored: it keeps the course that it was saved with. */
  let loadedAt = 0
  let courseMissing = false

  const isChosen = () => choice.purpose.activityType === RunKind.marathon

  const races = reactive({
    /** Unknown until the back end has answered. */
    marathons: undefined as MarathonOrderEntry[] | undefined,
    choosing: false,

    /** A race that is only remembered may be over: whether it can be run for is known with the list. */
    get ready(): boolean {
      return choice.activityFixed || Boolean(races.marathons)
    },

    load(): void {
      loadedAt = Date.now()
      const isKnown = choice.activityFixed && isChosen() && !recorder.isActive
      if (isKnown && storedUserInfo().id) void loadCourse()
      void loadMarathons()
    },
    /** The runs are another member's now, or the page closes. */
    clear(): void {
      asking.end()
      clearTimeout(askingAgain)
      races.marathons = undefined
    },
    select({ marathon_id }: MarathonOrderEntry): void {
      choice.purpose.activityId = marathon_id
      rememberPurpose(choice.purpose)
      void loadCourse()
    },
    /** The first one stands until the member has chosen. */
    offer(): void {
      races.select(races.marathons![0]!)
      races.choosing = true
    },
    /** A restored run brings its course along, but not what counts of it meanwhile. */
    async loadPassed({ run, routerlinePoints }: RunSession): Promise<void> {
      const passed = await readPassed(run.activityId)
      choice.userPassLine = genPassedPolyline(passed, routerlinePoints)
    },
  })

  /**
   * The kind stays as it was asked for while the races are unknown: only an answer without any turns
   * it into a free run. A race that the page was opened for stays, one that was remembered must be there.
   */
  async function loadMarathons(): Promise<void> {
    clearTimeout(askingAgain)
    if (!storedUserInfo().id) return
    const isLatest = asking.begin()
    try {
      const found = await readMarathons()
      if (!isLatest()) return
      races.marathons = found ?? []
    } catch {
      if (!isLatest()) return
      askingAgain = window.setTimeout(() => void loadMarathons(), ASK_AGAIN)
      return
    }
    if (!isChosen()) return
    const [first] = races.marathons
    if (first && choice.activityFixed) return courseMissing ? loadCourse() : undefined
    if (recorder.isActive) return
    const remembered = races.marathons.find(
      ({ marathon_id }) => String(marathon_id) === String(choice.purpose.activityId),
    )
    if (first) return races.select(remembered ?? first)
    void showToast('暂未参加活动，已为你切换到自由跑步')
    choice.choose(RunKind.free)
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
    if (!recorder.isActive) choice.setCourse()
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
        choice.setCourse({ markerPoints, routerlinePoints })
      }
      choice.userPassLine = genPassedPolyline(passed, routerlinePoints)
      await Promise.allSettled(markerPoints.map(sizePartner))
      draw()
    } catch (reason) {
      courseMissing = true
      console.log('赛事路线未加载', reason)
    }
  }

  return races
}
