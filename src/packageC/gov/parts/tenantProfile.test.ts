// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { namesOf } from './tenantProfile'

const district = { label: '临港区', value: '330902' }
const city = { label: '澄屿市', value: '330900', children: [district] }
const regions = [{ label: '浙江省', value: '330000', children: [city] }]

it.each([
  [[330000, 330900, 330902], '浙江省澄屿市临港区'],
  [['330000', '330900', 0], '浙江省澄屿市'],
  [[0, 330900, 330902], ''],
])('the codes %j stand for "%s"', (codes, names) => {
  expect(namesOf(regions, codes)).toBe(names)
})
