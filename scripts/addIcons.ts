import { readFileSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { format, resolveConfig } from 'prettier'

/**
 * Puts icons into the app: `npx tsx scripts/addIcons.ts run map-pin`. A name that the set does not
 * have is answered with those that contain it. See https://tabler.io/icons.
 */
const here = (path: string) => fileURLToPath(new URL(path, import.meta.url))
const table = here('../src/look/icons.ts')
const set = JSON.parse(
  readFileSync(here('../node_modules/@iconify-json/tabler/icons.json'), 'utf8'),
)

const { icons } = await import(table)
const pictures = new Map<string, string>(Object.entries(icons))

for (const name of process.argv.slice(2)) {
  const picture = set.icons[name] ?? set.icons[set.aliases[name]?.parent]
  if (picture) pictures.set(name, picture.body)
  else {
    const similar = Object.keys(set.icons).filter((other) => other.includes(name))
    console.error(`There is no icon "${name}". ${similar.slice(0, 40).join(' ')}`)
    process.exitCode = 1
  }
}

const lines = [...pictures].sort().map(([name, picture]) => `'${name}': '${picture}',`)
const source = `/** The icons in use, drawn in a box of 24 by 24. \`scripts/addIcons.ts\` writes this file. */
export const icons = {
${lines.join('\n')}
}

export type IconName = keyof typeof icons
`
writeFileSync(table, await format(source, { ...(await resolveConfig(table)), filepath: table }))
