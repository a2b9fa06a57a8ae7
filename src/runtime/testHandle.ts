import { bus } from './bus.ts'
import * as pages from './pages.ts'
import { requestPayment } from './payment.ts'
import { choosePlace, openPlace } from './placeChooser.ts'
import { storage } from './storage.ts'

/** What browser tests and the console may reach of the app; production builds lack it. */
const handle = { ...pages, bus, storage, choosePlace, openPlace, requestPayment }

declare global {
  interface Window {
    lanling?: typeof handle
  }
}

window.lanling = handle
