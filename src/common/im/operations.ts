import { removeConversation, saveConversationList } from './conversations'
import { init, logout, suspend, updateChoosing, updateFront } from './connection'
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
import { readMsg, updateUnread } from './unread'

/** What the chat can be asked to do, by name. */
export const operations = {
  init,
  login,
  logout,
  suspend,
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
