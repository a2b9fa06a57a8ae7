// @vitest-environment happy-dom
import { Cell, Field, Picker, Rate, Search, Stepper } from 'vant'
import { createApp, h, nextTick, reactive, type Component } from 'vue'
import { beforeAll, expect, it, test } from 'vitest'
import { followControls } from '../kitControls.ts'
import { nameControls } from './controls.ts'

/** Browsers write these properties as attributes. */
for (const name of ['Label', 'Checked', 'Pressed', 'Hidden']) {
  const attribute = `aria-${name.toLowerCase()}`
  Object.defineProperty(Element.prototype, `aria${name}`, {
    get(this: Element) {
      return this.getAttribute(attribute)
    },
    set(this: Element, value: string | null) {
      if (value === null) this.removeAttribute(attribute)
      else this.setAttribute(attribute, value)
    },
  })
}

/** Shows a control of the kit; its `props` can be changed afterwards. */
function show(control: Component, values: Record<string, unknown>, slots = {}) {
  const props = reactive(values)
  const app = createApp({ render: () => h(control, { ...props }, slots) })
  followControls(app)
  const element = document.createElement('div')
  document.body.append(element)
  app.mount(element)
  return { props, element }
}

/** What is read out, in its order: "button 减少". */
const heard = (element: HTMLElement) =>
  [...element.querySelectorAll('[role], button, input')]
    .filter((one) => !one.closest('[aria-hidden="true"]'))
    .map((one) => {
      const role = one.getAttribute('role') ?? one.localName
      const name = one.getAttribute('aria-label') ?? one.textContent
      const isOn = [one.getAttribute('aria-checked'), one.getAttribute('aria-pressed')]
      return `${role} ${name}${isOn.includes('true') ? ' ✓' : ''}`
    })

const early = show(Rate, { modelValue: 3, readonly: true })
beforeAll(nameControls)

it('names the controls that were there before it', () => {
  expect(heard(early.element)).toEqual(['img 3星'])
})

test.each<[string, Component, Record<string, unknown>, string[]]>([
  ['a score', Rate, { modelValue: 4.5, allowHalf: true, readonly: true }, ['img 4.5星']],
  [
    'stars to choose',
    Rate,
    { modelValue: 2, count: 3 },
    ['radiogroup ', 'radio 1星', 'radio 2星 ✓', 'radio 3星'],
  ],
  ['a field without a label', Field, { 'aria-label': '卡密', placeholder: '6 位' }, ['input 卡密']],
  [
    'a stepper',
    Stepper,
    { modelValue: 1 },
    ['group ', 'button 减少', 'spinbutton 数量', 'button 增加'],
  ],
])('%s', (_what, control, props, expected) => {
  expect(heard(show(control, props).element)).toEqual(expected)
})

it('tells what is chosen, also after a change', async () => {
  const { props, element } = show(Rate, { modelValue: 1, count: 2 })
  props.modelValue = 2
  await nextTick()
  expect(heard(element)).toEqual(['radiogroup ', 'radio 1星', 'radio 2星 ✓'])

  const columns = [
    { text: '男', value: 1 },
    { text: '女', value: 2 },
  ]
  const picker = show(Picker, { columns, modelValue: [1], showToolbar: false })
  expect(heard(picker.element)).toEqual(['button 男 ✓', 'button 女'])
  picker.props.modelValue = [2]
  await nextTick()
  await nextTick()
  expect(heard(picker.element)).toEqual(['button 男', 'button 女 ✓'])
})

it('lets what stands within a row or beside a search be reached', () => {
  const field = show(Field, {
    label: '生日',
    modelValue: '2000-01-01',
    readonly: true,
    isLink: true,
  })
  expect(heard(field.element)).toEqual(['input '])

  const help = {
    title: () => ['投票次数', h('button', '说明')],
    value: () => h('span', '每天一次'),
  }
  const row = show(Cell, { isLink: true }, help)
  expect(heard(row.element)).toEqual(['button 说明', 'button 投票次数说明 每天一次'])

  const search = show(Search, { showAction: true }, { action: () => h('span', '搜索') })
  expect(heard(search.element)).toContain('button 搜索')
  expect(heard(search.element)).toHaveLength(2)
})
