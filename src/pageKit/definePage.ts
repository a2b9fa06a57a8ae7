import { defineComponent, type App, type ComponentOptions } from 'vue'
import { pageMixin } from '@/common/mixinWebSite'
import type { PageQuery } from '@/runtime/address'
import type { PageHook } from '@/runtime/pages'

declare module 'vue' {
  interface ComponentCustomOptions {
    /** The page is being opened with this query. */
    load?(query: PageQuery): void
    /** The page comes to the front, also when the app does. */
    show?(): void
    /** The page has been drawn for the first time. */
    ready?(): void
    hide?(): void
    /** The page is closed for good. */
    unload?(): void
    /** The user pulled the page down; `pageOf(this)!.refreshing = false` ends the indicator. */
    pullDownRefresh?(): void
    reachBottom?(): void
    pageScroll?(position: { scrollTop: number }): void
    /** A button of the title bar was tapped. */
    barButton?(button: { index: number }): void
    /** The back key was pressed; true keeps the page open. */
    backPress?(): boolean | void
  }
}

const hooks: PageHook[] = [
  'load',
  'show',
  'ready',
  'hide',
  'unload',
  'pullDownRefresh',
  'reachBottom',
  'pageScroll',
  'barButton',
  'backPress',
]

/** Lets a page and its mixins each have their own handler of a hook. */
export function collectHooks(app: App): void {
  for (const hook of hooks) {
    app.config.optionMergeStrategies[hook] = (earlier, handler) =>
      handler ? [...((earlier as unknown[]) ?? []), handler] : earlier
  }
}

/** Makes a page, or a component of ours, with the members that all of them share. */
export const definePage = ((options: ComponentOptions) =>
  defineComponent({
    ...options,
    mixins: [pageMixin, ...(options.mixins ?? [])],
  })) as typeof defineComponent
