import { reactive } from 'vue'
import { answered } from '@/common/answers'
import { request } from '@/common/request'
import { storedUserInfo } from '@/common/userInfo'
import type { RunPurpose, RunSession } from '@/domains/runs/progress'
import { readSchoolIdentity, type StudentRecord } from '@/domains/schoolSport/authStatus'
import { PointMode, type RunRule, taskFor } from '@/domains/schoolSport/runRule'
import { latestOnly } from '@/runtime/latestOnly'
import { showToast } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'
import { runAddresses } from '../askRuns'
import type { Recorder } from '../run/recorder'
import type { Question } from '../run/questions'
import { measurePoints } from '../run/track'
import { choosePoints } from './checkPoints'
import { densified, isCrowded, planRoute } from './plannedRoute'

const ASK_AGAIN = 5000
const NEXT_ATTEMPT = 3000
/** So many crowded routes are refused. */
const ATTEMPTS = 10

/** What the school run needs of its page. */
interface RunPage {
  recorder: Pick<Recorder, 'currentAddress'>
  purpose(): RunPurpose
  /** A school run comes next: it is chosen, and no run is under way or waits for its upload. */
  isNext(): boolean
  setCourse(course?: Partial<RunSession>): void
  /** No school has this member run. */
  withdraw(): void
  ask(question: Question): void
}

interface OwnRule {
  student: StudentRecord
  rule: RunRule
}

/** The rule of the member's school; undefined without one, and rejects while that is unknown. */
async function readOwnRule(): Promise<OwnRule | undefined> {
  const { student } = await readSchoolIdentity()
  if (!student) return undefined
  const data = { school_id: student.school_id }
  const rule = await answered<RunRule | null>(
    await request.request({ url: runAddresses.runRules, data }),
  )
  return rule?.type ? { student, rule } : undefined
}

/** What a school asks of the next run: its rule, the points to pass and the way between them. */
export function schoolRun(page: RunPage) {
  let own: OwnRule | undefined
  let askingAgain = 0
  let nextAttempt = 0
  const asking = latestOnly()
  const choosing = latestOnly()

  const school = reactive({
    /** The member's school has its students run. */
    offered: false,
    /** The run may start: its points are there, or it has none. */
    ready: false,
    generating: false,
    showPoints: false,
    showTask: false,
    showTips: false,

    /** Without an answer the kind of run stays, and the school is asked again. */
    async load(): Promise<void> {
      clearTimeout(askingAgain)
      if (!storedUserInfo().id) return
      const isLatest = asking.begin()
      try {
        const found = await readOwnRule()
        if (!isLatest()) return
        own = found
      } catch {
        if (!isLatest()) return
        askingAgain = window.setTimeout(() => void school.load(), ASK_AGAIN)
        return
      }
      school.offered = Boolean(own)
      if (!own) page.withdraw()
      else if (page.isNext()) prepare(own)
    },
    /** A position is known: points that wait for one can be chosen. */
    located(): void {
      const isWaiting = !school.ready && !school.generating
      if (isWaiting && page.purpose().task?.isOpen && page.isNext()) void layOut()
    },
    changeRoute(): void {
      if (!school.generating) void layOut()
    },
    /** The run is of another kind or another member's now, or the page closes. */
    clear(): void {
      own = undefined
      page.purpose().task = undefined
      asking.end()
      choosing.end()
      clearTimeout(askingAgain)
      clearTimeout(nextAttempt)
      Object.assign(school, { ready: false, generating: false })
    },
  })

  /** The hours are looked at once, when the rule comes. */
  function prepare({ student, rule }: OwnRule): void {
    const task = taskFor(rule, student)
    page.purpose().task = task
    if (!task) return
    if (task.isOpen) {
      showTipsOnce(student)
      return void layOut()
    }
    page.setCourse()
    school.ready = true
    page.ask({
      name: 'not_in_task_box',
      message: '当前不在跑步规则时间内,跑步将不计入成绩',
      isNotice: true,
    })
  }

  function showTipsOnce({ id }: StudentRecord): void {
    const key = `alreadyTip_${id}`
    if (storage.get(key)) return
    storage.set(key, true)
    school.showTips = true
  }

  /** Chooses points and plans the way between them, until one can be run. */
  async function layOut(refused = 0): Promise<void> {
    const isLatest = choosing.begin()
    clearTimeout(nextAttempt)
    const here = page.recorder.currentAddress
    const { mode, rule } = page.purpose().task!
    Object.assign(school, { ready: false, generating: Boolean(here) })
    page.setCourse()
    if (!here) return
    const points = choosePoints(own!.rule.points ?? [], Number(rule.point_times) || 0, here)
    const isPlanned = mode === PointMode.ordered && points.length > 1
    const route = isPlanned ? await planRoute(points).catch(console.log) : []
    if (!isLatest() || !page.isNext()) return
    const isRefused = route && isCrowded(route)
    if (!route || (isRefused && refused < ATTEMPTS)) {
      const next = route ? refused + 1 : refused
      nextAttempt = window.setTimeout(() => void layOut(next), NEXT_ATTEMPT)
      return
    }
    if (isRefused) void showToast('暂时没有找到其他路线，先跑起来吧！')
    measurePoints(points, page.recorder.currentAddress ?? here)
    page.setCourse({ markerPoints: points, routerlinePoints: densified(route) })
    Object.assign(school, { ready: true, generating: false })
  }

  return school
}

export type SchoolRun = ReturnType<typeof schoolRun>
