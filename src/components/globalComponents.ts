import type { App } from 'vue'
import Icon from './look/Icon.vue'
import nodata from './nodata.vue'
import universalskeletonscreen from './universalskeletonscreen.vue'

declare module 'vue' {
  interface GlobalComponents {
    Icon: typeof Icon
    nodata: typeof nodata
    universalskeletonscreen: typeof universalskeletonscreen
  }
}

/** Registers the components that every page may use without importing them. */
export function addGlobalComponents(app: App): void {
  app.component('Icon', Icon)
  app.component('nodata', nodata)
  app.component('universalskeletonscreen', universalskeletonscreen)
}
