import { markRaw } from 'vue'
import { storedUserInfo } from '@/common/userInfo'
import {
  type AntiSpamInfo,
  freshRun,
  type RunProgress,
  type RunPurpose,
  type RunSession,
  RunState,
} from '@/domains/runs/progress'
import { RunKind } from '@/domains/runs/runKinds'
import { clearSavedRun, isStopped, saveRun } from '@/domains/runs/savingRun'
import { AntiSpam } from '@/runtime/antiSpam'
import { bus } from '@/runtime/bus'
import { watchLocation, type LocationFix } from '@/runtime/map/location'
import { locateAsUsual, locateSteadily } from '@/runtime/map/steadyPositions'
import type { LiveRecord } from '@/runtime/stepCounter'
import { storage } from '@/runtime/storage'
import { platform } from '@/runtime/system'
import { vibrateLong } from '@/runtime/vibration'
import { keepWorking } from '@/runtime/wakefulness'
import { seconds2Pacestring } from '@/values/runTimes'
import { toFixed } from '@/values/numbers'
import { fixFrequency, RunSteps } from './cadence'
import { Goal, isGoalReached, writeGoal } from './goals'
import { RunClock } from './runClock'
import { clearedPoints, measurePoints, passPoints, recordFix } from './track'

const TICK = 1000
const WATCH_AGAIN = 3000
const REPAIR = 2000
/** Metres; what is measured worse says nothing about a run. */
const WORST_ACCURACY = 50

/** What the page does about what happens on the way. */
export interface RunEvents {
  say(text: string): void
  /** A second has passed. */
  ticked(): void
  completed(kilometres: number): void
  /** The runner is at the last check-in point that the school asks for. */
  arrived(): void
  /** Positions, points or lines have changed. */
  moved(fix: LocationFix, isFirst: boolean): void
  /** A fix too poor to be used has been dropped. */
  weakSignal(): void
}

export const noPurpose: RunPurpose = {
  activityType: RunKind.free,
  activityId: 0,
  homeworkId: 0,
  adolescentId: 0,
  goalType: Goal.none,
  goalNumber: 0,
}

export const newSession = (purpose = noPurpose, rest: Partial<RunSession> = {}): RunSession => ({
  run: freshRun(purpose, storedUserInfo().id ?? 0),
  polylinePoints: markRaw([]),
  routerlinePoints: markRaw([]),
  markerPoints: markRaw([]),
  antiSpamInfo: markRaw<AntiSpamInfo>({}),
  ...rest,
})

/** The one that follows the phone: two would both count the same way. */
let following: Recorder | undefined

/** Ends what another one does; tells whether it was recording a run. */
function displaceFor(next: Recorder): boolean {
  const former = following
  const wasRunning = former?.isRunning ?? false
  former?.close()
  following = next
  if (former) Object.assign(former, { session: newSession(), displaced: true })
  return wasRunning
}

/** Records a run from the phone's sensors and keeps it safe after every change. */
export class Recorder {
  session = newSession()
  /** The last usable position, and the last one at all. */
  currentAddress: LocationFix | undefined
  gpsAddress: LocationFix | undefined
  /** Another one has taken over its run; it can be opened again. */
  displaced = false

  private events: RunEvents
  private readonly clock = markRaw(new RunClock())
  private readonly steps = markRaw(new RunSteps())
  private loop = 0
  private repair = 0
  private stoodStill = false
  private watchTimer = 0
  private stopWatching = () => {}
  private stopCounting = () => {}

  constructor(events: RunEvents) {
    this.events = markRaw(events)
  }

  get run() {
    return this.session.run
  }
  /** A run is under way, also while it is paused. */
  get isActive(): boolean {
    return this.run.state !== RunState.idle
  }
  get isRunning(): boolean {
    return this.run.state === RunState.running
  }
  /** The run is paused because its runner stood still, and for no other reason. */
  get standsStill(): boolean {
    return this.run.state === RunState.paused && this.stoodStill
  }

  /** Follows the phone until `close`; tells whether a run is going on that it takes over. */
  open(): boolean {
    const goesOn = displaceFor(this)
    this.displaced = false
    this.watchLocation()
    this.stopCounting = bus.on('pedometer_steps', (report: LiveRecord) => this.takeSteps(report))
    return goesOn
  }

  close(): void {
    this.callOff()
    if (following === this) following = undefined
    if (this.isActive) this.letPhoneRest()
    this.stopWatching()
    this.stopCounting()
    for (const timer of [this.loop, this.repair, this.watchTimer]) clearTimeout(timer)
  }

  watchLocation(): void {
    this.stopWatching()
    this.stopWatching = watchLocation(
      (fix) => {
        storage.set('lastLocation', fix)
        this.dispatchLocation(fix)
      },
      () => {
        this.dispatchLocation()
        clearTimeout(this.watchTimer)
        this.watchTimer = window.setTimeout(() => this.watchLocation(), WATCH_AGAIN)
      },
    )
  }

