import type { Plugin } from 'vite'

/** Builds leave out what shows the store in the browser's developer tools: it would come with the first screen. */
export const noStoreTools: Plugin = {
  name: 'no-store-tools',
  apply: 'build',
  enforce: 'pre',
  transform(code, id) {
    if (!id.includes('/vuex/')) return
    return { code: code.replace('if (useDevtools)', 'if (false)'), map: null }
  },
}
