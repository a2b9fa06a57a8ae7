import { expect, it } from 'vitest'
import { isComplete, nameFault, phoneFault } from './cooperation'

it.each([
  ['', undefined],
  ['海'.repeat(20), undefined],
  ['海'.repeat(21), '姓名必须小于20个字符！'],
  ['艾力·买买提', undefined],
  ['林 晓翎', '姓名只能包含汉字和 · '],
  ['Lin', '姓名只能包含汉字和 · '],
])('the name "%s" is answered with %s', (name, said) => expect(nameFault(name)).toBe(said))

it.each([
  ['', undefined],
  ['13800000001', undefined],
  ['12800000001', '请输入正确的手机号码'],
  ['1380000000', '请输入正确的手机号码'],
])('the number "%s" is answered with %s', (phone, said) => expect(phoneFault(phone)).toBe(said))

it('is complete without a company', () => {
  const request = {
    type_id: 1,
    name: '林晓翎',
    phone: '13800000001',
    company_name: '',
    des: '合作',
  }
  expect(isComplete(request)).toBe(true)
  expect(isComplete({ ...request, type_id: 0 })).toBe(false)
})
