import { reactive } from 'vue'
import { RunKind } from '@/domains/runs/runKinds'
import { savedRun } from '@/domains/runs/savedRun'
import { hasUnsentRun, refreshRun, restoreRun } from '@/domains/runs/savingRun'
import { pause } from '@/runtime/pause'
import { hideLoading, showLoading } from '@/runtime/prompts'
import { endingQuestion } from './endingQuestion'
import type { Question } from './questions'
import type { Recorder } from './recorder'
import { sendRun } from './upload'

const RETRY = 1000

interface RunPage {
  recorder: Pick<Recorder, 'run' | 'isRunning' | 'resume' | 'stop' | 'discard'>
  ask(question: Question): void
  /** The runner's, in kilograms; 0 where it is unknown. */
  weight(): number
  askForLogin(): void
  leave(): void
  /** Opens another page in its place. */
  open(address: string): void
}

/** The end of a run: the question before it, the upload, and what the runner can do when that fails. */
export function runEnding({ recorder, ask, ...page }: RunPage) {
  const ending = reactive({
    uploading: false,
    /** Where the stored run is shown, which may not open at once. */
    recordPage: '',

    /** Ends the run, unless the runner is to be asked first. */
    finish(isConfirmed = false): void {
      const question = endingQuestion(recorder.run, isConfirmed, { goOn, end, drop })
      if (question) ask(question)
      else end()
    },
    /** A run that has ended stays until it is uploaded or given up. */
    async offerUpload(reason = '上次未上传完成'): Promise<void> {
      await refreshRun()
      if (!hasUnsentRun() || ending.uploading) return
      ask({
        name: 'retry_box',
        message: `数据上传失败,是否重试？(${reason})`,
        cancel: askToGiveUp,
        confirm: () => void uploadRecord(RETRY),
      })
    },
    openRecord(): void {
      page.open(ending.recordPage)
    },
  })

  /** A school run has no button to resume it. */
  function goOn(): void {
    if (recorder.run.activityType === RunKind.school && !recorder.isRunning) recorder.resume()
  }

  function end(): void {
    recorder.stop()
    void uploadRecord()
  }

  function drop(): void {
    recorder.stop()
    giveupData()
  }

  function giveupData(): void {
    const run = savedRun()
    if (run) recorder.discard(run)
    page.leave()
  }

  /** Whoever only wants to wait for a better network must not lose the run. */
  function askToGiveUp(): void {
    ask({
      name: 'retry_box',
      message: '放弃后本次运动记录将无法找回，确定放弃吗？',
      cancelText: '稍后上传',
      confirmText: '放弃',
      cancel: () => page.leave(),
      confirm: giveupData,
    })
  }

  /** Sends the run as it was saved, whatever the page has been set up for meanwhile. */
  async function uploadRecord(time = 0): Promise<void> {
    if (ending.uploading) return
    const session = restoreRun()
    if (!session) return page.askForLogin()
    ending.uploading = true
    showLoading('数据上传中，请勿关闭页面')
    await pause(time)
    const { page: recordPage, reason } = await sendRun(session, page.weight())
    ending.uploading = false
    hideLoading()
    if (reason) void ending.offerUpload(reason)
    if (!recordPage) return
    recorder.discard(session.run)
    ending.recordPage = recordPage
    ending.openRecord()
  }

  return ending
}
