import { preview, type Plugin } from 'vite'
import { startSandbox } from '../sandbox/server.ts'
import { freePortPair } from './ports.ts'

/** Serves a build of the app with a sandbox of its own. */
export async function serveBuild(folder: string, plugins: Plugin[] = []) {
  // Servers that start at the same time look for ports in different places.
  const port = await freePortPair(10_000 + (process.pid % 10_000) * 2)
  const sandbox = await startSandbox(port + 1, () => {})
  const server = await preview({
    build: { outDir: folder },
    preview: { port },
    plugins,
    logLevel: 'error',
  })
  return {
    address: `http://127.0.0.1:${port}`,
    servers: [server.httpServer, sandbox],
    async stop() {
      await server.close()
      sandbox.closeAllConnections()
      sandbox.close()
    },
  }
}
