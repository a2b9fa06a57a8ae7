import type { Plugin } from 'vite'

const embeddedFont = /url\(["']?data:font\/woff2[^,]*,([^)"']+)["']?\)/

/** The control kit embeds its icon font in a style; as a file of its own it does not hold up the first screen. */
export const iconFont: Plugin = {
  name: 'icon-font',
  apply: 'build',
  enforce: 'pre',
  transform(style, id) {
    const [address, content] = (id.includes('/vant/es/icon/') && embeddedFont.exec(style)) || []
    if (!address || !content) return
    const name = 'controls.woff2'
    this.emitFile({
      type: 'asset',
      fileName: `assets/${name}`,
      source: Buffer.from(content, 'base64'),
    })
    return style.replace(address, `url(/assets/${name})`)
  },
}
