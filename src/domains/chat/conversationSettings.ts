import { answerOf, refusalOf, type ApiResponse } from '@/common/answers'
import { config } from '@/common/config'
import { im, type Conversation } from '@/common/im'
import { request } from '@/common/request'
import { showToast } from '@/runtime/prompts'
import { isMuted } from './conversationNames'
import { isInGroup } from './joinChatGroup'

/**
 * Changes how the member keeps a chat, and shows what the service says; the chat's lists then bring the
 * new state, also where the answer was lost. Rejects with the reason of a refusal.
 */
async function change(url: string, data: Record<string, unknown>): Promise<void> {
  try {
    const answer = answerOf(await request.post(url, data))
    const { code, msg } = (answer ?? {}) as ApiResponse
    if (code !== 1) throw refusalOf(answer as ApiResponse)
    if (msg) void showToast(msg)
  } finally {
    im.commit('updateUnread')
  }
}

/** Turns the alerts of a chat off, or on again. */
export const switchAlerts = (conversation: Conversation): Promise<void> => {
  const { id, isGroup } = conversation
  const status = isMuted(conversation) ? 1 : 0
  return isGroup
    ? change(config.chatGroupDisturb, { group_id: id, friend_id: 0, status })
    : change(config.chatSetDisturb, { group_id: 0, friend_id: id, status })
}

export const isBlocked = ({ user }: Conversation) => Number(user.is_block) === 1

export const switchBlock = (conversation: Conversation): Promise<void> =>
  change(config.chatSetBlock, {
    friend_id: conversation.id,
    status: isBlocked(conversation) ? 0 : 1,
  })

/** Also takes away the chat of a group that the member is no longer in. */
export async function leaveGroup(conversation: Conversation): Promise<void> {
  try {
    await change(config.chatGroupExit, { group_id: conversation.id })
  } catch (reason) {
    if (await isInGroup(conversation.id)) throw reason
  }
  void im.commit('readMsg', { cid: conversation.id, isGroup: true })
  im.commit('removeConversation', conversation)
}
