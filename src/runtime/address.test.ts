/*
 * Checks that page addresses written from plain values are read back whole, and how odd, doubly
 * encoded and relative ones are treated.
 */
import { describe, expect, it } from 'vitest'
import { decodeAgain, encodeValue, pageAddress, readAddress, resolvePath } from './address'

describe('Page addresses', () => {
  // Holds each character that could cut an address short or split a pair, and the empty and zero
  // values that must not be dropped as absent.
  const plain = { name: 'a&b=c?d#e+f 100%', list: [1, { title: '50% & 更多' }], empty: '', zero: 0 }

  it('carry every value whole', () => {
    const { path, query } = readAddress(pageAddress('/packageA/gym/detail', plain))
    expect(path).toBe('/packageA/gym/detail')
    expect(query).toEqual({
      name: plain.name,
      list: JSON.stringify(plain.list),
      empty: '',
      zero: '0',
    })
  })

  // "%2526" shows the single decoding: it becomes "%26", not "&".
  it.each([
    ['/a?x=1&y=2=3&z', { x: '1', y: '2=3', z: '' }],
    ['/a?text=50%', { text: '50%' }],
    ['/a?text=%E4%B8%AD%2526', { text: '中%26' }],
    ['/a?&a=1', { a: '1' }],
    ['/a', {}],
  ])('%s is read once, and a broken escape stays text', (address, query) => {
    expect(readAddress(address).query).toEqual(query)
  })

  it('leaves out absent values', () => {
    expect(pageAddress('/a', { x: undefined, y: null, z: false })).toBe('/a?z=false')
  })

  // The web address keeps its inner "%20", since decoding stops once it reads as one; the JSON
  // text needs two rounds; "50%" cannot be decoded and ends the loop.
  it.each([
    [encodeURIComponent('https://a.cn/?x=1%202'), 'https://a.cn/?x=1%202'],
    [encodeURIComponent(encodeURIComponent('{"rate":"50%"}')), '{"rate":"50%"}'],
    ['50%', '50%'],
    [encodeValue({ a: 1 }), '{"a":1}'],
  ])('decodes %s until it reads', (value, text) => {
    expect(decodeAgain(value)).toBe(text)
  })

  it('resolves paths against the current folder', () => {
    expect(resolvePath('./edit', 'packageE/info/info')).toBe('packageE/info/edit')
    expect(resolvePath('../timeline', 'packageE/info/info')).toBe('packageE/timeline')
  })
})
