import type { CapacitorConfig } from '@capacitor/cli'
import { appId } from './settings/appId'

const config: CapacitorConfig = {
  appId,
  appName: '澜翎运动',
  webDir: 'dist',
  plugins: {
    // The back end lives on other origins, which only the phone's own requests may reach.
    CapacitorHttp: { enabled: true },
  },
}

export default config
