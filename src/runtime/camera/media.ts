import { notePickedFile } from '../unsent.ts'
import { keepFile } from '../files.ts'
import { filmLength } from './filmLength.ts'
import { showActionSheet, showToast } from '../prompts.ts'

export type MediaSource = 'album' | 'camera'

export interface PickOptions {
  /** The user chooses where there are two; both when absent. */
  sources?: MediaSource[]
  /** Which camera opens; the back one when absent. */
  camera?: 'front' | 'back'
}

export interface PickedFile {
  /** A local path, for showing, uploading and reading. */
  path: string
  /** In bytes. */
  size: number
  name: string
}

interface VideoInfo {
  /** In seconds, with a fraction. */
  duration: number
  width: number
  height: number
}

/** Browsers without a camera chooser would open the album for both sources. */
const opensCamera = 'capture' in HTMLInputElement.prototype

/** The input whose album or camera is open. */
let opened: HTMLInputElement | undefined

/** Lets the user pick pictures, in their order; rejects when they pick none. */
export async function pickPictures({
  count = 1,
  ...options
}: PickOptions & { count?: number } = {}): Promise<PickedFile[]> {
  const files = await pickFiles('image/*', options, count > 1)
  if (files.length > count) void showToast(`最多选择${count}张图片`)
  return files.slice(0, count).map(describe)
}

/** Lets the user pick or record one video; rejects when they do neither. */
export async function pickVideo(options: PickOptions = {}): Promise<PickedFile> {
  const [file] = await pickFiles('video/*', options, false)
  return describe(file)
}

/** The length and the size of a video; rejects when it cannot be played. */
export function videoInfo(path: string): Promise<VideoInfo> {
  return new Promise((resolve, reject) => {
    const video = document.createElement('video')
    video.preload = 'metadata'
    video.onloadedmetadata = async () => {
      const { videoWidth: width, videoHeight: height } = video
      resolve({ duration: await filmLength(video), width, height })
    }
    video.onerror = () => reject(new Error('无法读取视频'))
    video.src = path
  })
}

function describe(file: File): PickedFile {
  const path = keepFile(file)
  notePickedFile(path)
  return { path, size: file.size, name: file.name }
}

async function pickFiles(accept: string, options: PickOptions, multiple: boolean): Promise<File[]> {
  const source = await chooseSource(options.sources ?? ['album', 'camera'])
  // A second tap may come before the album does.
  if (opened) throw cancelled()
  const input = (opened = document.createElement('input'))
  Object.assign(input, { type: 'file', accept, hidden: true })
  if (source === 'album') input.multiple = multiple
  else input.capture = options.camera === 'front' ? 'user' : 'environment'
  // iOS forgets an input that is not in the document, and the choice with it.
  document.body.append(input)
  const close = () => {
    if (opened === input) opened = undefined
  }
  // Older web views don't tell that the user picked nothing; the page has the focus again then.
  addEventListener('focus', close, { once: true })
  const picked = new Promise<File[]>((resolve, reject) => {
    input.onchange = () => resolve([...input.files!])
    input.oncancel = () => reject(cancelled())
    // After an answer of the network an iPhone opens nothing on `click`, and does not tell.
    input.showPicker()
  })
  return picked.finally(() => {
    close()
    input.remove()
  })
}

async function chooseSource(sources: MediaSource[]): Promise<MediaSource> {
  if (sources.length < 2) return sources[0]
  if (!opensCamera) return 'album'
  const choice = await showActionSheet(['拍摄', '从相册选择'])
  if (choice === undefined) throw cancelled()
  return choice === 0 ? 'camera' : 'album'
}

const cancelled = () => new Error('用户取消了选择')
