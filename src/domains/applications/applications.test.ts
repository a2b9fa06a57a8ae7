import { expect, it } from 'vitest'
import { firstFault } from './checks'
import { regionNames, serviceRegion } from './records'

it.each([
  [undefined, 'the first'],
  ['  ', 'the first'],
  [0, 'the first'],
  [false, 'the first'],
  ['0', undefined],
  [7, undefined],
])('a field that holds %o is answered with %o', (value, said) => {
  expect(firstFault([true, 'an earlier one'], [value, 'the first'], [1, 'a later one'])).toBe(said)
})

it('names a region that ends with its city', () => {
  const levels = [
    { label: '浙江省', value: '330000' },
    { label: '澄屿市', value: '330900' },
  ]
  const region = serviceRegion(levels)
  expect(region).toMatchObject({ city_code: '330900', district: '', district_code: '' })
  expect([regionNames(region, '-'), regionNames(region)]).toEqual(['浙江省-澄屿市', '浙江省澄屿市'])
})
