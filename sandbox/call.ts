import type { IncomingHttpHeaders } from 'node:http'
import settings from '../settings/local.ts'
import { LOGIN_NEEDED, refuse } from './answers.ts'
import type { Member } from './records/members/members.ts'
import { memberOfToken } from './records/members/tokens.ts'

export type Values = Record<string, unknown>

interface CallParts {
  method: string
  path: string
  headers: IncomingHttpHeaders
  /** Values of the query, the body and the path. */
  values: Values
  files: File[]
}

/** One request of the app, with readers that cope with values sent as text. */
export class Call {
  readonly method: string
  readonly path: string
  readonly headers: IncomingHttpHeaders
  readonly values: Values
  readonly files: File[]

  constructor(parts: CallParts) {
    this.method = parts.method
    this.path = parts.path
    this.headers = parts.headers
    this.values = parts.values
    this.files = parts.files
  }

  get token(): string {
    return this.header('xx-token') || this.header('x-api-key')
  }

  /** The member who is logged in, if any. */
  get visitor(): Member | undefined {
    return memberOfToken(this.token)
  }

  /** The member who is logged in; others are refused. */
  get member(): Member {
    return this.visitor ?? refuse('请先登录', LOGIN_NEEDED)
  }

  /** The code of the chosen city. */
  get city(): string {
    return this.text('area_code') || this.header('xx-city-code') || settings.defaultCityCode
  }

  header(name: string): string {
    return String(this.headers[name.toLowerCase()] ?? '')
  }

  /** A trimmed text, empty when absent. With a message, an empty one is refused. */
  text(name: string, missing?: string): string {
    const value = this.values[name]
    const text = typeof value === 'object' ? '' : String(value ?? '').trim()
    return text || !missing ? text : refuse(missing)
  }

  /** A number, 0 when absent. With a message, an absent one is refused; what is no number always is. */
  number(name: string, missing?: string): number {
    const value = Number(this.text(name, missing))
    return Number.isFinite(value) ? value : refuse(missing ?? `参数 ${name} 应为数字`)
  }

  flag(name: string): boolean {
    return ['1', 'true'].includes(this.text(name))
  }

  /** A list, also from JSON text or a text with commas; empty when absent. */
  list<Item = unknown>(name: string, missing?: string): Item[] {
    const value = this.#parsed(name)
    const text = this.text(name)
    const items = Array.isArray(value) ? value : text ? text.split(',') : []
    return items.length || !missing ? (items as Item[]) : refuse(missing)
  }

  /** A record, also from JSON text; empty when absent. */
  record(name: string): Values {
    const value = this.#parsed(name)
    return value && typeof value === 'object' && !Array.isArray(value) ? (value as Values) : {}
  }

  #parsed(name: string): unknown {
    const value = this.values[name]
    if (typeof value !== 'string' || !/^\s*[[{]/.test(value)) return value
    try {
      return JSON.parse(value)
    } catch {
      return refuse(`参数 ${name} 格式错误`)
    }
  }

  /** The rows of the asked page: `page` from 1 and `size`, `page_size` or `limit`. */
  rows<Row>(rows: readonly Row[], defaultSize = 10): Row[] {
    const { start, size } = this.#range(defaultSize)
    return rows.slice(start, start + size)
  }

  /** A page as the newer API answers it. */
  page<Row>(rows: readonly Row[], defaultSize?: number) {
    return { items: this.rows(rows, defaultSize), total: rows.length }
  }

  /** A page as most of the older API answers it; `Condition` is what the next page is asked by. */
  listPage<Row>(rows: readonly Row[], defaultSize = 10) {
    const { page, size, start } = this.#range(defaultSize)
    const isNextComplete = start + size >= rows.length
    return {
      list: this.rows(rows, defaultSize),
      total: rows.length,
      Condition: { ...this.values, page, isNextComplete },
    }
  }

  /** A page as comments, circles and rankings answer it. */
  dataPage<Row>(rows: readonly Row[], defaultSize = 10) {
    const { page, size } = this.#range(defaultSize)
    return {
      data: this.rows(rows, defaultSize),
      total: rows.length,
      per_page: size,
      current_page: page,
      last_page: Math.max(1, Math.ceil(rows.length / size)),
    }
  }

  #range(defaultSize: number) {
    const page = Math.max(1, Math.trunc(this.number('page')))
    const asked = ['size', 'page_size', 'limit'].map((name) => this.number(name)).find(Boolean)
    const size = Math.min(Math.max(1, Math.trunc(asked ?? defaultSize)), 500)
    return { page, size, start: (page - 1) * size }
  }
}
