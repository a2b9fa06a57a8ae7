import type { App, ComponentPublicInstance } from 'vue'

type Hook = 'created' | 'mounted' | 'updated' | 'unmounted'

const hearers: Record<string, Partial<Record<Hook, (control: never) => void>>[]> = {}

/** Adds hooks to each control of the kit with this name ("van-popup") that is built from now on. */
export function followControl<Control extends ComponentPublicInstance>(
  name: string,
  hooks: Partial<Record<Hook, (control: Control) => void>>,
): void {
  ;(hearers[name] ??= []).push(hooks)
}

/** The one place that hears every component of the app. */
export function followControls(app: App): void {
  const handOn = (hook: Hook) =>
    function (this: ComponentPublicInstance) {
      for (const hooks of hearers[this.$options.name!] ?? []) hooks[hook]?.(this as never)
    }
  app.mixin({
    created: handOn('created'),
    mounted: handOn('mounted'),
    updated: handOn('updated'),
    unmounted: handOn('unmounted'),
  })
}
