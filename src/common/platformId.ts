import settings from '@settings'
import { config } from './config'

/** What the back end calls each city's app, by environment. */
const platformIds = {
  development: { chengyu: 2, taoxi: 1 },
  production: { chengyu: 11, taoxi: 1 },
}

/** The id of this app, which every request carries. */
export function PLATFORM_ID(): number {
  const environment = config.host === settings.developmentHost ? 'development' : 'production'
  return platformIds[environment].chengyu
}
