/*
 * Runs the chat against a fake socket and a mocked request function, so that tests play the
 * service's side of both. `startChat` has to come first, with fake timers on and `sendRequest`
 * mocked by the test. After that, `answers` decides what requests return, `receive` delivers
 * frames, and `sentFrames` and `askedOf` show what went out.
 */
import { vi } from 'vitest'
import { config } from '@/common/config'
import { sendRequest } from '@/runtime/http'
import { storage } from '@/runtime/storage'
import { im, type ChatMessage } from '.'

/** Stands in for the platform's sockets; the latest one is the chat's connection. */
class TestSocket {
  static latest: TestSocket
  /**
   * Keeps growing across tests, since `startChat` does not reset it: compare it before and after a
   * step.
   */
  static count = 0
  sent: Record<string, unknown>[] = []
  onopen?: () => void
  onmessage?: (message: { data: string }) => void
  onclose?: () => void
  /**
   * Calls `onclose` at once, within `close` itself, where a real socket reports it later.
   */
  close = () => this.onclose?.()
  send = (text: string) => void this.sent.push(JSON.parse(text))
  constructor() {
    TestSocket.latest = this
    TestSocket.count++
  }
}
vi.stubGlobal('WebSocket', TestSocket)

export const connectionCount = () => TestSocket.count
export const connection = () => TestSocket.latest
export const sentFrames = () => connection().sent
export const receiveText = (data: string) => connection().onmessage!({ data })
export const receive = (data: object, code = 1, msg = '') =>
  receiveText(JSON.stringify({ code, msg, data }))

type Answer = (query: Record<string, unknown>) => unknown

/** What the chat service answers, by address; no answer counts as a failure. */
export const answers = new Map<string, Answer>()

/** What was asked of an address. */
export const askedOf = (address: string) =>
  vi
    .mocked(sendRequest)
    .mock.calls.flatMap(([{ url, data = {} }]) => (url === address ? [data] : []))

/** Starts the chat afresh for member 1, connected. */
export async function startChat(): Promise<void> {
  await im.commit('logout')
  storage.clear()
  storage.set('token', 'secret')
  storage.set('resetToken_time', Date.now())
  storage.set('user_info', { id: 1 })
  answers.clear()
  answers.set(config.chatFriendList, () => [])
  answers.set(config.chatGroupList, () => [])
  // Also forgets earlier calls, so `askedOf` counts from here.
  vi.mocked(sendRequest).mockReset()
  vi.mocked(sendRequest).mockImplementation(async ({ url, data = {} }) => {
    // Looked up at each request, so a test may change an answer after the start.
    const content = await answers.get(url)?.(data)
    const answer =
      content === undefined ? { code: 0, msg: '', data: null } : { code: 1, msg: '', data: content }
    return { statusCode: 200, data: answer, header: {} }
  })
  im.commit('updateFront', true)
  await vi.advanceTimersByTimeAsync(0)
  connection().onopen!()
}

/** The texts of the open chat. */
export const shownTexts = () => im.state.currentConversation.msgList.map(({ content }) => content)

/**
 * The number doubles as the time: `message(5)` is newer than `message(4)`.
 */
export const message = (message_id: number | string, more: Partial<ChatMessage> = {}) => ({
  message_id,
  message_type: 0,
  content: `第${message_id}条`,
  create_time: Number(message_id),
  ...more,
})
