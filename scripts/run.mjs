/**
 * Runs one of the scripts beside this file: `node scripts/run.mjs start`. It is plain JavaScript, because on
 * a fresh machine the packages that run TypeScript are still to be installed.
 */
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

const root = fileURLToPath(new URL('..', import.meta.url))
process.chdir(root)
installPackages()

const { register } = await import('tsx/esm/api')
register()
const [name] = process.argv.splice(2, 1)
await import(`./${name}.ts`)

function installPackages() {
  const missing = !existsSync('node_modules/.package-lock.json')
  if (!missing && !isOutdated()) return
  console.log('Installing the packages …')
  // An existing folder is only completed: other commands may be using it.
  const options = [missing ? 'ci' : 'install', '--no-audit', '--no-fund']
  const { status } = spawnSync('npm', options, {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  })
  if (status !== 0) process.exit(status ?? 1)
}

function isOutdated() {
  const wanted = readPackages('package-lock.json')
  const installed = readPackages('node_modules/.package-lock.json')
  return Object.entries(wanted).some(
    ([path, { version, optional }]) => path && !optional && installed[path]?.version !== version,
  )
}

function readPackages(file) {
  return JSON.parse(readFileSync(file, 'utf8')).packages
}