  /** Handles a position, or that there is none. */
  dispatchLocation(fix?: LocationFix): void {
    this.gpsAddress = fix
    if (!fix) return void (this.currentAddress = undefined)
    const { session, run, isActive } = this
    if (isActive && fix.accuracy > WORST_ACCURACY) return this.events.weakSignal()

    const isFirst = !this.currentAddress
    this.currentAddress = fix
    if (isActive) {
      this.clock.advance(run)
      const kilometres = recordFix(session, fix)
      if (kilometres) this.events.completed(kilometres)
      if (this.isRunning) this.passPoints(fix)
      this.changed()
    } else measurePoints(session.markerPoints, fix)
    this.events.moved(fix, isFirst)
  }

  private passPoints(fix: LocationFix): void {
    const { run } = this
    const passed = passPoints(this.session, fix)
    const last = run.points === Number(run.task?.rule.point_times) ? passed.at(-1) : undefined
    for (const point of passed) {
      void this.note('pass_point')
      if (point === last) {
        this.events.arrived()
        continue
      }
      const progress = `运动${toFixed(run.miles)}公里，用时${seconds2Pacestring(run.time)}`
      this.events.say(`您已经过${point.name}，${progress}`)
    }
  }

  private takeSteps(report: LiveRecord): void {
    this.steps.take(this.run, report)
    clearTimeout(this.repair)
    this.repair = window.setTimeout(() => {
      this.run.stepFrequencies = fixFrequency(this.run.stepFrequencies)
    }, REPAIR)
  }

  /** Keeps what the phone can tell of this moment, which the back end wants to hear about. */
  private async note(moment: 'start' | 'resume' | 'pause' | 'pass_point'): Promise<void> {
    const samples = this.session.antiSpamInfo
    if (platform !== 'android') return
    ;(samples.pointTypes ??= []).push(moment)
    const battery = await AntiSpam.getBattery()
    ;(samples.battery ??= []).push(battery)
    ;(samples.wifiList ??= []).push(await AntiSpam.getWiFiList())
  }

  /**
   * A run is about to begin. The phone may be locked before it does, and grants positions in the dark only to
   * an app that has asked for them in sight.
   */
  getReady(): void {
    locateSteadily('正在记录你的运动')
  }

  /** The run does not begin after all. */
  callOff(): void {
    if (following === this && !this.isActive) locateAsUsual()
  }

  /** Begins a new run, of whoever is logged in unless another runner is named. */
  begin(purpose: RunPurpose, runnerId?: number): void {
    const { markerPoints, routerlinePoints } = this.session
    this.session = newSession(purpose, {
      markerPoints: markRaw(clearedPoints(markerPoints)),
      routerlinePoints: markRaw(routerlinePoints.map((point) => ({ ...point, pass: false }))),
    })
    this.run.startTime = Date.now()
    if (runnerId) this.run.member_id = runnerId
    this.clock.restart()
    void this.note('start')
    this.go()
  }

  resume(): void {
    this.events.say('运动已继续')
    void this.note('resume')
    this.go()
  }

  private go(): void {
    this.clock.advance(this.run)
    this.run.state = RunState.running
    this.steps.beginStretch()
    bus.emit('startPedometer')
    keepWorking(true)
    this.getReady()
    this.loopUpdateData()
    this.changed()
  }

  pause(stoodStill = false): void {
    void this.note('pause')
    this.clock.advance(this.run)
    this.run.state = RunState.paused
    this.stoodStill = stoodStill
    bus.emit('pausePedometer')
    keepWorking(false)
    this.changed()
    this.events.say('运动已暂停')
  }

  /** Ends the run; it stays saved until its upload succeeds or the runner gives it up. */
  stop(): void {
    const { run } = this
    this.clock.advance(run)
    run.state = RunState.idle
    run.endTime = Date.now()
    // Where the clock was set back meanwhile, the run must not seem shorter than it was. Less than a
    // second is only what its clock has rounded.
    const setBack = run.startTime + (run.time + run.totalPauseTime) * TICK - run.endTime
    if (setBack >= TICK) run.startTime -= setBack
    clearInterval(this.loop)
    this.letPhoneRest()
    saveRun(this.session)
  }

  /** Forgets a run that has been stored or given up. */
  discard(run: Pick<RunProgress, 'startTime'>): void {
    clearSavedRun(run)
    this.session = newSession()
  }

  private letPhoneRest(): void {
    bus.emit('stopPedometer')
    keepWorking(false)
    locateAsUsual()
  }

  /** Takes over a saved run, which is paused or has ended. */
  restore({ run, ...rest }: RunSession): void {
    for (const list of Object.values(rest)) markRaw(list)
    this.session = { run, ...rest }
    this.stoodStill = false
    this.clock.restart()
    if (!isStopped(run)) this.loopUpdateData()
  }

  /** Starts the clock's loop, once. */
  private loopUpdateData(): void {
    clearInterval(this.loop)
    this.loop = window.setInterval(() => {
      this.clock.advance(this.run)
      this.changed(false)
      this.events.ticked()
    }, TICK)
  }

  private changed(trackChanged = true): void {
    const { run } = this
    saveRun(this.session, trackChanged)
    if (!this.isRunning || !isGoalReached(run)) return
    const goal = writeGoal(run)
    vibrateLong()
    run.goalType = Goal.none
    this.pause()
    this.events.say(`当前目标：${goal}已完成！`)
  }
}
