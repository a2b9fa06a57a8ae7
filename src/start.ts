import './styles/index.css'
import { createApp } from 'vue'
import App from './App.vue'
import { attachMembers } from './appMembers'
import { config } from './common/config'
import { addGlobalComponents } from './components/globalComponents'
import { inFrame } from './runtime/desktopFrame'
import { hearBackKey } from './runtime/backKey'
import { collectHooks } from './runtime/definePage'
import { openFirstPage } from './runtime/firstPage'
import { followKeyboard } from './runtime/keyboard'
import { store } from './store'
import { launch } from './launch'

if (!config.DEBUG) console.log = () => {}

const app = createApp(App)
collectHooks(app)
attachMembers(app)
addGlobalComponents(app)
app.use(store)
hearBackKey()
followKeyboard()
void openFirstPage().then(() => {
  app.mount('#app')
  launch()
})

// The controls hear touches only.
if (inFrame) void import('@vant/touch-emulator')
if (__DEVELOPMENT__) void import('./development/handle')
