import { toFixed } from './numbers'
import { $isIntNumber, $isNumber, $isObject } from './checks'

/** Keycaps, all but ideographs beyond the basic plane, and the pictures and arrows within it. */
const emoji =
  /[#-9]\uFE0F?\u20E3|(?!\p{Ideographic})[\u{10000}-\u{10FFFF}]|[\p{Extended_Pictographic}\u2190-\u21FF\u2600-\u27BF\u24DC]/gu

/** A value's text without emoji and outer blanks. Numbers, records and lists stay as they are. */
export function removeEmoji<T>(value: T): T | string {
  if (!value || typeof value === 'number' || typeof value === 'object') return value
  if ($isNumber(value) || $isIntNumber(value)) return value
  return String(value).replace(emoji, '').trim()
}

/** Whether two texts are the same for who reads them: emoji and outer blanks may be lost on the way. */
export const isSameText = (one: string, other: string) => removeEmoji(one) === removeEmoji(other)

/** A copy of a record whose texts have no emoji, in depth. */
export function removeEmojiByObject<T extends Record<string, unknown>>(record?: T): T | undefined {
  if (!record) return undefined
  const clean = (value: unknown): unknown => {
    if (typeof value === 'string') return removeEmoji(value)
    return $isObject(value) && !Array.isArray(value) ? removeEmojiByObject(value) : value
  }
  return Object.fromEntries(
    Object.entries(record).map(([name, value]) => [name, clean(value)]),
  ) as T
}

export const isIncludedEmoji = (text: string) =>
  /[\u{1F300}-\u{1F64F}\u{1F680}-\u{1F6FF}]/u.test(text)

/** Writes the characters that some databases refuse as HTML entities. */
export const convertEmoji = (text: string) =>
  text.replace(/[\u{10000}-\u{10FFFF}]/gu, (character) => `&#${character.codePointAt(0)};`)

/** Fits the pictures and boxes of a rich text into the screen's width. */
export function formatRichText(html?: string): string | undefined {
  if (!html) return undefined
  return html
    .replace(/<img[^>]*/gi, (tag) =>
      tag.replace(/\s(style|width|height)\s*=\s*("[^"]+"|'[^']+')/gi, ''),
    )
    .replace(/style="[^"]*/gi, (style) =>
      style.replace(/width:[^;]*(;?)/gi, (declaration, end) =>
        end ? 'max-width:100%;' : declaration,
      ),
    )
    .replace(/<br[^<>]*\/>/gi, '')
    .replace(
      /<img/gi,
      '<img style="max-width:100%;height:auto;display:inline-block;margin:10px auto;"',
    )
}

/** Takes the links and spans out of a rich text and leaves what they hold. */
export const removeALink = (text = '') =>
  text.replace(/<\/?(?:a|span\b)[^>\n]*(>?)/gi, (tag, end) => (end ? '' : tag))

/**
 * For a field's `maxlength`, which cuts what it shows: a text that came longer from elsewhere stays whole, but
 * doesn't grow.
 */
export const roomFor = (text: string | undefined, longest: number) =>
  Math.max(longest, [...(text ?? '')].length)

/** Hides the middle of a long number. */
export const hideStr = (text: string) =>
  /^\d{9,}$/.test(text) ? `${text.slice(0, 4)}****${text.slice(-4)}` : text

/** Hides the characters of a phone number between two positions. */
export const telHideCenter = (text?: string, from = 3, to = 7) =>
  text ? text.slice(0, from) + '*'.repeat(Math.max(to - from, 0)) + text.slice(to) : undefined

/** Fills the numbered places of a template such as "{0}元". */
export const $format = (template: string, ...values: unknown[]) =>
  template.replace(/\{(\d+)\}/g, (place, position) => String(values[position] ?? place))

export const $toFixed = toFixed

export const CalculationDistanceDesc = (meters: number) =>
  meters > 1000 ? `${toFixed(meters / 1000)}km` : `${toFixed(meters, 0)}m`

/** A deep copy of what JSON can carry. */
export const $clone = <T>(value = {} as T): T => JSON.parse(JSON.stringify(value))

export const LogJson = (value: unknown) => console.log(JSON.stringify(value))

/** The eleven digits of a mobile number, however it was written or pasted: "+86 138-0000-0001". */
export const mobileDigits = (text: string) =>
  text
    .replace(/\D/g, '')
    .replace(/^0*86(?=1)/, '')
    .slice(0, 11)
