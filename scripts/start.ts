import { sandboxOf } from './ports.ts'
import { findRunningApp, noteRunningApp } from './runningApp.ts'
import { startServers } from './servers.ts'

const running = await findRunningApp()
const app = await startServers()
if (!running) noteRunningApp(app)

console.log(`
  The app runs at ${app}
  Its sandbox back end at ${sandboxOf(app)}
`)
