// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { emptySettlement, kindOf, settlementRecord } from './settlement'

it.each([
  ['0', '学校', 12, 4],
  ['', '学校', 12, 4],
  ['1', '企业', 11, 1],
  ['2', '单位', 12, 2],
])('knows the kind "%s"', (type, name, code, stored) => {
  expect(kindOf(type)).toEqual({ name, code, stored })
})

it('sends the region in one text with numbers for its codes, or what asks for it', () => {
  const form = emptySettlement('2')
  expect(settlementRecord(form, '晓翎')).toMatchObject({
    username: '晓翎',
    region: '点击以选择地区',
    province_code: 0,
    address: '点击以选择详细地址',
  })
  const region = {
    province: '浙江省',
    city: '澄屿市',
    district: '临港区',
    province_code: '330000',
    city_code: '330900',
    district_code: '330902',
  }
  expect(settlementRecord({ ...form, region }, '')).toMatchObject({
    region: '浙江省/澄屿市/临港区',
    district_code: 330902,
  })
})
