// @vitest-environment happy-dom
import { createApp } from 'vue'
import { expect, test, vi } from 'vitest'
import SlotGrid from './SlotGrid.vue'
import type { SlotState } from './slots'

test('only free and chosen slots answer a tap', () => {
  const onChoose = vi.fn()
  const states: SlotState[] = ['free', 'taken', 'offer', 'own', 'chosen']
  const slots = states.map((state, id) => ({ id, state, time: `${id}:00` }))
  const element = document.createElement('div')
  createApp(SlotGrid, { slots, onChoose }).mount(element)
  for (const button of element.querySelectorAll('button')) button.click()
  expect(onChoose.mock.calls.map(([slot, index]) => [slot.state, index])).toEqual([
    ['free', 0],
    ['offer', 2],
    ['chosen', 4],
  ])
})
