import { mkdirSync, rmSync } from 'node:fs'
import { parseArgs } from 'node:util'
import { installChromium } from './chromium.ts'
import { holdsSandboxBuild } from './runningApp.ts'
import './sandboxOnly.ts'
import { countBrowserTests, countUnitTests, runStep, type Outcome } from './testSteps.ts'
import { installWebKit } from './webkit.ts'

/**
 * `npm test` checks everything, `npm test -- FILE …` runs test files alone. With `--built` the browser tests
 * take the build in `dist` in place of a new one.
 */
const { values: options, positionals: files } = parseArgs({
  allowPositionals: true,
  options: { built: { type: 'boolean', default: false } },
})
const browserFiles = files.filter((file) => file.includes('.spec'))
const unitFiles = files.filter((file) => !file.includes('.spec'))
const everything = !files.length

/** Several runs at once each have a folder of their own. */
const folder = `node_modules/.cache/test-${process.pid}`
const build = options.built ? 'dist' : `${folder}/build`
mkdirSync(folder, { recursive: true })
// What a failed test has seen stays.
process.on('exit', (failed) =>
  rmSync(failed ? `${folder}/build` : folder, { recursive: true, force: true }),
)
process.on('SIGINT', () => process.exit(130))

/** What the type check of the last run can tell the next one. */
const typeCache = 'node_modules/.cache/types.json'

const outcomes: Outcome[] = []
const needsBrowser = everything || browserFiles.length > 0
if (options.built && !holdsSandboxBuild('dist'))
  throw new Error('There is no build that leads to the sandbox: ENVIRONMENT=local npm run build')
if (needsBrowser) installChromium()
if (everything || browserFiles.some((file) => file.includes('iphone'))) installWebKit()

await Promise.all([
  needsBrowser && buildAndBrowse(),
  (everything || unitFiles.length > 0) && runUnitTests(),
  everything && check('Lint', 'oxlint'),
  everything && check('Format', 'prettier', '--check', '--cache', '--log-level', 'warn', '.'),
])

const sum = (kind: keyof Outcome) => outcomes.reduce((total, one) => total + (one[kind] ?? 0), 0)
console.log(`${sum('passed')} passed, ${sum('failed')} failed`)
process.exit(sum('failed') ? 1 : 0)

async function check(name: string, ...command: string[]) {
  outcomes.push(await runStep({ name, command }))
}

async function buildAndBrowse() {
  if (!options.built) await check('Build', 'vite', 'build', '--outDir', build, '--logLevel', 'warn')
  await Promise.all([
    // The build writes the types of the controls that templates use.
    everything &&
      check('Types', 'vue-tsc', '--noEmit', '--incremental', '--tsBuildInfoFile', typeCache),
    runBrowserTests(),
  ])
}

async function runUnitTests() {
  const report = `${folder}/unit.json`
  const command = [
    'vitest',
    'run',
    '--reporter=dot',
    '--reporter=json',
    '--silent=passed-only',
    ...unitFiles,
  ]
  command.push(`--outputFile.json=${report}`)
  outcomes.push(await runStep({ name: 'Unit tests', command, count: countUnitTests(report) }))
}

async function runBrowserTests() {
  const report = `${folder}/browser.json`
  const command = ['playwright', 'test', '--reporter=dot,json', `--output=${folder}/results`]
  const environment = { BUILD_FOLDER: build, PLAYWRIGHT_JSON_OUTPUT_FILE: report }
  const step = { name: 'Browser tests', command: [...command, ...browserFiles], environment }
  outcomes.push(await runStep({ ...step, count: countBrowserTests(report) }))
}
