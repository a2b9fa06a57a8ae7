import { expect, it } from 'vitest'
import { rememberEmoji } from './emojis'

it('keeps the eight emojis chosen last, the newest first', () => {
  for (const emoji of '😀😁😂😃😄😅😆😉😊') rememberEmoji('enjoy', emoji)
  expect(rememberEmoji('enjoy', '😄').join('')).toBe('😄😊😉😆😅😃😂😁')
})
