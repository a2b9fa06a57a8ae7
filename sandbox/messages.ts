/*
 * Turns request bodies into plain values and files, and writes answers to the response. A body is
 * gathered whole and then parsed by its content type; one that is too large or cannot be parsed
 * surfaces as UnreadableRequest. sendJson and sendFile both end in send, which writes the head and
 * ends the response, so further headers must be set before it is called.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { gzipSync } from 'node:zlib'
import type { Values } from './call.ts'

/** A body larger than this is refused. */
const LARGEST_BODY = 210 * 1024 * 1024

export class UnreadableRequest extends Error {}

export async function readBody(
  request: IncomingMessage,
): Promise<{ values: Values; files: File[] }> {
  const chunks: Buffer[] = []
  let length = 0
  for await (const chunk of request as AsyncIterable<Buffer>) {
    length += chunk.length
    // Counted before the chunk is kept, so an oversized body stops here instead of filling memory;
    // exactly 210 MiB still passes.
    if (length > LARGEST_BODY) throw new UnreadableRequest('The body is too large')
    chunks.push(chunk)
  }
  if (!length) return { values: {}, files: [] }
  const body = Buffer.concat(chunks)
  const type = request.headers['content-type'] ?? ''
  try {
    if (/^(multipart\/form-data|application\/x-www-form-urlencoded)/i.test(type)) {
      // Awaited here because a bare promise would reject outside this try and miss the catch
      // below.
      return await readForm(body, type)
    }
    const values: unknown = JSON.parse(body.toString('utf8'))
    return { values: isRecord(values) ? values : {}, files: [] }
  } catch {
    throw new UnreadableRequest('The body cannot be read')
  }
}

async function readForm(body: Buffer<ArrayBuffer>, type: string) {
  // The multipart boundary stands in the content type, so formData needs that header to split the
  // body.
  const form = await new Response(body, { headers: { 'content-type': type } }).formData()
  const values: Values = {}
  const files: File[] = []
  for (const [name, value] of form) {
    // A repeated field name keeps its last text, and files lose their field names.
    if (typeof value === 'string') values[name] = value
    else files.push(value)
  }
  return { values, files }
}

const isRecord = (value: unknown): value is Values =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** JSON text in which addresses of the sandbox's own files, pictures and documents begin with its address. */
export const toJson = (value: unknown, origin: string) =>
  JSON.stringify(value, (_name, part: unknown) =>
    typeof part === 'string'
      ? part.replace(/(^|["'(,=])(\/(?:files|pictures|documents)\/)/g, `$1${origin}$2`)
      : part,
  )

export function sendJson(response: ServerResponse, value: unknown, status = 200) {
  const json = toJson(value, `http://${response.req.headers.host}`)
  send(response, json, 'application/json; charset=utf-8', status)
}

/** Below this size compressing saves nothing. */
const SMALLEST_COMPRESSED = 1000

/** Longer texts travel compressed. */
export function send(
  response: ServerResponse,
  content: string | Uint8Array,
  type: string,
  status = 200,
) {
  response.setHeader('content-type', type)
  // Only "text" is tied to the start of the type, so image/svg+xml counts as text too.
  const isLongText = /^text|json|xml/.test(type) && content.length >= SMALLEST_COMPRESSED
  if (!isLongText || !/\bgzip\b/.test(response.req.headers['accept-encoding'] ?? '')) {
    response.writeHead(status).end(content)
    return
  }
  response.writeHead(status, { 'content-encoding': 'gzip' }).end(gzipSync(content))
}

/** Sends a file, or the part of it that the request asks for: players seek by such parts. */
export function sendFile(response: ServerResponse, content: Uint8Array, type: string) {
  response.setHeader('accept-ranges', 'bytes')
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(response.req.headers.range ?? '') ?? []
  if (!first && !last) return send(response, content, type)
  const size = content.length
  // Without a first position the last one is a length: "bytes=-500" of 2000 bytes gives 1500 to
  // 1999.
  const start = first ? Number(first) : Math.max(0, size - Number(last))
  const end = first && last ? Math.min(Number(last), size - 1) : size - 1
  // A start beyond the last byte cannot be served; an empty file, whose end is -1, also lands
  // here.
  if (start > end) {
    response.setHeader('content-range', `bytes */${size}`)
    return send(response, '', type, 416)
  }
  response.setHeader('content-range', `bytes ${start}-${end}/${size}`)
  send(response, content.subarray(start, end + 1), type, 206)
}
