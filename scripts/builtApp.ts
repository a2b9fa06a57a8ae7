import { preview, type Plugin } from 'vite'
import { startSandbox } from '../sandbox/server.ts'
import { freePortPair } from './ports.ts'
import { holdsSandboxBuild } from './runningApp.ts'

/** Serves a build of the app with a sandbox of its own; one that leads elsewhere is refused. */
export async function serveBuild(folder: string, plugins: Plugin[] = []) {
  if (!holdsSandboxBuild(folder)) throw new Error(`No build in ${folder} leads to the sandbox`)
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
