import { randomUUID } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { extname } from 'node:path'
import { send, sendFile, sendJson } from '../messages.ts'
import { drawSeedFile } from '../pictures/seedFiles.ts'
import { miniProgramPackage } from '../records/miniPrograms.ts'
import { isUploadGranted } from '../records/uploadPermits.ts'
import { day } from '../records/seeded.ts'
import type { Service } from './service.ts'
import { sound } from './speech.ts'

interface StoredFile {
  type: string
  content: Uint8Array
}

const files = new Map<string, StoredFile>([[miniProgramPackage.key, miniProgramPackage.file]])

/** Types that a browser may show; all others are only for download. */
const SHOWN_TYPES = /^(image\/(png|jpeg|gif|webp)|video\/[\w-]+|audio\/[\w-]+)$/

/** What was uploaded to an address of the store. */
export const uploadedContent = (address: string): Uint8Array | undefined =>
  files.get(address.split('/files/')[1] ?? '')?.content

/** Keeps a file and names its key. */
export async function storeFile(file: File): Promise<string> {
  const ending = /^\.\w{1,5}$/.exec(extname(file.name))?.[0] ?? ''
  const key = `upload/${day().replaceAll('-', '')}/${randomUUID()}${ending}`
  const type = SHOWN_TYPES.test(file.type) ? file.type : 'application/octet-stream'
  files.set(key, { type, content: new Uint8Array(await file.arrayBuffer()) })
  return key
}

/** Takes an upload and names its key. */
export const uploads: Service = async (call, response) => {
  const [file] = call.files
  if (!isUploadGranted(call.text('token'))) {
    return sendJson(response, { error: 'bad token' }, 401)
  }
  if (!file?.size) return sendJson(response, { error: 'no file' }, 400)
  sendJson(response, { key: await storeFile(file) })
}

const SEED_FILM: StoredFile = {
  type: 'video/webm',
  content: readFileSync(new URL('../pictures/runner.webm', import.meta.url)),
}

/** The film of every seed video, and a tune. */
function seedFile(key: string): StoredFile | undefined {
  if (key.startsWith('seed/video/')) return SEED_FILM
  return key === 'seed/music.wav' ? { type: 'audio/wav', content: sound(TUNE) } : undefined
}

const TUNE = '一起来运动，一起更快乐'

/** Gives stored files back; requests for a smaller copy get the file as it is. */
export const storedFiles: Service = (call, response, path) => {
  // A named style follows the key: "upload/1.png!watermark".
  const [key] = decodeURIComponent(path.slice(1)).split('!')
  const file = seedFile(key) ?? files.get(key)
  const wantsFrame = Object.keys(call.values).some((name) => name.startsWith('vframe/'))
  if (file && !(wantsFrame && file.type.startsWith('video/'))) {
    return sendFile(response, file.content, file.type)
  }
  if (!file && key.startsWith('upload/')) return sendJson(response, { error: 'no such file' }, 404)
  send(response, drawSeedFile(key), 'image/svg+xml')
}
