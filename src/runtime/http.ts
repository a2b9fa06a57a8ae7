import { fileNameIn, keepFile, readFile } from './files.ts'
import { simulation } from './simulation.ts'
import { wellWritten } from './wellWritten.ts'

/** Every request, upload, download and socket gives up after this time, in milliseconds. */
const TIMEOUT = 60_000
/** What is large gets as long as it needs at so many bytes a millisecond: a film, or the record of a long run. */
const SLOWEST = { file: 250, record: 50 }

export type HttpHeaders = Record<string, string>

export interface HttpRequest {
  url: string
  /** In any case; GET when absent. */
  method?: string
  /** GET sends the values in the query, every other method as JSON. */
  data?: Record<string, unknown>
  header?: HttpHeaders
}

/** Gives the value of a member of an answer, as its name asks for. */
type ReadMember = (name: string, value: unknown) => unknown

/** Any status counts as an answer; only a missing answer rejects, with a `HttpFailure`. */
export interface HttpResponse<Body = unknown> {
  statusCode: number
  data: Body
  header: HttpHeaders
}

export interface HttpFailure {
  errMsg: string
  /**
   * Why there is no answer: the connection broke, the phone gave up waiting, or what came does not say what became
   * of the request.
   */
  unanswered: 'cut off' | 'timed out' | 'no result'
}

export interface HttpUpload {
  url: string
  filePath: string
  /** The file's part name. */
  name: string
  formData?: Record<string, unknown>
  header?: HttpHeaders
  /**
   * The file may be large: the web view sends it, as the phones' own requests would hold it in memory as
   * text. The host must allow that to the app's origin.
   */
  isLarge?: boolean
}

declare global {
  interface Window {
    /** The web view's own way, where the phone's requests have taken its place. */
    CapacitorWebFetch?: typeof fetch
  }
}

/** `asNumber` is asked where an answer writes numbers as texts. */
export async function sendRequest<Body = unknown>(
  request: HttpRequest,
  asNumber?: ReadMember,
): Promise<HttpResponse<Body>> {
  const method = (request.method ?? 'GET').toUpperCase()
  const asks = method === 'GET' || method === 'HEAD'
  const body = asks ? undefined : JSON.stringify(request.data ?? {})
  const headers = asks
    ? request.header
    : mergeHeaders({ 'content-type': 'application/json' }, request.header)
  const response = await send(
    asks ? withQuery(request.url, request.data) : request.url,
    { method, headers, body },
    { time: timeFor(body?.length, SLOWEST.record) },
  )
  return { ...response, data: readJson(response.data, asNumber) as Body }
}

/** Uploads one local file as a form; the answer stays text. */
export async function uploadFile(upload: HttpUpload): Promise<HttpResponse<string>> {
  const form = new FormData()
  for (const [name, value] of Object.entries(upload.formData ?? {})) {
    if (value !== undefined && value !== null) form.append(name, asText(value))
  }
  const file = await readFile(upload.filePath)
  form.append(upload.name, file, plainName(file))
  const init = { method: 'POST', headers: upload.header, body: form }
  return send(upload.url, init, {
    way: upload.isLarge ? window.CapacitorWebFetch : undefined,
    time: timeFor(file.size, SLOWEST.file),
  })
}

const timeFor = (size = 0, slowest: number) => Math.max(TIMEOUT, size / slowest)

/** The phones' own requests fail with names in other letters. */
function plainName({ name, type }: File): string {
  const ending = /\.([a-z\d]+)$/i.exec(name)?.[1] ?? type.split(/[/;+]/)[1]
  return ending ? `file.${ending}` : 'file'
}

/** Downloads a file and names the local path that it got. */
export async function downloadFile(request: {
  url: string
  header?: HttpHeaders
}): Promise<{ statusCode: number; tempFilePath: string }> {
  return attempt(request.url, { headers: request.header }, async (response) => {
    const content = await response.blob()
    const file = new File([content], fileNameIn(request.url), { type: content.type })
    return { statusCode: response.status, tempFilePath: keepFile(file) }
  })
}

