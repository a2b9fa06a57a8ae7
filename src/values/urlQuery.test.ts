/*
 * These cases check that queries are read and written without decoding or encoding.
 */
import { expect, it } from 'vitest'
import { getQueryString, parseUrlQuery } from './urlQuery'

// Only the part up to a second "=" is kept.
it('reads a query as it stands', () => {
  expect(parseUrlQuery('/a?id=1&name=%E5%90%8D&flag&pair=b=c')).toEqual({
    id: '1',
    name: '%E5%90%8D',
    flag: undefined,
    pair: 'b',
  })
  expect(parseUrlQuery('/a')).toEqual({})
})

it('writes a query in field order', () =>
  expect(getQueryString({ id: 1, name: '名 字' })).toBe('id=1&name=名 字'))
