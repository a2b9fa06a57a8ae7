import type { HtmlTagDescriptor, Plugin } from 'vite'

/** The browser fetches the app's main files at once, not only when its first lines ask for them. */
export const preloadApp: Plugin = {
  name: 'preload-app',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(_html, { bundle = {} }) {
      return Object.values(bundle).flatMap((file): HtmlTagDescriptor[] => {
        if (file.type !== 'chunk' || file.name !== 'app') return []
        const styles = [...(file.viteMetadata?.importedCss ?? [])]
        return [
          link({ rel: 'modulepreload', href: `/${file.fileName}` }),
          ...styles.map((style) => link({ rel: 'stylesheet', href: `/${style}` })),
        ]
      })
    },
  },
}

const link = (attrs: { rel: string; href: string }): HtmlTagDescriptor => ({
  tag: 'link',
  attrs: { ...attrs, crossorigin: true },
  injectTo: 'head',
})
