import { expect, it } from 'vitest'
import { splitAddress } from './addressParts'

it.each([
  ['甲省乙市丙区丁路1号', ['甲省', '乙市', '丙区']],
  ['甲市乙区丙路2号', ['甲市', '乙区', '']],
  ['甲自治区乙市丙县', ['甲自治区', '乙市', '丙县']],
  ['甲省乙自治州丙市丁区', ['甲省', '乙自治州', '丙市']],
  ['海上某处', ['', '', '']],
])('splits %s', (address, [province, city, district]) => {
  expect(splitAddress(address)).toEqual({ province, city, district })
})
