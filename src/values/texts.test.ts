/*
 * These cases check the text helpers: cleaning emoji, fitting rich text, masking numbers, filling
 * templates, rounding and reading phone numbers. Most are tables of an input and its exact result.
 * One case measures time instead, to keep the patterns for rich text fast on broken markup.
 */
import { expect, it } from 'vitest'
import * as texts from './texts'

// A keycap goes together with its digit, while rare ideographs beyond the basic plane stay.
// Numbers come back as numbers, but true becomes text.
it.each([
  ['跑步😀去🇨🇳吧', '跑步去吧'],
  ['1️⃣号 ⭐ © ✈ →', '号'],
  ['𠮷野家𡘙', '𠮷野家𡘙'],
  [' 12 ', '12'],
  ['12', '12'],
  [5, 5],
  [true, 'true'],
  [null, null],
])('cleans %o of emoji', (value, cleaned) => expect(texts.removeEmoji(value)).toBe(cleaned))

it('cleans a record in depth and leaves lists and the record itself alone', () => {
  const record = { name: '李😀', child: { name: '王😀' }, ids: ['1'], empty: {}, age: 3 }
  expect(texts.removeEmojiByObject(record)).toEqual({
    name: '李',
    child: { name: '王' },
    ids: ['1'],
    empty: {},
    age: 3,
  })
  expect(record.name).toBe('李😀')
})

// The search covers fewer characters than the cleaning: 🤔 is U+1F914, outside both of its ranges.
it('finds and escapes emoji', () => {
  expect(['😀', '🚀', '🤔', '中'].map(texts.isIncludedEmoji)).toEqual([true, true, false, false])
  expect(texts.convertEmoji('好😀')).toBe('好&#128512;')
})

const pictureStyle = 'style="max-width:100%;height:auto;display:inline-block;margin:10px auto;"'

// Pictures lose their own sizes and get a fixed style. In other boxes a width is replaced only
// when a semicolon ends it, so the last case stays as it is.
it.each([
  [`<IMG src="a.png" width="900" height='80'>`, `<img ${pictureStyle} src="a.png">`],
  [
    '<p style="width: 900px; color: red">a<br/>b<br></p>',
    '<p style="max-width:100%; color: red">ab<br></p>',
  ],
  ['<p style="width:90px">', '<p style="width:90px">'],
])('fits rich text into the screen: %s', (html, fitted) =>
  expect(texts.formatRichText(html)).toBe(fitted),
)

// The final "<a" has no closing bracket and so stays as text.
it('takes links and spans out of rich text', () =>
  expect(texts.removeALink('<p><a href="x">报名</a> <span style="">处</span></p> <a')).toBe(
    '<p>报名 处</p> <a',
  ))

// Long runs of unfinished pieces would make a backtracking pattern take far longer; the limit is
// wide to allow for slow machines.
it('handles long broken rich text at once', () => {
  const started = performance.now()
  for (const piece of ['<img', '<br', '<a', 'style="width:', 'width:', ' ']) {
    texts.formatRichText(`<p style="${piece.repeat(50_000)}`)
    texts.removeALink(piece.repeat(50_000))
  }
  expect(performance.now() - started).toBeLessThan(8000)
})

// Only texts of nine or more digits are masked, so eight stay readable.
it('hides the middle of numbers', () => {
  expect(texts.hideStr('330902199001011234')).toBe('3309****1234')
  expect(texts.hideStr('12345678')).toBe('12345678')
  expect(texts.telHideCenter('13800000001')).toBe('138****0001')
  expect(texts.telHideCenter('')).toBeUndefined()
})

// A value of 0 is filled in; only null or undefined leaves the place standing.
it('fills templates and leaves places without a value', () =>
  expect(texts.$format('{1}元 {0} {2}', 0, 5)).toBe('5元 0 {2}'))

// 1.005 * 100 falls just under 100.5 in binary; cutting it to 15 digits restores the half, which
// then rounds up to 101.
it.each([
  [1.005, 2, '1.01'],
  [2.5, 0, '3'],
  [3, 2, '3.00'],
  [-1.255, 1, '-1.3'],
])('rounds %d to %d decimals', (value, digits, text) =>
  expect(texts.$toFixed(value, digits)).toBe(text),
)

it.each([
  [1500, '1.50km'],
  [1000, '1000m'],
])('writes %d metres', (meters, text) => expect(texts.CalculationDistanceDesc(meters)).toBe(text))

// Separators and the country prefix go first, then the rest is cut to eleven digits, which drops
// the extra one in the last case.
it.each(['13800000001', '138 0000 0001', '+86 138-0000-0001', '008613800000001', '138000000012'])(
  'reads the mobile number in %s',
  (text) => expect(texts.mobileDigits(text)).toBe('13800000001'),
)
