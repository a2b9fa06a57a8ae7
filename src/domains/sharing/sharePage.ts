import settings from '@settings'
import { MP_ENV } from '@/common/constants'
import { hasMessenger, shareToMessenger } from '@/runtime/messenger'
import { shareWithSystem } from '@/runtime/sharing'
import { platform } from '@/runtime/system'

interface SharedPage {
  title: string
  picture: string
  /** The page of the app. */
  address: string
  /** The page of the messenger's mini-program, where it has another address. */
  path?: string
  /** For messengers without mini-programs. */
  webUrl?: string
}

/** Where others find a page of the app: a browser has it beside its own. */
const linkTo = (address: string) =>
  platform === 'web' ? `${location.origin}${address}` : `${settings.shareSite.url}/#${address}`

/** Sends friends a card that opens a page, or its link where there is no messenger. */
export async function sharePage({ title, picture, address, path, webUrl }: SharedPage) {
  const page = {
    id: settings.messengerMiniProgramId,
    path: path ?? address.slice(1),
    type: MP_ENV,
    webUrl: webUrl ?? settings.officialSite,
  }
  const sharing = hasMessenger()
    ? shareToMessenger('session', { title, imageUrl: picture, miniProgram: page })
    : shareWithSystem({ title, text: title, url: linkTo(address) })
  await sharing.catch((reason: unknown) => console.log('分享未完成', reason))
}
