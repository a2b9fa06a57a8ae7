import { expect, test } from 'vitest'
import { textAfterMentions } from './interaction'

test.each([
  ['@澜小翎@ 周日见', '周日见'],
  ['@澜小翎@和@桃桃@一起来\n@海滨公园@', '一起来\n@海滨公园@'],
  ['来看看@澜小翎@', '来看看@澜小翎@'],
  ['@澜小翎@', '--'],
  ['', '--'],
])('After the mentions of %j stands %j', (content, text) => {
  expect(textAfterMentions(content)).toBe(text)
})
