import { onLoginChange } from '@/common/login'
import { removeConversation, saveConversationList } from './conversations'
import { init, logout, updateChoosing, updateFront } from './connection'
import { clearHistory, loadHistory } from './history'
import { login, updateToken } from './login'
import { changeConversation, quitCurrentConversation } from './openConversation'
import { sendMsg } from './sendFrame'
import {
  sendAudioMsg,
  sendImageMsg,
  sendLocationMsg,
  sendShareMsg,
  sendTextMsg,
  sendVideoMsg,
} from './sendMessages'
import { state } from './state'
import { readMsg, updateUnread } from './unread'

export { awaitsChats, SocketStatus, watchMember } from './state'
export { MESSAGE_TAB, UNLISTED_GROUP } from './unread'
export * from './types'

const operations = {
  init,
  login,
  logout,
  updateFront,
  updateChoosing,
  updateToken,

  changeConversation,
  quitCurrentConversation,
  loadHistory,
  clearHistory,
  readMsg,
  updateUnread,
  removeConversation,
  _saveConversationList: saveConversationList,

  sendMsg,
  sendTextMsg,
  sendImageMsg,
  sendAudioMsg,
  sendLocationMsg,
  sendVideoMsg,
  sendShareMsg,
}

type Operations = typeof operations

/**
 * The chat: one connection and the member's conversations. Pages read the state and run operations:
 *
 *     this.$im.state.currentConversation.msgList
 *     this.$im.commit('changeConversation', { id, user_id: id, isGroup: true })
 *     if (await this.$im.commit('sendTextMsg', { fid, content, group })) this.content = ''
 */
export const im = {
  state,
  commit<Name extends keyof Operations>(
    name: Name,
    ...values: Parameters<Operations[Name]>
  ): ReturnType<Operations[Name]> {
    const run = operations[name] as (...values: unknown[]) => ReturnType<Operations[Name]>
    return run(...values)
  },
}

onLoginChange((change) => im.commit(change === 'renewed' ? 'updateToken' : 'logout'))
