import { resolve } from 'node:path'
import { test as base } from '@playwright/test'
import { By, error, until, type WebDriver, type WebElement } from 'selenium-webdriver'
import { loginRecords, writeRecords } from '../scripts/demoLogin.ts'
import { sandboxOf } from '../scripts/ports.ts'
import { inWebKit } from '../scripts/webkit.ts'
import { serveHeardApp, type HeardApp } from './heardApp.ts'
import { codeHasCome } from './pageQuestions.ts'

/** On a busy machine what is awaited may take its time. */
const PATIENCE = 60_000

/** Why a tap did not reach what it was meant for. */
const MISSED = [error.StaleElementReferenceError, error.ElementClickInterceptedError]

interface Fixtures {
  /** Does something on an iPhone of the demo member, and begins anew where its window is lost. */
  onIPhone: <Result>(use: (phone: IPhone) => Promise<Result>) => Promise<Result>
}

/** A test in the engine of iPhones, with the sandbox's records as they are at its start. */
export const test = base.extend<Fixtures, { heardApp: HeardApp }>({
  heardApp: [
    // oxlint-disable-next-line no-empty-pattern -- fixtures must take their first value apart
    async ({}, use) => {
      const app = await serveHeardApp(process.env.BUILD_FOLDER ?? 'dist')
      await use(app)
      await app.stop()
    },
    { scope: 'worker' },
  ],
  onIPhone: async ({ heardApp }, use) => {
    await use((act) =>
      inWebKit(async (browser) => {
        await fetch(`${sandboxOf(heardApp.address)}/sandbox/reset`, { method: 'POST' })
        const phone = new IPhone(browser, heardApp)
        await phone.start()
        return act(phone)
      }),
    )
  },
})

export class IPhone {
  constructor(
    private browser: WebDriver,
    private app: HeardApp,
  ) {}

  async start() {
    const { address } = this.app
    await this.browser.manage().window().setRect({ x: 0, y: 0, width: 1000, height: 1000 })
    await this.browser.get(`${address}/empty`)
    await this.ask(writeRecords, await loginRecords(address))
    await this.open()
  }

  /** Opens the app in place of what the window shows. It is wide, so the app runs in a frame of a phone's size. */
  async open(path = '') {
    await this.browser.get(this.app.address + path)
    const frame = await this.browser.wait(until.elementLocated(By.name('phone')), PATIENCE)
    await this.browser.switchTo().frame(frame)
    await this.wait('The app has started', () => Boolean(window.lanling?.currentPage()))
    await this.quiet()
  }

  /** Runs a function within the page. */
  ask<Values extends unknown[], Result>(
    question: (...values: Values) => Result,
    ...values: Values
  ): Promise<Awaited<Result>> {
    return this.browser.executeScript(question, ...values)
  }

  /** Asks again and again until the answer is yes; else tells what the page shows. */
  async wait<Values extends unknown[], Result>(
    what: string,
    question: (...values: Values) => Result,
    ...values: Values
  ) {
    try {
      return await this.browser.wait(() => this.ask(question, ...values), PATIENCE, what)
    } catch (reason) {
      if (!(reason instanceof error.TimeoutError)) throw reason
      const shown = await this.ask(() => document.body.innerText)
      throw new Error(`Never came: ${what}. The phone shows:\n${shown}`, { cause: reason })
    }
  }

  /** Closes all pages and starts again with this one. */
  async relaunch(address: string) {
    await this.ask((to) => void window.lanling!.relaunch(to), address)
    await this.wait('The code of the page', codeHasCome)
    await this.quiet()
  }

  /** Waits until the page has loaded what it asks for. */
  quiet() {
    return this.app.quiet(() => this.ask(() => new Promise((resolve) => setTimeout(resolve, 20))))
  }

  /** What went wrong since it was last asked. */
  async faults(): Promise<string[]> {
    const errors = await this.ask(() => window.scriptErrors.splice(0))
    return [...errors, ...this.app.refusals.splice(0)]
  }

  /** Taps what reads like this or has this name, as soon as a finger would reach it. */
  async press(name: string, kind?: string): Promise<void> {
    const found = await this.find(name, kind)
    try {
      await found.click()
    } catch (reason) {
      // The page was drawn anew in between.
      if (!MISSED.some((kind) => reason instanceof kind)) throw reason
      await this.press(name, kind)
    }
  }

  async type(name: string, text: string) {
    await (await this.find(name)).sendKeys(text)
  }

  /** Picks a file where a tap opens the album. */
  async pick(name: string, file: string) {
    // The driver cancels each album that opens; it fills the field of one later.
    await this.ask(() =>
      addEventListener('cancel', (event) => event.stopImmediatePropagation(), {
        capture: true,
        once: true,
      }),
    )
    await this.press(name)
    const field = until.elementLocated(By.css('body > input[type=file]'))
    await (await this.browser.wait(field, PATIENCE)).sendKeys(resolve(file))
  }

  sees(text: string) {
    return this.wait(text, (text) => document.body.innerText.includes(text), text)
  }

  /** Waits for something to touch: by its name, or the last one of a kind. */
  async find(name: string, kind = '*'): Promise<WebElement> {
    const found = await this.wait(`${name || kind}, free to be touched`, findTouchable, name, kind)
    // The driver hands on elements as its own.
    return found as unknown as WebElement
  }
}

/** The innermost element that reads like this or is named so, if it is at work, rests and lies free. */
function findTouchable(name: string, kind: string): Element | undefined {
  if (window.lanling!.holdsTaps()) return undefined
  return [...document.querySelectorAll(kind)].findLast((element) => {
    const names = [
      element.textContent?.trim(),
      element.getAttribute('aria-label'),
      element.getAttribute('placeholder'),
    ]
    if ((name && !names.includes(name)) || element.closest(':disabled')) return false
    const moves = document.getAnimations().some(({ playState, effect }) => {
      const { target } = effect as KeyframeEffect
      return playState === 'running' && target?.contains(element)
    })
    if (moves) return false
    element.scrollIntoView({ block: 'nearest' })
    const { x, y, width, height } = element.getBoundingClientRect()
    return element.contains(document.elementFromPoint(x + width / 2, y + height / 2))
  })
}
