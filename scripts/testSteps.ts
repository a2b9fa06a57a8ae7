import { spawn } from 'node:child_process'
import { readFileSync } from 'node:fs'

export interface Outcome {
  passed: number
  failed: number
  /** Passed with the second try. */
  retried?: number
}

interface Step {
  name: string
  /** A program of the installed packages, and its arguments. */
  command: string[]
  environment?: Record<string, string>
  /** Counts the tests that the step ran; without it the step itself counts as one. */
  count?: () => Outcome
}

/** Runs a step, prints in one line how it went, and what it said when it failed. */
export async function runStep({ name, command, environment, count }: Step): Promise<Outcome> {
  const start = Date.now()
  const { status, output } = await run(command, environment)
  const outcome = count ? safely(count) : { passed: 0, failed: 0 }
  if (status === 0 && !count) outcome.passed++
  if (status !== 0 && !outcome.failed) outcome.failed++

  const seconds = ((Date.now() - start) / 1000).toFixed(1)
  const retried = outcome.retried ? `${outcome.retried} of them with the second try, ` : ''
  const tests = count ? `${outcome.passed} passed, ${retried}` : ''
  console.log(`${status === 0 ? '✓' : '✗'} ${name}: ${tests}${seconds} s`)
  if (status !== 0 || outcome.retried) console.log(output)
  return outcome
}

function run([program, ...values]: string[], environment = {}) {
  return new Promise<{ status: number | null; output: string }>((resolve) => {
    const child = spawn(`node_modules/.bin/${program}`, values, {
      env: { ...process.env, NO_COLOR: '1', ...environment },
      stdio: ['ignore', 'pipe', 'pipe'],
    })
    let output = ''
    for (const stream of [child.stdout, child.stderr]) {
      stream.setEncoding('utf8').on('data', (text) => (output += text))
    }
    child.on('close', (status) => resolve({ status, output }))
  })
}

/** A run that broke off leaves no report to count. */
function safely(count: () => Outcome): Outcome {
  try {
    return count()
  } catch {
    return { passed: 0, failed: 0 }
  }
}

export const countUnitTests = (report: string) => () => {
  const { numPassedTests, numFailedTests } = readReport(report)
  return { passed: numPassedTests, failed: numFailedTests }
}

export const countBrowserTests = (report: string) => () => {
  const { expected, unexpected, flaky } = readReport(report).stats
  return { passed: expected + flaky, failed: unexpected, retried: flaky }
}

const readReport = (file: string) => JSON.parse(readFileSync(file, 'utf8'))
