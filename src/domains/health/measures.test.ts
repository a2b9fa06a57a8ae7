/*
 * Feeds small hand-made parts to the row builders and compares only the fields that a case is
 * about. The parts leave out most keys on purpose, so the defaults for absent values and the
 * dropping of zero rows are tested along with the texts.
 */
import { expect, it, test } from 'vitest'
import type { CompositionPart } from './measureRecord'
import {
  adjustmentRows,
  compositionRows,
  obesityRows,
  placeInRange,
  postureRows,
  scoreOf,
  shoulderRows,
} from './measures'

const composition = (part: Partial<CompositionPart>): CompositionPart => ({
  record: { create_time: '2024-05-18 09:05' },
  state: {},
  component: {},
  adjust: {},
  spread: {},
  ...part,
})

test.each([
  [130, '100'],
  [0, '--'],
  [undefined, '--'],
])('a score of %s reads "%s"', (score, text) => {
  expect(scoreOf(score).text).toBe(text)
})

// Muscle is absent from `adjust`, so it counts as 0 and its row stays: these rows are not
// filtered.
it('tells what to gain and what to lose', () => {
  const rows = adjustmentRows(composition({ adjust: { weight: 2.4, body_fat: -1.1 } }))
  expect(rows.map(({ value, status }) => [value, status])).toEqual([
    ['+2.4', '偏低'],
    [-1.1, '偏高'],
    [0, '正常'],
  ])
})

it('names the status of each value and leaves out what was not measured', () => {
  // `sm` is 0 and the other keys are absent, which reads as 0 too; both kinds of row are dropped.
  const part = composition({
    state: { va_grade: 11 },
    component: { wt: 56, wt_status: 1, bfm: 20, bfm_status: 3, lm: 38, lm_status: 2, sm: 0 },
  })
  expect(compositionRows(part).map(({ key, status }) => [key, status])).toEqual([
    ['wt', '偏低'],
    ['bfm', '偏高'],
    ['lm', '正常'],
  ])
  expect(obesityRows(part)).toMatchObject([{ key: 'va_grade', status: '偏高' }])
  expect(obesityRows(composition({ state: { va_grade: 10 } }))[0].status).toBe('正常')
  // Without a part the rows hold "--" and all eight stay.
  expect(compositionRows()).toHaveLength(8)
})

it('explains a posture, and always lists the legs', () => {
  const rows = postureRows({
    shape: {
      head_slant: 1.2,
      head_slant_status: 1,
      head_forward: 12,
      head_forward_status: 2,
      risk: { head_forward: { conclusion: '轻度前引', risk: '肩颈酸痛' } },
    },
  })
  expect(
    rows.map(({ key, status, details }) => [key, status, ...details!.map(([, text]) => text)]),
  ).toEqual([
    ['head_forward', '异常', '轻度前引', '肩颈酸痛'],
    ['head_slant', '正常', '正常', '--'],
    ['leg_xo', '异常', '异常', '--'],
  ])
})

// 130 would pass the usual 120 to 180, but the record's own limit starts at 140. The absent fourth
// angle counts as 0.
it('judges a shoulder by its normal range', () => {
  const rows = shoulderRows({
    shoulder: { left_abduction: 150, right_abduction: 141, left_antexion: 130 },
    limit: { left_antexion: '140° - 180°' },
  })
  expect(rows.map(({ status }) => status)).toEqual(['正常', '异常', '异常', '异常'])
})

// 25 on a scale from 10 to 50 is 37.5 percent, cut to 37.
test.each([
  [5, 0],
  [25, 37],
  [35, 62],
  [80, 100],
])('the value %d stands at %d percent of its scale', (value, percent) => {
  expect(placeInRange(value, [10, 20, 30, 50])).toBe(percent)
})
