import { spawn, type ChildProcess } from 'node:child_process'
import { once } from 'node:events'
import type { Readable } from 'node:stream'
import { setTimeout as pause } from 'node:timers/promises'
import { Builder, error, type WebDriver } from 'selenium-webdriver'
import { inTime } from '../src/runtime/inTime.ts'
import { freePortPair } from './ports.ts'
import { findProgram, installPackages } from './programs.ts'

/** No command takes longer, not even on a busy machine. */
const LONGEST = 90_000
const TRIES = 4

/** What a driver says of the page; whatever else fails is its own fault, or the window's. */
const PAGE_ERRORS = [
  error.JavascriptError,
  error.StaleElementReferenceError,
  error.ElementNotInteractableError,
  error.ElementClickInterceptedError,
]

class WindowLost extends Error {}

/** WebKit is the engine of all iPhones. Debian has it with a driver; its window needs a screen. */
export const hasWebKit = () => ['WebKitWebDriver', 'Xvfb'].every((name) => findProgram(name))

/** Installs Debian's packages where we may. */
export function installWebKit(): void {
  if (!hasWebKit()) installPackages('WebKit', 'webkit2gtk-driver', 'xvfb', 'fonts-noto-cjk')
  if (hasWebKit()) return
  console.log('Without WebKit (webkit2gtk-driver and xvfb) the tests for iPhones are left out.')
}

/** Does something in a window of WebKit. Where the window hangs or dies, all is done anew in another one. */
export async function inWebKit<Result>(
  use: (browser: WebDriver) => Promise<Result>,
  tries = TRIES,
): Promise<Result> {
  const processes: ChildProcess[] = []
  try {
    const browser = await orLost(openWindow(processes))
    const execute = browser.execute.bind(browser)
    browser.execute = (command) => orLost(execute(command))
    return await use(browser)
  } catch (reason) {
    if (!(reason instanceof WindowLost) || tries === 1) throw reason
    console.log(reason.message)
  } finally {
    for (const one of processes) endWithChildren(one)
  }
  return inWebKit(use, tries - 1)
}

function endWithChildren({ pid }: ChildProcess): void {
  try {
    process.kill(-pid!, 'SIGKILL')
  } catch {
    // They have ended by themselves.
  }
}

async function orLost<Result>(work: Promise<Result>): Promise<Result> {
  try {
    return await inTime(work, LONGEST)
  } catch (reason) {
    if (PAGE_ERRORS.some((kind) => reason instanceof kind)) throw reason
    throw new WindowLost(`The window of WebKit is lost: ${String(reason)}`)
  }
}

/** Opens a window on a screen of its own; it goes with that screen. */
async function openWindow(processes: ChildProcess[]): Promise<WebDriver> {
  // The system ends them also when this process is killed.
  const start = (program: string, values: string[], environment = {}) => {
    const child = spawn('setpriv', ['--pdeathsig', 'KILL', program, ...values], {
      // Makes a group of it and what it starts.
      detached: true,
      stdio: ['ignore', 'ignore', 'ignore', 'pipe'],
      env: { ...process.env, ...environment },
    })
    processes.push(child)
    return child
  }
  // The screen takes a number that no other one has, and tells it.
  const screen = start('Xvfb', ['-displayfd', '3', '-screen', '0', '1000x1000x24'])
  const [number] = await once(screen.stdio[3] as Readable, 'data')
  const display = { DISPLAY: `:${String(number).trim()}`, TZ: 'Asia/Shanghai' }
  const port = await freePortPair(30_000 + (process.pid % 1300) * 2)
  const driver = start('WebKitWebDriver', [`--port=${port}`], display)
  const address = `http://127.0.0.1:${port}`
  while (!(await fetch(`${address}/status`).catch(() => undefined))) {
    if (driver.exitCode ?? driver.signalCode) throw new Error('The driver has ended')
    await pause(50)
  }
  return new Builder().usingServer(address).withCapabilities({ browserName: 'MiniBrowser' }).build()
}
