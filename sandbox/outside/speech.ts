/*
 * Issues a fixed token and turns text into a WAV file of short tones. A caller first fetches the
 * token, then sends it with the text; speech checks both and lets sound build the audio.
 */
import type { ServerResponse } from 'node:http'
import type { Call } from '../call.ts'
import { send, sendJson } from '../messages.ts'

const TOKEN = 'sandbox-speech'
const RATE = 8000
/** Seconds that a character takes. */
const SYLLABLE = 0.16
const PITCHES = [262, 294, 330, 392, 440]

/** Speaks in tones, one for each character: enough to hear when the app says something, and how much. */
export function speech(call: Call, response: ServerResponse, path: string): void {
  if (path === '/oauth/2.0/token') {
    if (!call.text('client_id') || !call.text('client_secret')) {
      return sendJson(response, { error: 'invalid_client' }, 401)
    }
    return sendJson(response, { access_token: TOKEN, expires_in: 2_592_000 })
  }
  const text = decodeURIComponent(call.text('tex'))
  if (call.text('tok') !== TOKEN || !text) {
    return sendJson(response, { err_no: 502, err_msg: 'authentication failed.' })
  }
  send(response, sound(text), 'audio/wav')
}

export function sound(text: string): Buffer {
  // Spreading splits by code point, so an emoji made of two UTF-16 units is still one tone.
  const samples = [...text].flatMap((letter) => {
    const pitch = PITCHES[letter.codePointAt(0)! % PITCHES.length]!
    return Array.from({ length: RATE * SYLLABLE }, (_, index) => {
      // Falls from 1 towards 0 over the 1280 samples, which sets equal neighbouring tones apart.
      const fading = 1 - index / (RATE * SYLLABLE)
      // Eight-bit samples are unsigned with silence at 128, so values stay within 78 to 178.
      return 128 + Math.round(50 * fading * Math.sin((2 * Math.PI * pitch * index) / RATE))
    })
  })
  const header = Buffer.alloc(44)
  header.write('RIFF', 0)
  // The size leaves out the first 8 of the 44 header bytes.
  header.writeUInt32LE(36 + samples.length, 4)
  header.write('WAVEfmt ', 8)
  header.writeUInt32LE(16, 16)
  header.writeUInt16LE(1, 20)
  header.writeUInt16LE(1, 22)
  header.writeUInt32LE(RATE, 24)
  header.writeUInt32LE(RATE, 28)
  header.writeUInt16LE(1, 32)
  header.writeUInt16LE(8, 34)
  header.write('data', 36)
  header.writeUInt32LE(samples.length, 40)
  return Buffer.concat([header, Buffer.from(samples)])
}
