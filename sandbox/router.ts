import { readdir } from 'node:fs/promises'
import { type Answers, type Base, BASES, type Handler } from './answers.ts'
import type { Values } from './call.ts'

interface Route {
  parts: string[]
  handler: Handler
  source: string
}

/** Finds the handler of a path; a literal part wins over a part that takes any value. */
export class Router {
  readonly #routes = new Map<string, Route>()

  add(answers: Answers, source: string) {
    for (const [base, handlers] of Object.entries(answers)) {
      for (const [path, handler] of Object.entries(handlers)) {
        const parts = `${BASES[base as Base]}${path}`.split('/')
        const shape = parts.map((part) => (part.startsWith(':') ? ':' : part)).join('/')
        const twin = this.#routes.get(shape)
        if (twin) throw new Error(`${shape} is answered by ${twin.source} and by ${source}`)
        this.#routes.set(shape, { parts, handler, source })
      }
    }
  }

  find(path: string): { handler: Handler; values: Values } | undefined {
    const parts = path.split('/')
    const shapes = [path, [...parts.slice(0, -1), ':'].join('/')]
    const route = shapes.map((shape) => this.#routes.get(shape)).find(Boolean)
    if (!route) return undefined
    const values = route.parts.flatMap((part, index) =>
      part.startsWith(':') ? [[part.slice(1), decodeURIComponent(parts[index]!)]] : [],
    )
    return { handler: route.handler, values: Object.fromEntries(values) }
  }
}

const DOMAINS = new URL('./domains/', import.meta.url)

/**
 * Loads every file below `domains`. A file that cannot be loaded is reported and leaves the others
 * working; a path answered twice stops the start.
 */
export async function loadRouter(report: (fault: string) => void): Promise<Router> {
  const router = new Router()
  const names = (await readdir(DOMAINS, { recursive: true }))
    .filter((name) => /^[^.]+\.ts$/.test(name))
    .sort()
  for (const name of names) {
    const answers = await import(new URL(name, DOMAINS).href).then(
      (file: { default: Answers }) => file.default,
      (error: unknown) => report(`domains/${name}: ${String(error)}`),
    )
    if (answers) router.add(answers, name)
  }
  return router
}
