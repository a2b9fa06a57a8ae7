/*
 * Turns body scans into the report of one person. bodyReportOf picks the person's scans and calls,
 * for each kind in a scan, the function that results holds under that name. Composition and girths
 * are calculated from the person's height and weight, whereas posture and shoulder values are
 * fixed. Nothing calculated is stored, so a changed profile also changes the report of an old
 * scan.
 */
import type { BodyMeasureRecord } from '../../../src/domains/health/measureRecord.ts'
import { bmiOf, healthProfiles } from './healthProfiles.ts'
import { Collection } from '../collection.ts'
import { moment, Seeded } from '../seeded.ts'
import { students } from '../youth/students.ts'

type Kind = 'component' | 'shape' | 'girth' | 'shoulder'

/** Whom a scan belongs to. */
export interface Person {
  /**
   * A scan carries one of the two ids, or neither while it is unbound.
   */
  member_id?: number
  student_id?: number
}

/** One measurement at a device; nobody's until it is bound. */
interface BodyScan extends Person {
  id: number
  device_id: number
  kinds: Kind[]
  create_time: string
}

const ALL: Kind[] = ['component', 'shape', 'girth', 'shoulder']

export const bodyScans = new Collection<BodyScan>(() => [
  { id: 101, device_id: 7, kinds: ALL, create_time: moment(-9, '18:20'), member_id: 1 },
  { id: 102, device_id: 7, kinds: ['component'], create_time: moment(-4, '19:05'), member_id: 2 },
  { id: 103, device_id: 8, kinds: ALL, create_time: moment(-12, '10:15'), student_id: 1 },
  {
    id: 104,
    device_id: 8,
    kinds: ['component', 'girth'],
    create_time: moment(-12, '10:32'),
    student_id: 2,
  },
  { id: 105, device_id: 7, kinds: ALL, create_time: moment(0, '08:10') },
])

/**
 * Both ids must agree, including the one that is undefined. A person given with neither id
 * therefore matches the unbound scans.
 */
const isOf = (scan: BodyScan, { member_id, student_id }: Person) =>
  scan.member_id === member_id && scan.student_id === student_id

/** The latest results of each kind. */
export function bodyReportOf(person: Person): BodyMeasureRecord {
  // Stays empty for a person without scans.
  const report: BodyMeasureRecord = {}
  for (const scan of bodyScans.filter((one) => isOf(one, person))) {
    // A later scan in the list replaces only the kinds it contains, so a newer one with just
    // component keeps the older shape. This needs each person's scans to be stored oldest first.
    for (const kind of scan.kinds) Object.assign(report, { [kind]: results[kind](scan) })
  }
  return report
}

const round = (value: number) => Number(value.toFixed(1))

/** A value with its normal range and its status, under the names that belong to its key. */
function rated(key: string, value: number, from: number, to: number) {
  // The scale reaches one width of the normal range beyond each end. For pbf at 30 with 18 to 28
  // the rule is 8, 18, 28, 38 and the status 3. Both limits count as normal, and the status is
  // judged before rounding.
  const margin = to - from
  return {
    [key]: round(value),
    [`${key}_status`]: value < from ? 1 : value > to ? 3 : 2,
    [`${key}_rule`]: [from - margin, from, to, to + margin].map(round),
  }
}

function bodyOf({ member_id, student_id }: BodyScan) {
  // A student id goes first. An unbound scan looks up member 0, and a missing body, or a height or
  // weight of 0, falls back to 165 and 60, so the later sums never work with nothing.
  const body = student_id ? students.get(student_id) : healthProfiles.get(member_id ?? 0)
  return { height: body?.height || 165, weight: body?.weight || 60 }
}

