/*
 * Turns the parts of a body-measure record into rows that a report can list. Tables fix the order,
 * names and units, and each row builder looks up its keys in the part, along with companion keys
 * such as `key_status`. A missing part gives rows with "--", while a missing value inside a part
 * counts as 0. Composition, obesity and posture rows drop zeros afterwards; adjustments, girths
 * and shoulders keep every row.
 */
import type { CompositionPart, GirthPart, PosturePart, ShoulderPart, Value } from './measureRecord'

/** A line of the report. */
export interface MeasureRow {
  key: string
  name: string
  value: Value
  unit: string
  /** "正常", "偏低", "偏高" or "异常"; "--" without a result. */
  status: string
  /** Low end of the scale, normal range, high end. */
  range?: number[]
  /** What the opened line tells, each with its label. */
  details?: [label: string, text: string][]
}

export const NO_RESULT = '--'

/**
 * Splits at spaces, then at colons: "wt:体重 bfm:体脂肪" gives [["wt", "体重"], ["bfm", "体脂肪"]]. A name
 * must therefore contain neither.
 */
const named = (rows: string) => rows.split(' ').map((row) => row.split(':') as [string, string])

const COMPOSITION = named(
  'wt:体重 bfm:体脂肪 ffm:去脂体重 lm:肌肉量 sm:骨骼肌 tbw:总水分 tm:无机盐 protein:蛋白质',
)

const OBESITY: [key: string, name: string, unit: string][] = [
  ['pbf', '体脂率', '%'],
  ['bmi', 'BMI', 'kg/m2'],
  ['whr', '腰臀比', ''],
  ['bmr', '基础代谢', 'kcal/d'],
  ['va_grade', '内脏脂肪等级', ''],
]

/**
 * `key` is looked up in `adjust`, also with `gr_` before it for the target; `measured` is the key
 * of the same quantity in `component`.
 */
const ADJUSTMENTS: [key: string, name: string, measured: string][] = [
  ['weight', '体重调节', 'wt'],
  ['body_fat', '体脂肪调节', 'bfm'],
  ['muscle', '肌肉量', 'lm'],
]

const POSTURE: [key: string, name: string, unit: string][] = [
  ['head_forward', '头前引', '°'],
  ['head_slant', '头侧歪', '°'],
  ['round_shoulder_left', '左圆肩', '°'],
  ['round_shoulder_right', '右圆肩', '°'],
  ['high_low_shoulder', '高低肩', 'cm'],
  ['pelvis_forward', '骨盆前/后移', '°'],
  ['left_knee_check', '左膝评估', '°'],
  ['right_knee_check', '右膝评估', '°'],
  ['leg_xo', '腿型', '°'],
]

const GIRTHS = named(
  'left_upper_arm:左上臂 right_upper_arm:右上臂 bust:胸围 waist:腰围 hip:臀围 left_thigh:左大腿 right_thigh:右大腿 left_calf:左小腿 right_calf:右小腿',
)

const SHOULDERS: [key: string, name: string, normalRange: string][] = [
  ['left_abduction', '外展上举-左手', '150° - 180°'],
  ['right_abduction', '外展上举-右手', '150° - 180°'],
  ['left_antexion', '前屈上举-左手', '120° - 180°'],
  ['right_antexion', '前屈上举-右手', '120° - 180°'],
]

const SEGMENTS = named('la:左臂 ll:左腿 ra:右臂 tr:躯干 rl:右腿')

/** A score of at most 100, and its text. */
export function scoreOf(score?: number) {
  // Absent or unreadable scores become 0, and 0 reads as "--"; 130 becomes 100.
  const value = Math.min(Number(score) || 0, 100)
  return { value, text: value ? String(value) : NO_RESULT }
}

/**
 * Any other code, or none, ends up as "正常" in `componentRow`.
 */
const statusTexts: Record<string, string> = { 1: '偏低', 3: '偏高' }

/** What to gain or to lose for the golden proportions. */
export const adjustmentRows = (part?: CompositionPart): MeasureRow[] =>
  ADJUSTMENTS.map(([key, name, measured]) => {
    // A positive change is what to gain, so the present value is too low: 2.4 gives "+2.4" and
    // "偏低", -1.1 gives "偏高". NaN only fills the gap without a part, where each use of `change` is
    // skipped.
    const change = part ? Number(part.adjust[key] ?? 0) : NaN
    const inKilograms = (value: unknown) => `${part ? (value ?? 0) : NO_RESULT}kg`
    return {
      key,
      name,
      value: part ? (change > 0 ? `+${change}` : change) : NO_RESULT,
      unit: 'kg',
      status: part ? (change > 0 ? '偏低' : change < 0 ? '偏高' : '正常') : NO_RESULT,
      details: [
        ['测量值：', inKilograms(part?.component[measured])],
        ['黄金比例：', inKilograms(part?.adjust[`gr_${key}`])],
      ],
    }
  })

export const compositionRows = (part?: CompositionPart): MeasureRow[] =>
  measuredOnly(COMPOSITION.map(([key, name]) => componentRow(part, key, name, 'kg')))

/**
 * The visceral fat grade is kept in `state`, not in `component`, so it needs a row builder of its
 * own. Without a part `componentRow` serves for it as well.
 */
