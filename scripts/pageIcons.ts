import type { Plugin } from 'vite'
import { icons } from '../src/look/icons.ts'

const text = /(["'`])([a-z][a-z0-9-]*)\1/g
const ownCode = /\/(src|tests)\/(?!look\/icons\.ts)/

/** An icon comes with the code that names it, so that the first load does not carry those of all pages. */
export const pageIcons: Plugin = {
  name: 'page-icons',
  enforce: 'post',
  transform(code, id) {
    if (!ownCode.test(id) || id.includes('/node_modules/') || /type=style|\.css/.test(id)) return
    const named = [...code.matchAll(text)].map(([, , name]) => name)
    const used = Object.entries(icons).filter(([name]) => named.includes(name))
    if (!used.length) return
    const pictures = JSON.stringify(Object.fromEntries(used))
    return {
      code: `import { addIcons as __addIcons } from '@/look/pageIcons'\n__addIcons(${pictures})\n${code}`,
      map: null,
    }
  },
}
