import { expect, it } from 'vitest'
import { emptyForm, isComplete, readDraft, type TidePlayForm, writePlayTime } from './releaseForm'

const full: TidePlayForm = {
  ...emptyForm(),
  name: '飞盘局',
  content: '来玩',
  start_time: '2024-05-18 09:05',
  end_time: '2024-05-18 11:05',
  join_stop_time: '2024-05-17 20:00',
  cancel_time: '2024-05-17 20:00',
  min_count: '4',
  latitude: 30,
  longitude: 122,
}

it.each<[string, Partial<TidePlayForm>, number, boolean]>([
  ['everything is there', {}, 1, true],
  ['a sport and a fee are not needed', { sports_id: undefined }, 1, true],
  ['a picture is missing', {}, 0, false],
  ['the place is missing', { latitude: undefined }, 1, false],
  ['there is no group', { projects: [] }, 1, false],
  ['the smallest number of people is missing', { min_count: '' }, 1, false],
])('%s', (_name, values, pictures, complete) => {
  expect(isComplete({ ...full, ...values }, pictures)).toBe(complete)
})

it('takes a draft without the organisation that it was written for', () => {
  expect(readDraft(JSON.stringify({ ...full, tenant_id: 3, is_draft: 1 }))).toEqual(full)
  expect([undefined, 'no draft', '{}'].map(readDraft)).toEqual([undefined, undefined, undefined])
})

it('writes times with their weekday', () => {
  expect(writePlayTime('2024-05-18 09:05')).toBe('05月18 周六 09:05')
})
