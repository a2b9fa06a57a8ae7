import type { CapacitorConfig } from '@capacitor/cli'
import { appId } from './settings/appId'

const config: CapacitorConfig = {
  appId,
  appName: '澜翎运动',
  webDir: 'dist',
  // With the newer bridge, positions stop five minutes after the screen has gone dark.
  android: { useLegacyBridge: true, minWebViewVersion: 111 },
  server: { errorPath: 'cannot-open.html' },
  plugins: {
    // The back end lives on other origins, which only the phone's own requests may reach.
    CapacitorHttp: { enabled: true },
    // New files that do not say within this time that they work give way to the shell's own.
    LiveUpdate: { readyTimeout: 30_000, autoDeleteBundles: true },
  },
}

export default config