function composition(scan: BodyScan) {
  const { height, weight } = bodyOf(scan)
  const seeded = new Seeded(`body ${scan.id}`)
  // Drawn once and used for fat, lean mass, pbf, body_type and the spread, so that these agree
  // with each other.
  const fatShare = seeded.between(17, 31)
  const fat = (weight * fatShare) / 100
  const lean = weight - fat
  // The weight at which the body mass index is 21.5: about 58.5 for a height of 165.
  const ideal = 21.5 * (height / 100) ** 2
  // A range of 10% either side of a share of the ideal weight; near(1) for 58.5 is about 52.7 to
  // 64.4. The const assertion keeps it a pair, which lets it be spread into the last two
  // parameters of rated.
  const near = (part: number) => [ideal * part * 0.9, ideal * part * 1.1] as const
  // These shares repeat those given to near for bfm and lm, so the targets in adjust lie in the
  // middle of the rated ranges. The adjustments are target minus actual: a negative number means
  // there is too much.
  const idealFat = ideal * 0.22
  const idealMuscle = ideal * 0.73
  const segment = (whole: number, share: number) => round(whole * share)
  // Each name is appended to bfm and lm to form the keys of spread. The shares add up to 0.94, so
  // the parts come to less than the whole.
  const segments = { la: 0.06, ll: 0.17, ra: 0.06, tr: 0.48, rl: 0.17 }
  return {
    record: { create_time: scan.create_time },
    state: {
      physical_score: seeded.between(72, 93),
      body_type: fatShare > 28 ? '隐性肥胖型' : '标准型',
      body_type_advice:
        '体重保持得不错。每周安排两次力量训练，蛋白质分到三餐，肌肉量还能再上一个台阶。',
      va_grade: seeded.between(4, 12),
      va_grade_rule: [0, 1, 10, 20],
    },
    component: {
      ...rated('wt', weight, ...near(1)),
      ...rated('bfm', fat, ...near(0.22)),
      ...rated('ffm', lean, ...near(0.78)),
      ...rated('lm', lean * 0.94, ...near(0.73)),
      ...rated('sm', lean * 0.55, ...near(0.43)),
      ...rated('tbw', lean * 0.73, ...near(0.57)),
      ...rated('tm', lean * 0.07, ...near(0.055)),
      ...rated('protein', lean * 0.2, ...near(0.155)),
      ...rated('pbf', fatShare, 18, 28),
      ...rated('bmi', bmiOf(weight, height), 18.5, 24),
      ...rated('whr', 0.78, 0.7, 0.85),
      bmr: Math.round(370 + 21.6 * lean),
      bmr_status: 2,
    },
    adjust: {
      weight: round(ideal - weight),
      body_fat: round(idealFat - fat),
      muscle: round(idealMuscle - lean * 0.94),
      gr_weight: round(ideal),
      gr_body_fat: round(idealFat),
      gr_muscle: round(idealMuscle),
    },
    spread: Object.fromEntries(
      Object.entries(segments).flatMap(([name, share]) => [
        [`bfm${name}`, segment(fat, share)],
        [`bfm${name}_status_name`, fatShare > 28 ? '偏高' : '正常'],
        [`lm${name}`, segment(lean * 0.94, share)],
        [`lm${name}_status_name`, '正常'],
      ]),
    ),
  }
}

/**
 * Only the id and the time come from the scan; every scan of this kind shows the same angles and
 * risks.
 */
const posture = ({ id, create_time }: BodyScan) => ({
  record: { create_time, scan_id: id },
  scan_id: id,
  score: 82,
  file: [],
  shape: {
    head_forward: 12.4,
    head_forward_status: 2,
    head_slant: 1.2,
    head_slant_status: 1,
    round_shoulder_left: 8.1,
    round_shoulder_left_status: 1,
    round_shoulder_right: 17.6,
    round_shoulder_right_status: 2,
    high_low_shoulder: 0.6,
    high_low_shoulder_status: 1,
    pelvis_forward: 3.3,
    pelvis_forward_status: 1,
    left_knee_check: 178.2,
    left_knee_check_status: 1,
    right_knee_check: 177.5,
    right_knee_check_status: 1,
    leg_xo_left: 176.4,
    leg_xo_right: 176.9,
    leg_xo_status: 1,
    risk: {
      head_forward: {
        conclusion: '头部轻度前引',
        risk: '长时间低头会加重颈椎负担，可能引起肩颈酸痛。',
      },
      round_shoulder_right: {
        conclusion: '右肩内扣',
        risk: '胸肌紧张、背肌无力，建议每天做 5 分钟扩胸拉伸。',
      },
    },
  },
})

function girths(scan: BodyScan) {
  const { weight } = bodyOf(scan)
  const shares = { upper_arm: 0.47, thigh: 0.92, calf: 0.61 }
  // The right side is 0.3 larger than the left: at a weight of 60 the upper arms are 28.2 and
  // 28.5.
  const sides = Object.entries(shares).flatMap(([part, share]) => [
    [`left_${part}`, round(weight * share)],
    [`right_${part}`, round(weight * share + 0.3)],
  ])
  const trunk = {
    bust: round(weight * 1.52),
    waist: round(weight * 1.24),
    hip: round(weight * 1.6),
  }
  return {
    record: { create_time: scan.create_time },
    girth: { ...trunk, ...Object.fromEntries(sides) },
  }
}

/**
 * Only the time differs between scans here as well.
 */
const shoulders = ({ create_time }: BodyScan) => ({
  record: { create_time },
  shoulder: {
    left_abduction: 168,
    left_abduction_status_name: '活动度良好',
    right_abduction: 141,
    right_abduction_status_name: '外展轻度受限',
    left_antexion: 172,
    left_antexion_status_name: '活动度良好',
    right_antexion: 165,
    right_antexion_status_name: '活动度良好',
  },
  limit: {
    left_abduction: '150° - 180°',
    right_abduction: '150° - 180°',
    left_antexion: '120° - 180°',
    right_antexion: '120° - 180°',
  },
})

/**
 * The keys must cover every Kind, since bodyReportOf looks its functions up here. It has to stand
 * below posture and shoulders, which are constants and have no value before their own lines;
 * bodyReportOf can stand above because it reads the table only when called.
 */
const results = { component: composition, shape: posture, girth: girths, shoulder: shoulders }
