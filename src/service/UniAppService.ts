import type { ShareService } from '@/runtime/sharing'
import * as contacts from './device/contacts'
import * as media from '@/common/tool/media'
import * as pageHelpers from './device/pageHelpers'
import * as payment from './device/payment'
import * as places from './device/places'
import * as scanning from './device/scanning'
import * as screenshot from './device/screenshot'
import {
  Plus_GetServices,
  Plus_SendWithSystem,
  ShareHelper,
  ShareWithSystem,
} from './device/sharing'

/** What the phone can do, for pages and services. */
export const UniAppService = {
  ...media,
  ...payment,
  ...places,
  ...scanning,
  ...screenshot,
  ...contacts,
  ...pageHelpers,
  ShareWithSystem,
  Plus_GetServices,
  Plus_SendWithSystem,

  Share: new ShareHelper(),
  /** What the phone can share to, once it has been asked for. */
  ServiceList: undefined as ShareService[] | undefined,
  /** A page that called `OnKeyboardHeightChange` hears the keyboard here. */
  onKeyboardHeightChange: undefined as ((height: number) => void) | undefined,
}
