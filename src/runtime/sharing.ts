import { Share } from '@capacitor/share'
import { writeClipboard } from './clipboard.ts'
import { hasMessenger } from './messenger.ts'
import { showToast } from './prompts.ts'

export interface SystemShare {
  title?: string
  text?: string
  url?: string
  /** Local paths; only the phones' share sheets take them. */
  files?: string[]
}

export interface ShareService {
  id: string
  name: string
}

/** Opens the share sheet; a device without one copies the text. Rejects when the user leaves it. */
export async function shareWithSystem(share: SystemShare): Promise<'shared' | 'copied'> {
  if ((await Share.canShare()).value) {
    await Share.share(share)
    return 'shared'
  }
  await writeClipboard([share.text, share.url].filter(Boolean).join(' '))
  void showToast('已复制，可粘贴分享')
  return 'copied'
}

/** What the device can share to. */
export async function shareServices(): Promise<ShareService[]> {
  const { value: hasSheet } = await Share.canShare()
  return [
    ...(hasMessenger() ? [{ id: 'weixin', name: '微信' }] : []),
    ...(hasSheet ? [{ id: 'system', name: '系统分享' }] : []),
  ]
}
