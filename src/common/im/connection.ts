import { markRaw } from 'vue'
import { config } from '@/common/config'
import { setBadge } from '@/runtime/badge'
import { networkType, watchNetwork, type NetworkType } from '@/runtime/network'
import { clearNotices } from '@/runtime/push'
import { openSocket } from '@/runtime/socket'
import { storage } from '@/runtime/storage'
import { removeTabBadge } from '@/runtime/tabBadges'
import { saveConversationList } from './conversations'
import { login } from './login'
import { forgetChats, putAwayChats, takeUpMember } from './member'
import { receiveFrame } from './receiveFrame'
import { sendMsg } from './sendFrame'
import { SocketStatus, state } from './state'
import { MESSAGE_TAB } from './types'

const KEEP_ALIVE = 5000
const LONGEST_SILENCE = 15_000
const RETRY = 3000

let stopWatchingNetwork: (() => void) | undefined

/** Starts the chat with the stored login, or logs that in on the connection that there is. */
export function init(): void {
  stopWatchingNetwork ??= watchNetwork(followNetwork)
  void networkType().then((type) => (state.networkConnected = type !== 'none'))
  takeUpMember()
  connect()
}

/** The member leaves this phone, or somebody else uses it now. */
export function logout(): void {
  endLogin()
  forgetChats()
}

/** The login ran out: the chats wait for the member to come back. */
export function suspend(): void {
  saveConversationList()
  endLogin()
  putAwayChats()
}

function endLogin(): void {
  setBadge(0)
  clearNotices()
  removeTabBadge(MESSAGE_TAB)
  state.currentUserId = 0
  state.currentUserToken = null
  disconnect()
}

/** The connection lives while the app is in front, and while a picker covers it for a moment. */
export function updateFront(front: boolean): void {
  state.front = front
  if (!front) {
    keepDrafts()
    if (!state.choosing) disconnect()
    return
  }
  const isBackFromPicker = state.choosing
  state.choosing = false
  if (!isBackFromPicker || !state.socket) init()
}

/** The phone may end an app that is out of sight. */
function keepDrafts(): void {
  saveConversationList()
  void storage.written()
}

export function updateChoosing(choosing: boolean): void {
  state.choosing = choosing
}

function followNetwork(type: NetworkType): void {
  state.networkConnected = type !== 'none'
  if (!state.networkConnected) disconnect()
  else if (state.front) connect()
}

function connect(): void {
  clearTimeout(state.retryTimer)
  if (state.socket) {
    if (state.currentUserToken) login()
    return
  }
  state.socketStatus = SocketStatus.connecting
  try {
    const socket: WebSocket = markRaw(
      openSocket(config.imHost, {
        open: () => state.socket === socket && opened(),
        message: (text) => state.socket === socket && receiveFrame(text),
        close: () => state.socket === socket && closed(),
      }),
    )
    state.socket = socket
  } catch {
    state.socketStatus = SocketStatus.none
  }
}

function opened(): void {
  state.socketStatus = SocketStatus.open
  if (state.currentUserToken) login()
  state.lastHeartBeatTime = performance.now()
  state.heartBeatChecker = setInterval(keepAlive, KEEP_ALIVE)
}

function keepAlive(): void {
  if (performance.now() - state.lastHeartBeatTime > LONGEST_SILENCE) disconnect()
  else sendMsg({ type: 'pong' })
}

/** Does not wait for the service's farewell, which never comes over a dead connection. */
function disconnect(): void {
  const { socket } = state
  if (!socket) return
  closed()
  socket.close()
}

function closed(): void {
  clearInterval(state.heartBeatChecker)
  state.socket = undefined
  state.socketStatus = SocketStatus.closed
  clearTimeout(state.retryTimer)
  state.retryTimer = setTimeout(() => {
    if (state.front && state.networkConnected) connect()
  }, RETRY)
}
