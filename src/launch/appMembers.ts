/*
 * Collects the helpers that pages and components reach by `this`, and types them for Vue. One
 * object is the source of both: its type extends Vue's component properties, and its values are
 * copied to the app's global properties.
 */
import settings from '@settings'
import type { App } from 'vue'
import type { Store } from 'vuex'
import { api } from '@/common/api'
import { config } from '@/common/config'
import { enums } from '@/common/enums'
import * as filters from '@/values/filters'
import { im } from '@/common/im'
import { sharedMethods, type PageMembers } from '@/common/mixinWebSite'
import { permission } from '@/common/permission'
import { getBackgroundImageFullUrl } from '@/common/tool/pictures'
import { request } from '@/common/request'
import { tool } from '@/common/tool'
import * as tool_time from '@/common/tool_time'
import { stepCounter } from '@/runtime/stepCounter'
import { app as appInfo } from '@/runtime/system'
import type { RootState } from '@/store'

/**
 * Later entries win: a name listed below replaces the same name from the filters or shared
 * methods.
 */
const members = {
  ...filters,
  ...sharedMethods,
  $config: config,
  $api: api,
  $tool: tool,
  $tool_time: tool_time,
  $enum: enums,
  $permission: permission,
  $R: request,
  $im: im,
  stepCounter,
  Image: getBackgroundImageFullUrl,
  __COMPANY__: appInfo.name,
  VERSION: appInfo.version,
  website: settings.website,
  visible: false,
  /** Keeps a page that slips into a request or a log from being walked through. */
  toJSON: () => undefined,
}

/**
 * `website` is still attached at run time; its type is merely not taken from here.
 */
type AppMembers = Omit<typeof members, 'website'>

declare module 'vue' {
  interface ComponentCustomProperties extends AppMembers, PageMembers {
    $store: Store<RootState>
  }
}

/** Gives every page and component the members that it reaches by `this`. */
export function attachMembers(app: App): void {
  // A shallow copy made once: replacing an entry of `members` afterwards does not reach the app.
  Object.assign(app.config.globalProperties, members)
}
