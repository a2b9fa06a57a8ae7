/*
 * Registers the shared components under the names that templates use, and declares the same names
 * for type checking. Small basics are imported outright and are there at once, while the others
 * are fetched by dynamic imports. Those others appear above as type imports, which vanish from the
 * built code and so do not pull the components into the start.
 */
import type { App } from 'vue'
import type enjoy from '@/components/enjoy.vue'
import Icon from '@/look/Icon.vue'
import nodata from '@/components/nodata.vue'
import Picture from '@/pageKit/Picture.vue'
import SignPicture from '@/pageKit/SignPicture.vue'
import type reinfolist from '@/components/reinfolist.vue'
import type RunkList from '@/components/RunkList.vue'
import type share from '@/components/share.vue'
import universalskeletonscreen from '@/components/universalskeletonscreen.vue'
import { frameDrawn } from '@/runtime/frameDrawn'
import { lazyComponent } from '@/runtime/lazyCode'

declare module 'vue' {
  // Types only: a name needs its entry here and its registration below, as neither brings about
  // the other.
  interface GlobalComponents {
    enjoy: typeof enjoy
    Icon: typeof Icon
    nodata: typeof nodata
    Picture: typeof Picture
    reinfolist: typeof reinfolist
    RunkList: typeof RunkList
    share: typeof share
    SignPicture: typeof SignPicture
    universalskeletonscreen: typeof universalskeletonscreen
  }
}

/** Registers the components that every page may use without importing them. */
export function addGlobalComponents(app: App): void {
  // The import stands inside a function, so its code is not requested by the registration itself.
  app.component(
    'enjoy',
    lazyComponent(() => import('@/components/enjoy.vue')),
  )
  app.component('Icon', Icon)
  app.component('nodata', nodata)
  app.component('Picture', Picture)
  app.component(
    'reinfolist',
    lazyComponent(() => import('@/components/reinfolist.vue')),
  )
  app.component(
    'RunkList',
    lazyComponent(() => import('@/components/RunkList.vue')),
  )
  app.component(
    'share',
    // Nobody shares what is not on the screen yet.
    lazyComponent(() => frameDrawn().then(() => import('@/components/share.vue'))),
  )
  app.component('SignPicture', SignPicture)
  app.component('universalskeletonscreen', universalskeletonscreen)
}
