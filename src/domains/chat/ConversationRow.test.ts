// @vitest-environment happy-dom
import { createApp, nextTick } from 'vue'
import { expect, test, vi } from 'vitest'
import { emptyConversation } from '@/common/im/state'
import { today } from '@/pageKit/today'
import ConversationRow from './ConversationRow.vue'

test('what was said yesterday evening bears its day once midnight has passed', async () => {
  vi.useFakeTimers({ now: new Date(2026, 11, 24, 23, 50) })
  today.value = '2026-12-24'
  const host = document.createElement('div')
  const conversation = { ...emptyConversation(), lastMsgTime: Date.now() / 1000 }
  createApp(ConversationRow, { conversation })
    .component('Picture', { render: () => null })
    .mount(host)
  expect(host.textContent).toContain('23:50')
  vi.setSystemTime(new Date(2026, 11, 25, 0, 1))
  today.value = '2026-12-25'
  await nextTick()
  expect(host.textContent).toContain('12/24')
})