/** Lays headers over others; names are compared without case. */
export function mergeHeaders(...layers: (HttpHeaders | undefined)[]): HttpHeaders {
  const merged: HttpHeaders = {}
  for (const [name, value] of layers.flatMap((layer) => Object.entries(layer ?? {}))) {
    const known = Object.keys(merged).find((one) => one.toLowerCase() === name.toLowerCase())
    merged[known ?? name] = value
  }
  return merged
}

/** Puts values into an address's query; lists and records travel as JSON text. */
function withQuery(url: string, values: Record<string, unknown> = {}): string {
  const pairs = Object.entries(values)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(asText(value))}`)
  if (!pairs.length) return url
  return url + (url.includes('?') ? '&' : '?') + pairs.join('&')
}

interface Sending {
  way?: typeof fetch
  /** Until it gives up, in milliseconds. */
  time?: number
}

const send = (url: string, init: RequestInit, sending?: Sending): Promise<HttpResponse<string>> =>
  attempt(
    url,
    init,
    async (response) => ({
      statusCode: response.status,
      data: await response.text(),
      header: Object.fromEntries(response.headers),
    }),
    sending,
  )

let openRequests = 0

/** Whether any answer is still to come. */
export const isAsking = (): boolean => openRequests > 0

/** Sends a request and reads its answer. Whatever becomes of them, it settles within the time limit. */
async function attempt<Answer>(
  url: string,
  init: RequestInit,
  read: (response: Response) => Promise<Answer>,
  { way = fetch, time = TIMEOUT }: Sending = {},
): Promise<Answer> {
  const control = new AbortController()
  let timer: ReturnType<typeof setTimeout> | undefined
  // The phones' own requests do not hear an abort: the timer has to answer in their place.
  const timeout = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => {
      reject(new Error('请求超时'))
      control.abort()
    }, time)
  })
  openRequests++
  try {
    if (simulation.offline) throw new Error('网络已断开')
    const address = url.startsWith('http') ? wellWritten(url) : url
    const answer = way(address, { ...init, signal: control.signal }).then(read)
    return await Promise.race([answer, timeout])
  } catch (error) {
    const failure: HttpFailure = {
      errMsg: error instanceof Error ? error.message : String(error),
      unanswered: control.signal.aborted ? 'timed out' : 'cut off',
    }
    throw failure
  } finally {
    openRequests--
    clearTimeout(timer)
  }
}

const asText = (value: unknown) =>
  typeof value === 'object' ? JSON.stringify(value) : String(value)

const isRecordOrNull = (value: unknown) => typeof value === 'object' && !Array.isArray(value)

/**
 * What is `null` counts as left out: members of records, and rows in lists of records. In lists of
 * plain values it stays, where it marks a gap.
 */
function withoutNulls(value: unknown): unknown {
  if (typeof value !== 'object' || !value) return value
  if (Array.isArray(value)) {
    const rows = value.every(isRecordOrNull) ? value.filter(Boolean) : value
    return rows.map(withoutNulls)
  }
  const known = Object.entries(value).filter(([, member]) => member !== null)
  return Object.fromEntries(known.map(([name, member]) => [name, withoutNulls(member)]))
}

/** An answer's own `data` stays `null`: it says that there is nothing. */
function readJson(text: string, asNumber?: ReadMember): unknown {
  try {
    const hasNumbersAsTexts = /":\s*"-?\d{1,9}"/.test(text)
    const answer: unknown = JSON.parse(text, hasNumbersAsTexts ? asNumber : undefined)
    if (!/[[:,]\s*null\b/.test(text)) return answer
    const isNothing = (answer as { data?: unknown } | null)?.data === null
    return isNothing ? { ...(withoutNulls(answer) as object), data: null } : withoutNulls(answer)
  } catch {
    return text
  }
}
