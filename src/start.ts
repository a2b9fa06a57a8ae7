import './styles/index.css'
import { createApp } from 'vue'
import App from './App.vue'
import { attachMembers } from './appMembers'
import { config } from './common/config'
import { hearBackKey } from './runtime/backKey'
import { collectHooks } from './runtime/definePage'
import { openFirstPage } from './runtime/firstPage'
import { store } from './store'

if (!config.DEBUG) console.log = () => {}

const app = createApp(App)
collectHooks(app)
attachMembers(app)
app.use(store)
hearBackKey()
void openFirstPage().then(() => app.mount('#app'))

if (config.DEBUG) void import('./runtime/testHandle')
