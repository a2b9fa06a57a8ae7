/*
 * Checks the wording of places and the short names of classes, with empty and missing ones.
 */
import { expect, test } from 'vitest'
import { className, placeText } from './matchResults'

// 110 ends in "一十" because that is shortened to "十" at the start alone.
test.each([
  [1, '第一名'],
  [9, '第九名'],
  [10, '第十名'],
  [11, '第十一名'],
  [20, '第二十名'],
  [35, '第三十五名'],
  [100, '第一百名'],
  [108, '第一百零八名'],
  [110, '第一百一十名'],
])('Place %i is written %s', (place, text) => expect(placeText(place)).toBe(text))

test.each([
  ['组别:甲组;性别:男子', '甲组/男子'],
  ['组别:甲组', '甲组'],
  ['', ''],
  [undefined, ''],
])('The class %j is called %j', (skuname, name) => expect(className(skuname)).toBe(name))
