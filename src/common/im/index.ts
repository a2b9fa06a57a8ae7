import { onLoginChange } from '@/common/login'
import { loadLazily } from '@/runtime/lazyCode'
import { pause } from '@/runtime/pause'
import type { operations } from './operations'
import { state } from './state'

export { awaitsChats, SocketStatus, watchMember } from './state'
export * from './types'

type Operations = typeof operations

/** After this time code that did not come is asked for again. */
const RETRY = 3000

let loaded: Operations | undefined
let loading: Promise<Operations> | undefined

async function load(): Promise<Operations> {
  while (!loaded) {
    const found = await loadLazily(() => import('./operations')).catch(() => undefined)
    if (found) loaded = found.operations
    else await pause(RETRY)
  }
  return loaded
}

/**
 * The chat: one connection and the member's conversations. Pages read the state and run operations:
 *
 *     this.$im.state.currentConversation.msgList
 *     this.$im.commit('changeConversation', { id, user_id: id, isGroup: true })
 *     const arrived = await this.$im.commit('sendTextMsg', { fid, content, group })
 *
 * The first screen does not wait for the code of the operations: they run in their order once it is here.
 */
export const im = {
  state,
  commit<Name extends keyof Operations>(
    name: Name,
    ...values: Parameters<Operations[Name]>
  ): ReturnType<Operations[Name]> {
    const run = (all: Operations) => (all[name] as (...values: unknown[]) => unknown)(...values)
    loading ??= load()
    return (loaded ? run(loaded) : loading.then(run)) as ReturnType<Operations[Name]>
  },
}

const answers = { renewed: 'updateToken', ended: 'suspend', another: 'logout' } as const

onLoginChange((change) => {
  // The login page connects the chat, once it has led on.
  if (change !== 'begun') void im.commit(answers[change])
})
