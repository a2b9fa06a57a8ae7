import { reactive } from 'vue'
import { messageOf, readAnswer } from '@/common/answers'
import { ConstitutionRequest } from '@/common/ConstitutionRequest'
import { storedUserInfo } from '@/common/userInfo'
import type { RunProgress } from '@/domains/runs/progress'
import { compressPicture } from '@/runtime/camera/pictures'
import { hideLoading, showLoading, showToast } from '@/runtime/prompts'
import { vibrateLong } from '@/runtime/vibration'
import { askRuns, runAddresses } from '../askRuns'

/** Seconds that a runner has from the last check-in point on. */
const TIME = 180

/** Whether a face is registered that photos can be compared with; rejects without an answer. */
export async function hasFace(): Promise<boolean> {
  const found = await askRuns<{ has_face: number | string } | null>({ url: runAddresses.hasFace })
  return Number(found?.has_face) === 1
}

/** Where the photo of the member's own face is kept; rejects with what the runner is to read. */
async function recognise(photo: string): Promise<string> {
  const filePath = await compressPicture(photo, { quality: 80 }).catch(() => {
    throw '图片异常，请重新拍摄'
  })
  const options = { url: runAddresses.checkFace, filePath, name: 'image' }
  const { data } = await ConstitutionRequest.uploadFace(options)
  const { code, msg, data: found } = readAnswer<{ id: number; face_url: string } | null>(data)
  if (code !== 1) throw msg
  if (!found || Number(found.id) !== storedUserInfo().id) throw '打卡失败，请重试'
  return found.face_url
}

/** Asks for a photo of the runner's face, while the run goes on. */
export function faceCheck(say: (text: string) => void) {
  let run: RunProgress | undefined
  let counting = 0

  const check = reactive({
    /** Seconds left; 0 while no photo is due. */
    left: 0,
    photographing: false,
    recording: false,

    /** A run that comes back after a restart has what is left of its time. */
    begin(checked: RunProgress): void {
      run = checked
      checked.faceDue ??= Date.now() + TIME * 1000
      const left = Math.min(TIME, Math.ceil((checked.faceDue - Date.now()) / 1000))
      if (left <= 0) return
      const end = performance.now() + left * 1000
      vibrateLong()
      say('您已通过最后一个打卡点，请进行人脸打卡')
      clearInterval(counting)
      check.left = left
      counting = window.setInterval(() => {
        check.left = Math.max(0, Math.ceil((end - performance.now()) / 1000))
        if (!check.left) check.close()
      }, 1000)
    },
    close(): void {
      clearInterval(counting)
      check.left = 0
      check.photographing = false
    },
    /** A photo that comes while another is looked at is dropped. */
    async take(photo: string): Promise<void> {
      check.photographing = false
      if (check.recording) return
      check.recording = true
      const checked = run!
      showLoading('请稍候')
      try {
        checked.face_url = await recognise(photo)
        checked.faceResult = 1
        if (checked === run) check.close()
        void showToast('打卡成功')
      } catch (reason) {
        void showToast(messageOf(reason))
      } finally {
        hideLoading()
        check.recording = false
      }
    },
  })

  return check
}

export type FaceCheck = ReturnType<typeof faceCheck>
