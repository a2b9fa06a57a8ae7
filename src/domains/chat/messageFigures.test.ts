/*
 * Pins the edge cases of the figures around a message with plain tables, so neither a page nor a
 * request is needed.
 */
import { expect, test } from 'vitest'
import type { ChatMessage } from '@/common/im'
import { drawnSize, timeAbove, voiceLength } from './messageFigures'

/**
 * Fills in `create_time` alone, in seconds, as `timeAbove` reads nothing else.
 */
const at = (time: string) => ({ create_time: new Date(time).getTime() / 1000 }) as ChatMessage

// A gap of exactly 300 s shows nothing and 301 s shows the time; 23 hours still go without the
// date, 24 bring it back.
test.each([
  { message: '2025-03-08 09:05:00', before: undefined, shows: '2025-03-08 09:05' },
  { message: '2025-03-08 09:05:00', before: '2025-03-08 09:00:00', shows: '' },
  { message: '2025-03-08 09:05:01', before: '2025-03-08 09:00:00', shows: '09:05' },
  { message: '2025-03-08 09:00:00', before: '2025-03-07 10:00:00', shows: '09:00' },
  { message: '2025-03-08 09:00:00', before: '2025-03-07 09:00:00', shows: '2025-03-08 09:00' },
])('Above a message of $message after $before stands "$shows"', ({ message, before, shows }) => {
  expect(timeAbove(at(message), before ? at(before) : undefined)).toBe(shows)
})

// [3000, 1000] shrinks by 200 / 3000, hence 66.67, while [150, 100] is not enlarged; a zero edge
// gives the square.
test.each([
  [[3000, 1000], 200, 66.67],
  [[150, 100], 150, 100],
  [[200, 400], 100, 200],
  [undefined, 200, 200],
  [['0', 5], 200, 200],
])('A picture of %j is drawn %d by %d', (extra, width, height) => {
  const drawn = drawnSize(extra)
  expect(drawn.width).toBeCloseTo(width)
  expect(drawn.height).toBeCloseTo(height)
})

test('The length of a voice message', () => {
  expect([7, 75, 'none'].map(voiceLength)).toEqual(["00'07''", "01'15''", "00'00''"])
})
