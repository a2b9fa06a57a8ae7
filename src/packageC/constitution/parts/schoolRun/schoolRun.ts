import { reactive } from 'vue'
import { answered } from '@/common/answers'
import { request } from '@/common/request'
import { storedUserInfo } from '@/common/userInfo'
import { RunKind } from '@/domains/runs/runKinds'
import { readSchoolIdentity, type StudentRecord } from '@/domains/schoolSport/authStatus'
import { PointMode, type RunRule, taskFor } from '@/domains/schoolSport/runRule'
import { latestOnly } from '@/runtime/latestOnly'
import { showToast } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'
import { runAddresses } from '../askRuns'
import type { ActivityChoice } from '../run/activityChoice'
import type { Recorder } from '../run/recorder'
import type { Question } from '../run/questions'
import { measurePoints } from '../run/track'
import { choosePoints } from './checkPoints'
import { densified, isCrowded, planRoute } from './plannedRoute'

const ASK_AGAIN = 5000
const NEXT_ATTEMPT = 3000
/** So many crowded routes are refused. */
const ATTEMPTS = 10

interface SchoolPage {
  choice: ActivityChoice
  recorder: Pick<Recorder, 'currentAddress'>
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
export function schoolRun({ choice, recorder, ask }: SchoolPage) {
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
      if (!choice.isNext(RunKind.school)) return
      if (own) prepare(own)
      else choice.choose(RunKind.free)
    },
    /** A position is known: points that wait for one can be chosen. */
    located(): void {
      const isWaiting = !school.ready && !school.generating
      if (isWaiting && choice.purpose.task?.isOpen && choice.isNext(RunKind.school)) void layOut()
    },
    changeRoute(): void {
      if (!school.generating) void layOut()
    },
    /** The run is of another kind or another member's now, or the page closes. */
    clear(): void {
      own = undefined
      choice.purpose.task = undefined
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
    choice.purpose.task = task
    if (!task) return
    if (task.isOpen) {
      showTipsOnce(student)
      return void layOut()
    }
    choice.setCourse()
    school.ready = true
    ask({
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
    const here = recorder.currentAddress
    const { mode, rule } = choice.purpose.task!
    Object.assign(school, { ready: false, generating: Boolean(here) })
    choice.setCourse()
    if (!here) return
    const points = choosePoints(own!.rule.points ?? [], Number(rule.point_times) || 0, here)
    const isPlanned = mode === PointMode.ordered && points.length > 1
    const route = isPlanned ? await planRoute(points).catch(console.log) : []
    if (!isLatest() || !choice.isNext(RunKind.school)) return
    const isRefused = route && isCrowded(route)
    if (!route || (isRefused && refused < ATTEMPTS)) {
      const next = route ? refused + 1 : refused
      nextAttempt = window.setTimeout(() => void layOut(next), NEXT_ATTEMPT)
      return
    }
    if (isRefused) void showToast('暂时没有找到其他路线，先跑起来吧！')
    measurePoints(points, recorder.currentAddress ?? here)
    choice.setCourse({ markerPoints: points, routerlinePoints: densified(route) })
    Object.assign(school, { ready: true, generating: false })
  }

  return school
}

export type SchoolRun = ReturnType<typeof schoolRun>
