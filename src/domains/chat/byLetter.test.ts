import { expect, test } from 'vitest'
import { byLetter, letterOf } from './byLetter'

test.each([
  ['八段锦', 'B'],
  ['晚风追浪', 'W'],
  ['乒乓老王', 'P'],
  ['阿宁不熬夜', 'A'],
  ['bob', 'B'],
  ['3号选手', '#'],
  ['😀', '#'],
  ['', '#'],
])('%s stands under %s', (name, letter) => expect(letterOf(name)).toBe(letter))

test('Only letters that have somebody are listed, the rest at the end', () => {
  const names = ['007', '周周', '阿宁', '周末', 'zoe']
  expect(byLetter(names, String)).toEqual([
    { letter: 'A', rows: ['阿宁'] },
    { letter: 'Z', rows: ['周周', '周末', 'zoe'] },
    { letter: '#', rows: ['007'] },
  ])
  expect(byLetter(names, String, '末')).toEqual([{ letter: 'Z', rows: ['周末'] }])
})
