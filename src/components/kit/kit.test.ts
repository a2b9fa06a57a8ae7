// @vitest-environment happy-dom
import { createApp, h, nextTick, reactive, type Component } from 'vue'
import { expect, it, test, vi } from 'vitest'
import { pause } from '@/runtime/pause'
import zirButton from './zirButton.vue'
import zirConfrimInput from './zirConfrimInput.vue'
import zirSearchBar from './zirSearchBar.vue'
import zirTabItem from './zirTabItem.vue'
import zirTitleContent from './zirTitleContent.vue'
import zqstInput from './zqstInput.vue'

vi.mock('@/service', () => ({ CommonService: {}, UniAppService: {} }))

/** Shows a control; its `props` can be changed afterwards. */
function show(control: Component, values: Record<string, unknown> = {}) {
  const props = reactive(values)
  const app = createApp({ render: () => h(control, { ...props }) })
  app.component('Icon', { render: () => null })
  app.config.globalProperties.sheetLayer = () => document.body
  app.config.globalProperties.Image = (address) => address ?? ''
  const element = document.createElement('div')
  app.mount(element)
  const find = <Kind extends HTMLElement>(selector: string) => element.querySelector<Kind>(selector)
  const buttons = () => [...element.querySelectorAll('button')]
  const type = (text: string, selector = 'input') => {
    const field = find<HTMLInputElement>(selector)!
    field.value = text
    field.dispatchEvent(new Event('input', { bubbles: true }))
    return field
  }
  return { element, props, find, buttons, type }
}

test.each([
  ['', '  a1 ', '  a1 ', '  a1 ', '  a1 '],
  ['bankCard', '6222x0212345', '6222 0212 345', '6222x0212345', '62220212345'],
  ['bankCard', '1'.repeat(21), '1111 1111 1111 1111 1111', '1'.repeat(21), '1'.repeat(20)],
  ['int', '1234567890', '999999999', '1234567890', 999999999],
  ['int', 'x', '', 'x', ''],
  ['float', '12.5', '12.5', 12.5, 12.5],
  ['float', '12.5kg', '12.5', 12.5, 12.5],
  ['float', '', '', '', ''],
])('a "%s" row into which "%s" is typed', (contentType, typed, shown, reported, left) => {
  const onOnGetContent = vi.fn()
  const { type } = show(zirTitleContent, { contentType, fieldName: 'value', onOnGetContent })
  const field = type(typed)
  expect(field.value).toBe(shown)
  expect(onOnGetContent).toHaveBeenLastCalledWith(reported, 'value', expect.anything())
  field.dispatchEvent(new Event('blur'))
  expect(onOnGetContent).toHaveBeenLastCalledWith(left, 'value', expect.anything())
})

it('keeps a half-typed number when the form hands back what was reported', async () => {
  const { props, type } = show(zirTitleContent, {
    contentType: 'float',
    onOnGetContent: (content: number) => (props.value = content),
  })
  const field = type('12.')
  await nextTick()
  expect(field.value).toBe('12.')
  props.value = 8
  await nextTick()
  expect(field.value).toBe('8')
})

test.each([
  [{ value: '公开组', placeholder: '未选' }, '公开组'],
  [{ value: '', placeholder: '未选' }, '未选'],
  [{ value: 0 }, '组别'],
])('a summary row of %o reads "%s"', (props, text) => {
  const { find } = show(zirTitleContent, { title: '组别', enabled: false, ...props })
  expect(find('.title-content__value')!.textContent).toBe(text)
})

it('shows today in a date row without a value', () => {
  vi.useFakeTimers({ now: new Date('2024-05-18T10:00:00'), toFake: ['Date'] })
  const { find } = show(zirTitleContent, { inputType: 'date' })
  vi.useRealTimers()
  expect(find('.title-content__value')!.textContent).toBe('2024-05-18')
})

test.each([
  [{}, 1],
  [{ disabled: true }, 0],
  [{ disabled: true, acceptClick: true }, 1],
])('a button with %o reports %i taps', (props, taps) => {
  const onOnClick = vi.fn()
  show(zirButton, { ...props, onOnClick })
    .buttons()[0]!
    .click()
  expect(onOnClick).toHaveBeenCalledTimes(taps)
})

it('asks for a text and one choice, which a second tap takes back', async () => {
  const onOnOk = vi.fn()
  const dataSource = { items: [{ title: '甲' }, { title: '乙' }], club: 7 }
  const { buttons, type } = show(zirConfrimInput, { dataSource, onOnOk })
  const [first, second, , confirm] = buttons()
  type('你好', 'textarea')
  first!.click()
  second!.click()
  confirm!.click()
  const answer = { msg: '你好', dataSource, selectIndex: 1, selectItem: { title: '乙' } }
  expect(onOnOk).toHaveBeenLastCalledWith('你好', answer)

  second!.click()
  confirm!.click()
  const nothing = { selectIndex: -1, selectItem: undefined }
  expect(onOnOk).toHaveBeenLastCalledWith('你好', { ...answer, ...nothing })
})

it('leaves the highlight of the tabs to the page', async () => {
  const onOnChange = vi.fn()
  const dataSource = [{ name: '介绍' }, { name: '投票' }, { name: '成员', num: 3, hide: true }]
  const { buttons, props, element } = show(zirTabItem, { dataSource, onOnChange })
  const highlighted = () => element.querySelector('[aria-selected=true]')!.textContent.trim()
  buttons()[1]!.click()
  await nextTick()
  expect(onOnChange).toHaveBeenCalledWith(1, dataSource[1])
  expect(highlighted()).toBe('介绍')
  props.selectIndex = 1
  await nextTick()
  expect(highlighted()).toBe('投票')
  expect(element.textContent).toContain('3')
  expect(element.textContent).not.toContain('成员')
})

it('searches for nothing once the search bar is emptied', async () => {
  const heard: [string, string][] = []
  const hear = (name: string) => (_bar: unknown, keyword: string) => heard.push([name, keyword])
  const { type, find } = show(zirSearchBar, {
    onOnChange: hear('change'),
    onOnCancel: hear('cancel'),
    onOnSearch: hear('search'),
  })
  type('足球')
  await nextTick()
  find('.van-field__clear')!.dispatchEvent(new Event('touchstart'))
  expect(heard).toEqual([
    ['change', '足球'],
    ['cancel', ''],
    ['search', ''],
  ])
})

it('leaves the pictures of a form as they are, however long their addresses', () => {
  const onChange = vi.fn()
  const value = ['front', 'back'].map((side) => `https://files.example/${'x'.repeat(90)}/${side}`)
  const items = [{ name: '正面' }, { name: '反面' }]
  const { element } = show(zqstInput, { type: 'uploadImage', value, items, onChange })
  expect(onChange).not.toHaveBeenCalled()
  expect(element.innerHTML).toContain(value[1])
})

test('A field keeps a text that came longer than what can be typed', () => {
  const onChange = vi.fn()
  const value = '长'.repeat(12)
  const { find } = show(zqstInput, { type: 'textarea', value, maxLength: 10, onChange })
  expect(find<HTMLTextAreaElement>('textarea')!.value).toBe(value)
  expect(onChange).not.toHaveBeenCalled()
})

it('tells of one tap when a tap on the title reaches the field too', async () => {
  const onOnClick = vi.fn()
  const { element, find } = show(zirTitleContent, { onOnClick })
  document.body.append(element)
  find('.title-content__title')!.click()
  await pause(20)
  expect(onOnClick).toHaveBeenCalledTimes(1)
})
