// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { createApp, h, ref, vModelText, withDirectives } from 'vue'
import { settleTypedText } from './typedText.ts'

settleTypedText()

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

test('A button finds the word that the keyboard still offers candidates for', () => {
  const text = ref('')
  let sent: string | undefined
  const typed = { 'onUpdate:modelValue': (value: string) => (text.value = value) }
  const form = () => [
    withDirectives(h('textarea', typed), [[vModelText, text.value]]),
    h('button', { onClick: () => (sent = text.value) }),
  ]
  document.body.innerHTML = ''
  createApp(form).mount(document.body)
  const field = document.querySelector('textarea')!

  field.focus()
  field.dispatchEvent(new Event('compositionstart'))
  field.value = '下次一起 ok'
  field.dispatchEvent(new Event('input'))
  document.querySelector('button')!.click()

  expect(sent).toBe('下次一起 ok')
})
