import { expect, it } from 'vitest'
import { addressMistake } from './addressForm'

const complete = {
  consignee: '林晓翎',
  mobile: '13800000001',
  provincename: '浙江省',
  address: '滨海路 88 号',
}

it.each([
  [{}, undefined],
  [{ consignee: '翎'.repeat(25), address: '海'.repeat(100) }, undefined],
  [{ consignee: '   ', mobile: '' }, '收货姓名不能为空'],
  [{ consignee: '翎🚀' }, '收货姓名不能包含表情符'],
  [{ consignee: '翎'.repeat(26) }, '收货姓名不能超出25个字符'],
  [{ mobile: '12800000001' }, '请输入合法手机号'],
  [{ provincename: '' }, '请选择地区'],
  [{ provincename: '', province_name: '浙江省' }, undefined],
  [{ address: '滨海路8' }, '详细地址过于简单'],
  [{ address: '海'.repeat(101) }, '详细地址不能超出100个字符'],
])('checks %o', (changes, mistake) => {
  expect(addressMistake({ ...complete, ...changes })).toBe(mistake)
})
