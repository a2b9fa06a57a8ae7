import { toFixed } from '@/values/numbers'
import type { BodyReport } from './reportPage'

type Figure = number | string

/** One measured value. */
export interface IndicatorReading {
  value: Figure
  /** The standard range; absent where there is none. */
  prv?: [lower: Figure, upper: Figure]
  /** A code of the indicator's grades. */
  grade?: Figure
  /** Out of five. */
  stars?: Figure
}

type BodyPart = 'la' | 'll' | 'ra' | 'rl' | 'tr'
type Segment = Partial<Record<BodyPart, IndicatorReading>>

type IndicatorKey =
  | 'bmi'
  | 'body_age_offset'
  | 'weight'
  | 'pbf'
  | 'fat'
  | 'tbw'
  | 'smm'
  | 'bmr'
  | 'ffm'
  | 'mineral'
  | 'muscle'
  | 'protein'
  | 'strong_index'
  | 'vfi'

type Readings = Partial<Record<IndicatorKey, IndicatorReading>>
type Segments = { segmental_muscle?: Segment; segmental_fat?: Segment }

export interface CompositionReportRecord extends BodyReport {
  avatar?: string
  username?: string
  height?: Figure
  weight?: Figure
  age?: Figure
  /** 0: not disclosed, 1: male. */
  sex?: Figure
  composition?: Readings & Segments
}

interface Grade {
  label: string
  colour?: string
}

const GREEN = '#37A179'
const YELLOW = '#FBCC45'
const ORANGE = '#ef8252'
const RED = '#ff8888'

const unnamed: Grade = { label: '' }
const low: Grade = { label: '偏低', colour: YELLOW }
const normal: Grade = { label: '正常', colour: GREEN }
const high: Grade = { label: '偏高', colour: ORANGE }

/** Each table holds its grades by their codes. */
const level = [unnamed, low, normal, high]
const leanMass = [unnamed, low, normal, unnamed, unnamed, unnamed, high]
const sufficiency: Grade[] = [
  unnamed,
  { label: '不足', colour: ORANGE },
  { label: '一般', colour: YELLOW },
  { label: '充足', colour: GREEN },
]
const visceral: Grade[] = [
  unnamed,
  low,
  normal,
  { label: '偏高', colour: RED },
  { label: '过高', colour: ORANGE },
]

interface Indicator {
  label: string
  key: IndicatorKey
  unit: string
  icon: string
  grades?: Grade[]
}

const indicator = (
  label: string,
  key: IndicatorKey,
  unit: string,
  icon: string,
  grades?: Grade[],
): Indicator => ({ label, key, unit, icon: `/report/report_${icon}.png`, grades })

export const listData: Indicator[] = [
  indicator('BMI', 'bmi', '', 'bmi', level),
  indicator('身体年龄偏差', 'body_age_offset', '岁', 'age'),
  indicator('体重', 'weight', 'kg', 'weight', level),
  indicator('体脂率', 'pbf', '%', 'fat', level),
  indicator('脂肪量', 'fat', 'kg', 'fat_weight', level),
  indicator('水分', 'tbw', 'kg', 'water', level),
  indicator('骨骼肌', 'smm', 'kg', 'bones', sufficiency),
  indicator('基础代谢', 'bmr', 'Kcal', 'metabolize', level),
  indicator('去脂体重', 'ffm', 'kg', 'without_fat', leanMass),
  indicator('无机盐', 'mineral', 'kg', 'solt', sufficiency),
  indicator('肌肉量', 'muscle', 'kg', 'muscle', sufficiency),
  indicator('蛋白质', 'protein', 'kg', 'protein', sufficiency),
  indicator('健壮指数', 'strong_index', '', 'robust'),
  indicator('内脏脂肪', 'vfi', '', 'visceral', visceral),
]

const SEXES: Record<string, string> = { 0: '保密', 1: '男' }

/** Who was measured, as the head of a report tells it. */
export const baseData = ({ height, weight, age, sex }: CompositionReportRecord) => [
  { label: '身高', value: height ?? '--', unit: 'cm' },
  { label: '体重', value: weight ?? '--', unit: 'kg' },
  { label: '年龄', value: age ?? '--', unit: '' },
  { label: '性别', value: SEXES[sex ?? 0] ?? '女', unit: '' },
]

/** The line of a report in the list. */
export function compositionTitle({ composition }: CompositionReportRecord): string {
  const text = (key: IndicatorKey) => composition?.[key]?.value ?? '--'
  return `BMI: ${text('bmi')} | 体脂率: ${text('pbf')}% | 基础代谢: ${text('bmr')}`
}

const gradeOf = (grades?: Grade[], code: Figure = NaN): Grade | undefined =>
  grades?.[Math.round(Number(code))]

/** An indicator as its row shows it. */
export interface IndicatorRow extends Indicator {
  text: string
  badge?: Required<Grade>
  /** For the line of its chart; undefined where the grade has none. */
  colour?: string
  /** What the opened row tells; a row without a range does not open. */
  details?: string
  stars?: number
  chart?: RangeChart
}

interface RangeChart {
  values: number[]
  min: number
  max: number
}

/** The measured value between the bounds of its range, on an axis that holds all three. */
export function rangeChart({ value, prv }: Required<Pick<IndicatorReading, 'value' | 'prv'>>) {
  const [lower, measured, upper] = [prv[0], value, prv[1]].map(Number) as [number, number, number]
  return {
    values: [lower, measured, upper],
    min: Math.min(lower, measured),
    max: Math.max(upper, measured),
  }
}

/** The rows of the indicators that a report holds. */
export const indicatorRows = (composition: Readings): IndicatorRow[] =>
  listData.flatMap((indicator) => {
    const reading = composition[indicator.key]
    return reading ? [indicatorRow(indicator, reading)] : []
  })

function indicatorRow(indicator: Indicator, reading: IndicatorReading): IndicatorRow {
  const { key, label, unit, grades } = indicator
  const { value, prv, stars } = reading
  const grade = gradeOf(grades, reading.grade)
  const row: IndicatorRow = {
    ...indicator,
    text: `${key === 'body_age_offset' && Number(value) > 0 ? '+' : ''}${value}`,
    badge: grade && { colour: GREEN, ...grade },
    colour: grade?.colour,
  }
  if (!prv) return row
  const details = `您的${label}数值为${toFixed(Number(value))}${unit},标准范围[${prv.join('-')}]`
  const isRated = key === 'strong_index'
  return {
    ...row,
    details,
    ...(isRated ? { stars: Number(stars) || 0 } : { chart: rangeChart({ value, prv }) }),
  }
}

const bodyParts: [key: BodyPart, name: string][] = [
  ['la', '左臂'],
  ['ll', '左腿'],
  ['ra', '右臂'],
  ['rl', '右腿'],
  ['tr', '躯干'],
]

const segmentalData = [
  { label: '肌肉量', key: 'segmental_muscle', grades: sufficiency },
  { label: '脂肪量', key: 'segmental_fat', grades: visceral },
] as const

/** Muscle and fat of the limbs and the trunk; what the report lacks is left out. */
export const segmentBlocks = (composition: Segments) =>
  segmentalData.flatMap(({ label, key, grades }) => {
    const segment = composition[key]
    if (!segment) return []
    const segments = bodyParts.flatMap(([place, name]) => {
      const reading = segment[place]
      if (!reading) return []
      const notes = [
        reading.prv && `[${reading.prv.join('-')}]`,
        grades[Number(reading.grade)]?.label,
      ]
      return [{ place, name, text: `${reading.value}kg`, notes: notes.filter(Boolean) as string[] }]
    })
    return [{ label, segments }]
  })
