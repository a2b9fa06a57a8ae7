import { createRequire } from 'node:module'

interface IconSet {
  icons: Record<string, { body: string } | undefined>
}

const { icons } = createRequire(import.meta.url)('@iconify-json/tabler/icons.json') as IconSet

/** The shapes of an icon; the filled form when it is asked for and there is one. */
export function icon(name: string, color: string, filled = false): string {
  const shape = (filled && icons[`${name}-filled`]) || icons[name]
  if (!shape) throw new Error(`There is no icon "${name}"`)
  return `<g color="${color}">${shape.body}</g>`
}
