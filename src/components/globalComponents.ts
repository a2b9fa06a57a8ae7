import { defineAsyncComponent, type App } from 'vue'
import type enjoy from './enjoy.vue'
import Icon from './look/Icon.vue'
import nodata from './nodata.vue'
import type reinfolist from './reinfolist.vue'
import type RunkList from './RunkList.vue'
import type share from './share.vue'
import universalskeletonscreen from './universalskeletonscreen.vue'

declare module 'vue' {
  interface GlobalComponents {
    enjoy: typeof enjoy
    Icon: typeof Icon
    nodata: typeof nodata
    reinfolist: typeof reinfolist
    RunkList: typeof RunkList
    share: typeof share
    universalskeletonscreen: typeof universalskeletonscreen
  }
}

/** Registers the components that every page may use without importing them. */
export function addGlobalComponents(app: App): void {
  app.component(
    'enjoy',
    defineAsyncComponent(() => import('./enjoy.vue')),
  )
  app.component('Icon', Icon)
  app.component('nodata', nodata)
  app.component(
    'reinfolist',
    defineAsyncComponent(() => import('./reinfolist.vue')),
  )
  app.component(
    'RunkList',
    defineAsyncComponent(() => import('./RunkList.vue')),
  )
  app.component(
    'share',
    defineAsyncComponent(() => import('./share.vue')),
  )
  app.component('universalskeletonscreen', universalskeletonscreen)
}
