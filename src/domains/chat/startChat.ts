/*
 * Leads from a page into a chat, sending the page's card first if it has one. The page's `opening`
 * guard spans both steps and is freed here only where no chat opens.
 */
import type { ComponentPublicInstance } from 'vue'
import { im } from '@/common/im'
import { sharedMethods } from '@/common/mixinWebSite'
import { cardPositions, type ChatCard } from '@/domains/sharing/shareData'
import type { SubmitGuard } from '@/pageKit/submitGuard'
import { isInFront } from '@/runtime/pages'
import { hideLoading, showLoading } from '@/runtime/prompts'

/** Opens a chat in the page's place; a card that the page brings goes there first, or the page stays. */
export function startChat(
  page: ComponentPublicInstance & { opening: SubmitGuard; card: Partial<ChatCard> },
  fid: number,
  group: boolean,
): Promise<void> {
  const { opening, card } = page
  return opening.run(async () => {
    if (card.id) {
      const share = cardPositions(card as ChatCard)
      showLoading('正在发送')
      // The loading sign goes away even if sending rejects.
      const isSent = await im
        .commit('sendShareMsg', { fid, content: '分享', group, share })
        .finally(hideLoading)
      if (!isSent) return opening.free()
    }
    // Sending takes time, and the member may have left the page meanwhile; a redirect would then
    // replace another page.
    if (isInFront(page)) sharedMethods.openChat(fid, fid, { isGroup: group, redirect: true })
    else opening.free()
  })
}
