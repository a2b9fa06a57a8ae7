/** False in builds for production, which leave out what stands behind it. */
declare const __DEVELOPMENT__: boolean

declare module '*.vue' {
  import type { DefineComponent } from 'vue'
  const component: DefineComponent
  export default component
}

declare module '@vant/touch-emulator'
/** The app's version, from package.json. */
declare const __VERSION__: string
