import cluster, { type Worker } from 'node:cluster'
import { watch } from 'node:fs'

/**
 * Runs the sandbox in a process of its own and starts it anew when its files change. The old process answers
 * until the new one listens, so a half-written file never takes the sandbox away.
 */
export async function runSandbox(port: number, options: { quiet: boolean }): Promise<void> {
  cluster.setupPrimary({
    exec: 'sandbox/server.ts',
    args: [],
    execArgv: ['--import', 'tsx'],
    silent: options.quiet,
  })
  let serving: Worker | undefined
  let starting: Worker | undefined

  function start(): Promise<void> {
    starting?.process.kill()
    const worker = cluster.fork({ SANDBOX_PORT: port })
    starting = worker
    return new Promise((settled) => {
      worker.once('listening', () => {
        serving?.process.kill()
        serving = worker
        starting = undefined
        settled()
      })
      worker.once('exit', () => {
        if (worker === serving) serving = undefined
        if (worker === starting) starting = undefined
        if (!serving && !starting) console.error('The sandbox is down until its files change.')
        settled()
      })
    })
  }

  let restart: NodeJS.Timeout | undefined
  watch('sandbox', { recursive: true }, () => {
    clearTimeout(restart)
    restart = setTimeout(start, 100)
  })
  await start()
}
