/*
 * Metres round up, so 1000.4 becomes 1001 and is written 1.00km.
 */
import { expect, test } from 'vitest'
import { baseDistance } from './baseDistance'

test.each([
  [0, '0m'],
  [999.1, '1000m'],
  [1000, '1000m'],
  [1000.4, '1.00km'],
  [1234.2, '1.24km'],
  [20_000, '20.00km'],
])('%d metres are written %s', (metres, text) => expect(baseDistance(metres)).toBe(text))
