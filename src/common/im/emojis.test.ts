import { expect, it } from 'vitest'
import { storage } from '@/runtime/storage'
import { rememberEmoji, turnedOver } from './emojis'

it('keeps the eight emojis chosen last, the newest first', () => {
  for (const emoji of '😀😁😂😃😄😅😆😉😊') rememberEmoji('enjoy', emoji)
  expect(rememberEmoji('enjoy', '😄').join('')).toBe('😄😊😉😆😅😃😂😁')
})

it.each([
  ['', '😀', '😀'],
  ['😀', '😁', '😁😀'],
  ['😁😀', '😂', '😂😀😁'],
  ['😂😀😁', '😀', '😁😀😂'],
  ['😀😁😂😃😄😅😆😉', '😊', '😊😉😆😅😄😃😂😁'],
])('turns “%s” over for %s', (before, chosen, after) => {
  storage.set('enjoy', [...before])
  expect(rememberEmoji('enjoy', chosen, turnedOver).join('')).toBe(after)
})
