import { readFileSync } from 'node:fs'
import type { Server, ServerResponse } from 'node:http'
import { join } from 'node:path'
import type { Plugin } from 'vite'
import { serveBuild } from '../scripts/builtApp.ts'
import { countRequests } from '../scripts/quiet.ts'

declare global {
  interface Window {
    /** What went wrong in the scripts of this page. */
    scriptErrors: string[]
  }
}

export type HeardApp = Awaited<ReturnType<typeof serveHeardApp>>

/**
 * Serves a build for a browser that tells nothing of its pages: the servers notice what is asked and refused,
 * and the page itself collects the errors of its scripts.
 */
export async function serveHeardApp(folder: string) {
  const { address, servers, stop } = await serveBuild(folder, [errorCollector(folder)])
  const requests = countRequests<ServerResponse>()
  const refusals: string[] = []
  for (const server of servers as Server[]) {
    server.on('request', ({ method, url }, response) => {
      requests.begin(response)
      response.on('close', () => {
        requests.end(response)
        if (response.statusCode >= 400)
          refusals.push(`HTTP ${response.statusCode}: ${method} ${url}`)
      })
    })
  }
  return { address, quiet: requests.quiet, refusals, stop }
}

/** The page of the app gets one script more, which runs first; an empty one serves to log in. */
const errorCollector = (folder: string): Plugin => ({
  name: 'error-collector',
  configurePreviewServer({ middlewares }) {
    const app = readFileSync(join(folder, 'index.html'), 'utf8')
    const heardPage = app.replace('<head>', `<head><script>(${collectErrors})()</script>`)
    const emptyPage = '<link rel="icon" href="data:," />'
    middlewares.use(({ url, headers }, response, next) => {
      if (!headers.accept?.startsWith('text/html')) return next()
      response.setHeader('content-type', 'text/html')
      response.end(url === '/empty' ? emptyPage : heardPage)
    })
  },
})

function collectErrors() {
  const errors: string[] = (window.scriptErrors = [])
  const note = (...reasons: unknown[]) => {
    const texts = reasons.map((one) =>
      one instanceof Error ? `${one}\n${one.stack}` : String(one),
    )
    errors.push(texts.join(' '))
  }
  console.error = note
  addEventListener('unhandledrejection', ({ reason }) => note('Nobody caught:', reason))
  addEventListener('error', ({ message, error }) => {
    // What an observer could not tell in one frame, it tells in the next.
    if (!message.startsWith('ResizeObserver loop')) note('Script error:', error ?? message)
  })
}
