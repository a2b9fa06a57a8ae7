import { askProvider, hasProviders } from './providers.ts'

const MESSENGER = '微信'

/** Where a share goes: into a chat or to the timeline. */
export type ShareScene = 'session' | 'timeline'

interface MessengerShare {
  title: string
  summary?: string
  imageUrl?: string
  /** The web page that the card opens. */
  href?: string
  /** The video that the card plays. */
  mediaUrl?: string
  /** Opens a page of a mini-program instead of a web page. */
  miniProgram?: {
    id: string
    path: string
    /** 0: the released version; 2: the one under test. */
    type: number
    /** For messengers without mini-programs. */
    webUrl: string
  }
}

const scenes: Record<ShareScene, string> = { session: '分享给好友', timeline: '分享到朋友圈' }

/** Whether the messenger can be opened from here. */
export const hasMessenger = () => hasProviders

/** The code with which the back end asks the messenger who the user is. */
export async function requestMessengerCode(): Promise<string> {
  await askProvider({ provider: MESSENGER, action: '授权登录' })
  return `sandbox-${crypto.randomUUID()}`
}

/** Hands a card to the messenger; rejects unless the user sends it. */
export async function shareToMessenger(scene: ShareScene, share: MessengerShare): Promise<void> {
  const { title, summary, miniProgram, mediaUrl, href } = share
  const target = miniProgram?.path ?? mediaUrl ?? href
  await askProvider({
    provider: MESSENGER,
    action: scenes[scene],
    details: [title, summary, target].filter((line) => line !== undefined),
  })
}

/** Opens the chat with the customer service of an enterprise account. */
export async function openCustomerServiceChat(service: {
  enterpriseId: string
  link: string
}): Promise<void> {
  await askProvider({ provider: MESSENGER, action: '打开官方客服会话', details: [service.link] })
}
