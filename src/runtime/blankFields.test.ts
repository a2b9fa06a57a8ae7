// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { emptyBlankFields } from './blankFields.ts'

emptyBlankFields()

test.each([
  { typed: '  \n ', sent: '' },
  { typed: ' 海风队 ', sent: ' 海风队 ' },
])('A button finds "$sent" where "$typed" was typed', ({ typed, sent }) => {
  document.body.innerHTML = '<textarea></textarea><button></button>'
  const field = document.querySelector('textarea')!
  const button = document.querySelector('button')!
  let value = ''
  let found: string | undefined
  field.addEventListener('input', () => (value = field.value))
  button.addEventListener('click', () => (found = value))

  field.focus()
  field.value = typed
  field.dispatchEvent(new Event('input'))
  button.click()

  expect(found).toBe(sent)
})
