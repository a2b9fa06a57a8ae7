import { expect, it } from 'vitest'
import {
  choiceColumns,
  editedVote,
  emptyVote,
  isComplete,
  joined,
  removeOption,
  voteBody,
} from './voteForm'

const stored = {
  id: 3,
  name: '年度之星',
  image: '/a.png',
  description: '选出一位',
  rule_description: '每天可投5次',
  start_time: '2024/5/1 9:05:00',
  end_time: '2024-05-07T21:30',
  period_type: 2,
  number: 5,
  is_checkbox: 1,
  checkbox_min: 2,
  checkbox_max: 3,
  is_repeat: 1,
  is_sale: 1,
  vote_count: 8,
  member_lave_num: 5,
  options: ['甲', '乙', '丙'].map((name, index) => ({ id: index + 1, name, vote_num: index })),
}

it('sends a vote as it was stored, with its times to the minute', () => {
  const times = { start_time: '2024-05-01 09:05', end_time: '2024-05-07 21:30' }
  const expected = { ...stored, ...times, imgs: [], tenant_id: 7 }
  expect(voteBody(editedVote(stored), 7)).toEqual(expected)
})

it('offers several choices only while there are more than two options', () => {
  const form = editedVote(stored)
  removeOption(form, 1)
  expect(form.options.map(({ id }) => id)).toEqual([1, 3])
  expect(form).toMatchObject({ is_checkbox: 0, checkbox_min: 2, checkbox_max: 3 })
})

it('is complete once the count of votes was chosen, too', () => {
  const { period_type: _period, number: _number, ...uncounted } = editedVote(stored)
  expect(isComplete(uncounted)).toBe(false)
  expect(isComplete({ ...uncounted, period_type: 1, number: 1 })).toBe(true)
  expect(isComplete(emptyVote())).toBe(false)
})

it('writes the chosen places, as far as there are texts for them', () => {
  expect(joined(choiceColumns(4), [1, 3])).toBe('最少2项最多4项')
  expect(joined(choiceColumns(3), [1, 3])).toBe('最少2项')
})
