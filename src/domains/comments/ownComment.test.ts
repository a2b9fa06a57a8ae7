// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { storage } from '@/runtime/storage'
import { ownComment } from './ownComment'

// Row 9 must win over row 4 although its text is encoded; 11 is another member's and 12 says
// something else.
test('The newest own comment of these words is found, whatever the order', () => {
  // `ownComment` takes the member's id from here.
  storage.set('user_info', { id: 1 })
  const rows = [
    { id: 4, send_id: 1, content: '谢谢' },
    { id: 9, send_id: 1, content: encodeURIComponent('谢谢') },
    { id: 11, send_id: 2, content: '谢谢' },
    { id: 12, send_id: 1, content: '加油' },
  ]
  expect(ownComment(rows, '谢谢')?.id).toBe(9)
  expect(ownComment(rows, '不见')).toBeUndefined()
})
