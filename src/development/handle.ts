import { api } from '@/common/api'
import { config } from '@/common/config'
import { im } from '@/common/im'
import { checkoutAddress } from '@/domains/paying/checkout'
import { bus } from '@/runtime/bus'
import { endWork } from '@/runtime/memberPages'
import * as pages from '@/runtime/pages'
import { requestPayment } from '@/runtime/payment'
import { choosePlace, openPlace } from '@/runtime/map/placeChooser'
import { simulation } from '@/runtime/simulation'
import { storage } from '@/runtime/storage'
import { holdsTaps } from '@/runtime/tapHold'

/**
 * What browser tests, the console and the panel may reach of the app; production builds lack it. Every
 * element leads to the window, and so to this type: it is written out, not inferred.
 */
interface Handle {
  api: typeof api
  bus: typeof bus
  config: typeof config
  im: typeof im
  simulation: typeof simulation
  storage: typeof storage
  holdsTaps: typeof holdsTaps
  endWork: typeof endWork
  services(): Promise<
    typeof import('@/service/MineService') &
      typeof import('@/service/MotionCircleService') &
      typeof import('@/service/MotionClubService')
  >
  device(): Promise<typeof import('@/service/UniAppService').UniAppService>
  checkoutAddress: typeof checkoutAddress
  choosePlace: typeof choosePlace
  openPlace: typeof openPlace
  requestPayment: typeof requestPayment
  routeScannedText(text: string): Promise<void>
}

declare global {
  interface Window {
    lanling?: typeof pages & Handle
  }
}

export const makeHandle = (): Window['lanling'] => ({
  ...pages,
  api,
  bus,
  config,
  im,
  simulation,
  storage,
  holdsTaps,
  endWork,
  /** They come when they are asked for, as in the app. */
  services: async () => ({
    ...(await import('@/service/MineService')),
    ...(await import('@/service/MotionCircleService')),
    ...(await import('@/service/MotionClubService')),
  }),
  device: async () => (await import('@/service/UniAppService')).UniAppService,
  checkoutAddress,
  choosePlace,
  openPlace,
  requestPayment,
  routeScannedText: async (text) =>
    (await import('@/common/tool/scanRouter')).routeScannedText(text),
})
