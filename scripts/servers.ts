import { createServer } from 'vite'
import { freePortPair } from './ports.ts'
import { runSandbox } from './sandboxProcess.ts'

/** Serves the app and, on the port after its own, the sandbox; answers the app's address. */
export async function startServers(options = { quiet: false }): Promise<string> {
  const port = await freePortPair()
  const vite = await createServer({
    server: { port },
    // Servers that run at once would spoil each other's prepared packages.
    cacheDir: `node_modules/.vite/${port}`,
    logLevel: options.quiet ? 'error' : 'info',
    clearScreen: false,
  })
  await Promise.all([vite.listen(), runSandbox(port + 1, options)])
  return `http://127.0.0.1:${port}`
}
