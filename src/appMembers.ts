import settings from '@settings'
import type { App } from 'vue'
import type { Store } from 'vuex'
import { config } from './common/config'
import { im } from './common/im'
import type { PageMembers } from './common/mixinWebSite'
import { permission } from './common/permission'
import { request } from './common/request'
import { tool } from './common/tool'
import { app as appInfo } from './runtime/system'
import type { RootState } from './store'

const members = {
  $config: config,
  $tool: tool,
  $permission: permission,
  $R: request,
  $im: im,
  __COMPANY__: appInfo.name,
  VERSION: appInfo.version,
  website: settings.website,
  visible: false,
  /** Keeps a page that slips into a request or a log from being walked through. */
  toJSON: () => undefined,
}

type AppMembers = Omit<typeof members, 'website'>

declare module 'vue' {
  interface ComponentCustomProperties extends AppMembers, PageMembers {
    $store: Store<RootState>
  }
}

/** Gives every page the members that it reaches by `this`. */
export function attachMembers(app: App): void {
  Object.assign(app.config.globalProperties, members)
}
