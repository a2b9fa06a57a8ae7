import { describe, expect, it } from 'vitest'
import { type BalanceReportRecord, getRecommend, scorePicture, stabilityChart } from './balance'
import {
  type CompositionReportRecord,
  indicatorRows,
  rangeChart,
  segmentBlocks,
} from './composition'
import { cardText, type GirthReportRecord, girthTitle, tabPicture, tabs } from './girth'

describe('Body composition', () => {
  it.each([
    ['ffm', 6, '偏高', '#ef8252'],
    ['ffm', 3, '', '#37A179'],
    ['bmi', 0, '', '#37A179'],
    ['bmi', '2.5', '偏高', '#ef8252'],
    ['vfi', 3, '偏高', '#ff8888'],
    ['vfi', 4, '过高', '#ef8252'],
    ['smm', 1, '不足', '#ef8252'],
  ] as const)('grades %s with code %s as "%s"', (key, grade, label, colour) => {
    expect(indicatorRows({ [key]: { value: 1, grade } })[0]!.badge).toEqual({ label, colour })
  })

  it('has no badge for codes beyond the table, and leaves out what was not measured', () => {
    const rows = indicatorRows({ bmi: { value: 21, grade: 9 }, body_age_offset: { value: 3 } })
    expect(rows.map(({ text, badge, details }) => [text, badge, details])).toEqual([
      ['21', undefined, undefined],
      ['+3', undefined, undefined],
    ])
  })

  it.each([
    [5, { values: [10, 5, 20], min: 5, max: 20 }],
    ['25', { values: [10, 25, 20], min: 10, max: 25 }],
  ])('draws %s between its bounds', (value, chart) => {
    expect(rangeChart({ value, prv: ['10', 20] })).toEqual(chart)
  })

  it('shows only the segments that a report has', () => {
    const composition: CompositionReportRecord['composition'] = {
      segmental_fat: { tr: { value: 8, prv: [4, 7], grade: 4 } },
    }
    const trunk = { place: 'tr', name: '躯干', text: '8kg', notes: ['[4-7]', '过高'] }
    expect(segmentBlocks(composition!)).toEqual([{ label: '脂肪量', segments: [trunk] }])
  })
})

describe('Girths', () => {
  const report = (girth: GirthReportRecord['girth']): GirthReportRecord => ({
    create_time: '',
    girth,
  })
  const [type, waist] = tabs as [(typeof tabs)[0], (typeof tabs)[0]]

  it.each([
    [{ shoulder: 98, waist: 80, hip: 95.5 }, '肩腰差/18cm', '臀腰差/15.5cm'],
    [{ shoulder: 75, waist: 80, hip: 80 }, '肩腰差/5cm', '臀腰差/0cm'],
    [{ shoulder: 98.126, waist: 80 }, '肩腰差/18.13cm', '臀腰差/--cm'],
  ])('tells the differences of %o', (girth, ...texts) => {
    const cards = waist.cards.map((card) => cardText(report(girth), card, waist.compare))
    expect(cards).toEqual(texts)
  })

  it('names differences in the list, and each body type with its own picture', () => {
    expect(girthTitle(report({ shoulder: 98, waist: 80, hip: 95.5 }))).toBe(
      '肩腰差: 18 | 腰围: 80 | 臀腰差: 15.5',
    )
    const pictures = [100, 0, 42].map((body_type) => tabPicture(report({ body_type }), type, ''))
    expect(pictures).toEqual(['/ai/tcbg/body_1_6.png', '/ai/tcbg/body_2_6.jpg', undefined])
  })
})

describe('Balance', () => {
  it.each([
    [200, 4],
    [170, 4],
    ['169', 2],
    [110, 1],
    [0, 3],
    [201, undefined],
    [-1, undefined],
  ])('shows for %s points picture %s', (score, picture) => {
    expect(scorePicture(score)).toBe(picture && `/ai/icon_blance_score${picture}.png`)
  })

  it('gives a score on a shared bound the advice of the higher band', () => {
    const advice = (core_stability: number, lower_limb_stability = 99) =>
      getRecommend({ balance: { core_stability, lower_limb_stability } } as BalanceReportRecord)
    expect(advice(41)).toBe(advice(50))
    expect(advice(41)).not.toBe(advice(40))
    expect(advice(0)).toBe(advice(26))
    expect([advice(-1), advice(51)]).toEqual(['', ''])
    expect(advice(99, 26)).toBe(advice(99, 40))
    expect(advice(99, 26)).not.toBe(advice(99, 25))
    expect(advice(45, 10)).toBe(advice(45) + advice(99, 10))
  })

  it.each([
    [
      [0, 40, 80, 1000, 1040, 1080, 2040],
      ['开始', '1s', '2s'],
    ],
    [
      [500, 1500, 5600, 5700, 5800],
      ['开始', '2s', '6s', '6s', '6s'],
    ],
  ])('takes about one sample a second of %o', (times, categories) => {
    const chart = stabilityChart(times.map((time) => [time, time + 1, time + 2]))
    expect(chart.categories).toEqual(categories)
    expect(chart.series[0]!.values[0]).toBe(times.find(Boolean)! + 1)
  })
})
