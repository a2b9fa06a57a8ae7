import { expect, it, test } from 'vitest'
import { labelsIn, regionRecord, shownValue } from './fieldValues'

const options = [
  { label: '男子组', value: '2' },
  { text: '女子组', value: 3 },
]

test.each([
  [2, '男子组'],
  ['3', '女子组'],
  ['混合组', '混合组'],
  [undefined, ''],
  [{ labels: ['足球', '游泳'], values: [1, 2] }, '足球,游泳'],
  [{ address: '浙江省舟山市', name: '体育馆' }, '浙江省舟山市'],
])('the value %o is shown as "%s"', (value, shown) => {
  expect(shownValue(value, options)).toBe(shown)
})

it('completes the short codes of a region', () => {
  const region = [
    { label: '天津市', value: '12' },
    { label: '市辖区', value: '1201' },
    { label: '和平区', value: '120101' },
  ]
  expect(regionRecord(region)).toMatchObject({
    area: '天津市市辖区和平区',
    province_code: '120000',
    city_code: '120100',
    district_code: '120101',
  })
  expect(regionRecord(region, true)).not.toHaveProperty('district_code')
})

test.each([
  ['羽毛球双打,足球', ['足球', '羽毛球双打']],
  ['双打、羽毛球双打', ['羽毛球双打', '双打']],
  ['', []],
])('"%s" names %o', (text, named) => {
  expect(labelsIn(text, ['足球', '羽毛球双打', '羽毛球', '双打'])).toEqual(named)
})
