import { createServer } from 'node:net'

/** The first port from this one on that is free together with its neighbour: one for the app, one for the sandbox. */
export async function freePortPair(from = 5173): Promise<number> {
  for (let port = from; port < 65_000; port += 2) {
    if ((await isFree(port)) && (await isFree(port + 1))) return port
  }
  throw new Error(`No two neighbouring ports are free from ${from} on`)
}

/** The sandbox's address beside an app's one. */
export function sandboxOf(app: string): string {
  const address = new URL(app)
  address.port = String(Number(address.port) + 1)
  return address.origin
}

function isFree(port: number): Promise<boolean> {
  return new Promise((resolve) => {
    const server = createServer()
    server.once('error', () => resolve(false))
    server.listen(port, () => server.close(() => resolve(true)))
  })
}