export const obesityRows = (part?: CompositionPart): MeasureRow[] =>
  measuredOnly(
    OBESITY.map(([key, name, unit]) =>
      key === 'va_grade' && part
        ? visceralFatRow(part.state, name)
        : componentRow(part, key, name, unit),
    ),
  )

function componentRow(part: CompositionPart | undefined, key: string, name: string, unit: string) {
  if (!part) return { key, name, unit, value: NO_RESULT, status: NO_RESULT }
  // For `bfm` this reads `bfm`, `bfm_status` and `bfm_rule`. An absent value becomes 0, which
  // `measuredOnly` then removes.
  const { [key]: value = 0, [`${key}_status`]: status, [`${key}_rule`]: range } = part.component
  return {
    key,
    name,
    unit,
    value: value as Value,
    status: statusTexts[String(status)] ?? '正常',
    range: readRange(range),
  }
}

function visceralFatRow({ va_grade = 0, va_grade_rule }: CompositionPart['state'], name: string) {
  // The limit is fixed here: 10 is still normal, 11 is high. `va_grade_rule` only supplies the
  // scale.
  const status = va_grade > 10 ? '偏高' : '正常'
  return {
    key: 'va_grade',
    name,
    unit: '',
    value: va_grade,
    status,
    range: readRange(va_grade_rule),
  }
}

/**
 * A scale needs all four numbers, as `placeInRange` takes its ends from the first and the fourth.
 * Anything else leaves the row without a range.
 */
const readRange = (range: unknown) =>
  Array.isArray(range) && range.length === 4 ? range.map(Number) : undefined

/**
 * "--" has to pass explicitly, so that a report without results still shows its lines.
 */
const measuredOnly = (rows: MeasureRow[]) =>
  rows.filter(({ value }) => value === NO_RESULT || Number(value) !== 0)

/** The fat (`bfm`) or the muscle (`lm`) of the limbs and the trunk. */
export const segments = (kind: 'bfm' | 'lm', part?: CompositionPart) =>
  SEGMENTS.map(([place, name]) => {
    // The keys are joined without a separator: the fat of the left arm is `bfmla`, its text
    // `bfmla_status_name`.
    const { [kind + place]: value = NO_RESULT, [`${kind}${place}_status_name`]: status = '' } =
      part?.spread ?? {}
    return { place, name, text: `${value} ${status}`.trim() }
  })

export const postureRows = (part?: PosturePart): MeasureRow[] =>
  POSTURE.map(([key, name, unit]) => {
    if (!part) {
      return { key, name, unit, value: NO_RESULT, status: NO_RESULT, details: findings() }
    }
    const { shape } = part
    // Only code 1 is normal; a missing status counts as "异常" too.
    const status = Number(shape[`${key}_status`]) === 1 ? '正常' : '异常'
    const risk = shape.risk?.[key] ?? { conclusion: status, risk: NO_RESULT }
    // The legs have an angle each, and their row's value is a text. That is not 0 as a number, so
    // the row survives the filter below even when both angles are 0.
    const legs = [shape.leg_xo_left ?? 0, shape.leg_xo_right ?? 0]
    return {
      key,
      name,
      unit,
      value:
        key === 'leg_xo' ? `左腿:${legs[0]}${unit}/右腿:${legs[1]}` : ((shape[key] ?? 0) as Value),
      status,
      details: findings(risk.conclusion, risk.risk),
    }
  }).filter(({ value }) => Number(value) !== 0)

const findings = (conclusion = NO_RESULT, risk = NO_RESULT): [string, string][] => [
  ['评估结论：', conclusion],
  ['风险提示：', risk],
]

export const girthRows = (part?: GirthPart) =>
  GIRTHS.map(([key, name]) => ({
    key,
    name,
    text: `${part ? (part.girth?.[key] ?? 0) : NO_RESULT}cm`,
  }))

export const shoulderRows = (part?: ShoulderPart): MeasureRow[] =>
  SHOULDERS.map(([key, name, usualRange]) => {
    // An empty limit also falls back to the usual range, hence `||` and not `??`.
    const range = part?.limit?.[key] || usualRange
    const angle = part ? (part.shoulder[key] ?? 0) : NO_RESULT
    const conclusion = String(part?.shoulder[`${key}_status_name`] || NO_RESULT)
    return {
      key,
      name,
      value: angle,
      unit: '°',
      status: !part ? NO_RESULT : isWithin(Number(angle), range) ? '正常' : '异常',
      details: [
        ['正常范围：', range],
        ['评估结论：', conclusion],
      ],
    }
  })

/** Whether an angle lies in a range such as "150° - 180°". */
function isWithin(angle: number, range: string): boolean {
  // "150° - 180°" gives 150 and 180, both ends included. A text without numbers leaves 0 to 180.
  // Minus signs are not read.
  const [from = 0, to = 180] = (range.match(/\d+(\.\d+)?/g) ?? []).map(Number)
  return angle >= from && angle <= to
}

/** A value's place on the scale of its range, in whole percent; in the middle of an empty scale. */
export function placeInRange(value: number, range: number[]): number {
  // The two middle numbers bound the normal range and don't affect the place.
  const [low = 0, , , high = 0] = range
  // Equal ends would mean a division by zero.
  if (high === low) return 50
  return Math.trunc(Math.min(Math.max(((value - low) / (high - low)) * 100, 0), 100))
}
