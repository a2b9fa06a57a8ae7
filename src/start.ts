import './look/index.css'
import { createApp } from 'vue'
import App from './App.vue'
import { attachMembers } from './launch/appMembers'
import { config } from './common/config'
import { addGlobalComponents } from './launch/globalComponents'
import { ownGym } from './domains/venues/ownGym'
import { makeHandle } from './development/handle'
import { launch, openLinkedPage, proveFiles } from './launch'
import NoNetwork from './packageB/nonetwork/nonetwork.vue'
import Home from './pages/index/index.vue'
import { hearBackKey } from './runtime/backKey'
import { collectHooks } from './pageKit/definePage'
import { keepPage } from './runtime/findPage'
import { holdBusyButtons } from './runtime/busyButtons'
import { followControls } from './runtime/kitControls'
import { followSheets } from './runtime/sheets'
import { storage } from './runtime/storage'
import { measureSwipes } from './runtime/swipes'
import { stopStrayTaps } from './runtime/tapHold'
import { settleTypedText } from './runtime/typedText'
import { platform } from './runtime/system'
import { store } from './store'

/** Opens the first page; nothing before it waits for the network. */
export async function start(): Promise<void> {
  if (!config.DEBUG) console.log = () => {}

  const app = createApp(App)
  // Else a fault would stop all that is drawn together with it.
  app.config.errorHandler = (error) => console.error(error)
  collectHooks(app)
  attachMembers(app)
  followControls(app)
  followSheets()
  measureSwipes()
  addGlobalComponents(app)
  app.use(store)
  if (platform === 'ios') void import('./runtime/textSize').then((size) => size.takeTextSize())
  stopStrayTaps()
  hearBackKey()
  holdBusyButtons()
  settleTypedText()
  ownGym.hide()
  // Whoever ended the app at the login page no longer wants to go on from there.
  storage.remove('loginThenJumpUrl')
  if (__DEVELOPMENT__) window.lanling = makeHandle()
  keepPage('pages/index/index', Home)
  keepPage('packageB/nonetwork/nonetwork', NoNetwork)
  proveFiles()
  await openLinkedPage()
  app.mount('#app')
  launch()
}
