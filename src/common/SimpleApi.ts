import settings from '@settings'
import { readFile, saveFile } from '@/runtime/files'
import { downloadFile, sendRequest } from '@/runtime/http'
import type { GeoPoint } from '@/runtime/map/coordinates'
import { storage } from '@/runtime/storage'

const PREFIX = 'baidu_voice_'
const TOKEN = 'baidu_voice_token'
const TOKEN_END = 'baidu_voice_token_refresh'
/** The texts that have been spoken, the latest last. */
const SPOKEN = 'baidu_voice_texts'
/** Texts with a distance or a time hardly come twice; the fixed ones stay because they are used. */
const KEPT = 60

/** Services beside the platform's own that serve a run. */
export const SimpleApi = { text2audio, text2audioNav, router, judgeRouter }

/** Gives a local sound file that speaks the text; a text that was spoken before needs no network. */
async function text2audio(text: string): Promise<{ savedFilePath: string }> {
  const known = storage.get<string>(PREFIX + text)
  const savedFilePath = known ?? (await saveFile(await synthesise(text)))
  if (!known) storage.set(PREFIX + text, savedFilePath)
  remember(text)
  return { savedFilePath }
}

async function synthesise(text: string): Promise<string> {
  const tex = encodeURI(encodeURIComponent(text))
  const tok = await speechToken()
  const rest = `lan=zh&ctp=1&cuid=zazuviruvu&tok=${tok}&per=0&vol=9&spd=5&pit=5&aue=3&`
  const { statusCode, tempFilePath } = await downloadFile({
    url: `${settings.speech.url}?tex=${tex}&${rest}`,
  })
  const { type } = await readFile(tempFilePath)
  if (statusCode === 200 && type.startsWith('audio/')) return tempFilePath
  // The token may have run out before its time, by a clock that was wrong.
  storage.remove(TOKEN)
  throw new Error(`没有语音（${statusCode}）`)
}

/** Drops what has not been spoken for the longest time. */
function remember(text: string): void {
  const others = (storage.get<string[]>(SPOKEN) ?? []).filter((spoken) => spoken !== text)
  const texts = [...others, text]
  for (const old of texts.splice(0, texts.length - KEPT)) storage.remove(PREFIX + old)
  storage.set(SPOKEN, texts)
}

async function speechToken(): Promise<string> {
  const now = Date.now()
  const token = storage.get<string>(TOKEN)
  if (token && now <= Number(storage.get(TOKEN_END))) return token
  const { tokenUrl, clientId: client_id, clientSecret: client_secret } = settings.speech
  const { data } = await sendRequest<{ access_token?: string; expires_in: number }>({
    url: tokenUrl,
    data: { grant_type: 'client_credentials', client_id, client_secret },
  })
  if (!data.access_token) throw new Error('语音服务拒绝访问')
  storage.set(TOKEN, data.access_token)
  storage.set(TOKEN_END, now + data.expires_in * 1000)
  return data.access_token
}

/** Speaks with the phone's own voice. */
function text2audioNav(text: string): void {
  window.speechSynthesis?.speak(new SpeechSynthesisUtterance(text))
}

/** The way on foot between two points, as the map service answers it. */
async function router(from: GeoPoint, to: GeoPoint): Promise<unknown> {
  const { url, key } = settings.mapReverseGeocoder
  const write = ({ longitude, latitude }: GeoPoint) => `${longitude},${latitude}`
  const { statusCode, data } = await sendRequest({
    url: `${url}/v3/direction/walking`,
    data: { key, origin: write(from), destination: write(to) },
  })
  if (statusCode !== 200) throw statusCode
  return data
}

/** Compares a track with a base line; the caller judges the answer. */
async function judgeRouter(blPoints: unknown[], points: unknown[]): Promise<unknown> {
  const { url, key } = settings.mapReverseGeocoder
  const { statusCode, data } = await sendRequest<{ errcode?: number }>({
    url: `${url}/v1/logistics/track/compare?key=${key}`,
    method: 'POST',
    data: { cmpType: 3, blPoints, points },
  })
  if (statusCode !== 200 || data.errcode !== 10_000) throw statusCode
  return data
}
