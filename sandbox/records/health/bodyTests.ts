/*
 * Builds the sandbox's body-test reports for one member and gives them out by test name. Four
 * builders (composition, girth, posture, balance) return two reports apiece: a full one stamped by
 * latest, then a sparse one stamped by earlier that leaves fields out. The small helpers above
 * them shape a measurement, a posture finding or a picture path, so the builders are mostly plain
 * data. bodyTestsOf picks a builder from the tests map and runs it on the call, and any other
 * member gets an empty list.
 */
import type {
  BalanceReportRecord,
  StabilitySample,
} from '../../../src/domains/bodyReports/balance.ts'
import type { CompositionReportRecord } from '../../../src/domains/bodyReports/composition.ts'
import type { GirthReportRecord } from '../../../src/domains/bodyReports/girth.ts'
import type {
  FindingKey,
  PostureFinding,
  PostureReportRecord,
} from '../../../src/domains/bodyReports/posture.ts'
import { members } from '../members/members.ts'
import { moment, Seeded } from '../seeded.ts'

/** What the body-test devices of the smart gyms know about the demo member: a whole report, and one with gaps. */
const OWNER = 1
/**
 * Kept as functions, not values, so the moment is worked out when a report is built and not once
 * at load. A builder has to call them.
 */
const [latest, earlier] = [() => moment(-6, '18:42'), () => moment(-48, '10:08')]
const picture = (name: string) => `/pictures/ai/test/${name}.svg`

/**
 * The grade is passed in by hand and not worked out from the bounds, so changing a value or a
 * bound means looking at the grade too. The cast keeps prv a pair; without it TypeScript would
 * infer number[].
 */
const measured = (value: number, lower: number, upper: number, grade: number) => ({
  value,
  prv: [lower, upper] as [number, number],
  grade,
})

/**
 * Both reports share the person's data, and the figures fit each other: 56.2 kg at 165 cm gives a
 * bmi of 20.6, fat 16 plus ffm 40.2 gives the weight, and tbw 29.4, mineral 2.9 and protein 7.9
 * add up to that ffm. Change them together. The earlier report drops ranges, grades and whole
 * entries, and has grades such as 0, 7 and 9 that the full one doesn't use, so a reader must cope
 * with both.
 */
function composition(): CompositionReportRecord[] {
  const { user_nickname: username, avatar, sex } = members.get(OWNER)!
  const person = { username, avatar, sex, height: 165, age: 29 }
  return [
    {
      ...person,
      weight: 56.2,
      create_time: latest(),
      composition: {
        bmi: measured(20.6, 18.5, 24, 2),
        body_age_offset: { value: -2, prv: [-5, 5] },
        weight: measured(56.2, 50.4, 65.3, 2),
        pbf: measured(28.4, 18, 28, 3),
        fat: measured(16, 10.1, 15.7, 3),
        tbw: measured(29.4, 26.6, 32.5, 2),
        smm: measured(21.3, 20.1, 24.5, 2),
        bmr: measured(1238, 1200, 1400, 2),
        ffm: measured(40.2, 36.3, 47, 2),
        mineral: measured(2.9, 2.5, 3, 3),
        muscle: measured(37.3, 38, 44, 1),
        protein: measured(7.9, 7.1, 8.7, 3),
        strong_index: { value: 72, prv: [60, 90], stars: 4 },
        vfi: measured(4, 1, 9, 2),
        segmental_muscle: {
          la: measured(1.9, 1.7, 2.3, 2),
          ll: measured(6.4, 6, 7.6, 2),
          ra: measured(2, 1.7, 2.3, 3),
          rl: measured(6.5, 6, 7.6, 2),
          tr: measured(17.6, 18, 21.2, 1),
        },
        segmental_fat: {
          la: measured(1.1, 0.6, 1.2, 2),
          ll: measured(2.7, 1.8, 2.6, 3),
          ra: measured(1.1, 0.6, 1.2, 2),
          rl: measured(2.7, 1.8, 2.6, 3),
          tr: measured(7.9, 4.6, 7.2, 4),
        },
      },
    },
    {
      ...person,
      weight: 57.8,
      create_time: earlier(),
      composition: {
        bmi: { value: 21.2, grade: 9 },
        body_age_offset: { value: 3 },
        pbf: measured(29.7, 18, 28, 0),
        bmr: { value: 1216 },
        segmental_fat: { la: measured(1.2, 0.6, 1.2, 7), tr: { value: 8.3 } },
      },
    },
  ]
}

/**
 * The ratios follow from the lengths beside them: waist 68.5 over hip 92 is 0.74, and 70 over 93.5
 * is 0.75. The earlier report has no pictures, lacks most lengths, and its body_type of 42 is far
 * from the 1 above.
 */
const girth = (): GirthReportRecord[] => [
  {
    create_time: latest(),
    girth: {
      body_type: 1,
      shoulder: 98.13,
      waist: 68.5,
      hip: 92,
      hbr: 7.02,
      head_height: 23.5,
      lbr: 45.7,
      leg_height: 75.4,
      shr: 0.43,
      whr: 0.74,
      skeleton_point_image_uris: {
        circumference_differ: picture('girth-differ'),
        head_to_body_ratio: picture('girth-head'),
        leg_to_body_ratio: picture('girth-leg'),
        circumference_ratio: picture('girth-ratio'),
      },
    },
  },
  { create_time: earlier(), girth: { body_type: 42, waist: 70, hip: 93.5, whr: 0.75 } },
]

/**
 * Gives an object with a single entry, meant to be spread into a posture report; a later spread of
 * the same key would replace the earlier one. Both picture names come from the key, so scoliosis
 * needs scoliosis.svg and scoliosis-focus.svg. The grade may be a number or a numeric string, and
 * neck_forward uses '2' to cover the latter.
 */
const finding = (
  key: FindingKey,
  name: string,
  unit: string,
  interval: string[],
  grades: string[],
  grade: number | string,
): Partial<Record<FindingKey, PostureFinding>> => ({
  [key]: {
    name,
    unit,
    interval,
    grades,
    grade,
    mark_figure: picture(key),
    mark_figure_focus: picture(`${key}-focus`),
  },
})

/**
 * Shared by the findings measured on one scale; it has as many entries as severity, and the two
 * are passed as a pair.
 */
const degrees = ['0', '2', '5', '10']
const severity = ['正常', '轻度', '中度', '重度']

/**
 * The earlier report holds the awkward cases: a scoliosis grade of 8 where severity has four
 * entries, and a leg_type written out by hand because finding would add the two pictures that it
 * is meant to lack.
 */
const posture = (): PostureReportRecord[] => [
  {
    create_time: latest(),
    posture: {
      ...finding('uneven_shoulders', '高低肩', 'cm', ['0', '0.5', '1.5', '3'], severity, 1),
      ...finding('leg_type', '腿型', '°', ['-8', '-3', '3'], ['X型腿', '正常', 'O型腿'], 1),
      ...finding('neck_forward', '颈部前倾', '°', degrees, severity, '2'),
      ...finding('round_shouldered_hunchback', '圆肩驼背', '°', degrees, severity, 1),
      ...finding('pelvic_obliquity', '骨盆倾斜', '°', degrees, severity, 0),
      ...finding('pelvis_flank', '骨盆侧面', '°', ['-10', '-4', '4'], ['前倾', '正常', '后倾'], 0),
      ...finding('knee_overextension', '膝关节超伸', '°', degrees, severity, 0),
      ...finding('cervical_scoliosis', '颈椎侧弯', '°', degrees, severity, 0),
      ...finding('scoliosis', '脊柱侧弯', '°', degrees, severity, 1),
      spine_image: { left: picture('spine-left'), back: picture('spine-back') },
    },
  },
  {
    create_time: earlier(),
    posture: {
      ...finding('scoliosis', '脊柱侧弯', '°', degrees, severity, 8),
      leg_type: {
        name: '腿型',
        unit: '°',
        interval: ['-8', '-3', '3'],
        grades: ['X型腿', '正常', 'O型腿'],
        grade: 2,
      },
    },
  },
]

/** Readings every 40 ms, which swing more and more. */
function samples(duration: number): StabilitySample[] {
  // A new generator with a fixed name on each call, so readings don't depend on what was drawn
  // elsewhere. Each sample draws twice, first for the value around 88 and then for the one around
  // 142; swapping them changes the data.
  const seeded = new Seeded('balance')
  return Array.from({ length: duration / 40 }, (_, index) => {
    // The width of the swing grows from 4 at the start by 25 over the whole duration. For 18,640
    // ms there are 466 samples, and the one at index 233, halfway, has 4 + 0.5 / 0.04 = 16.5,
    // which is 8.25 to either side of the middle.
    const swing = 4 + (index * 40) / duration / 0.04
    const near = (middle: number) => Math.round(middle + (seeded.fraction() - 0.5) * swing)
    return [index * 40, near(88), near(142)]
  })
}

/**
 * The three stage percentages add up to 100, and samples gets the same 18,640 ms as
 * end_reason_time, so the curve ends with the test. The earlier report has neither percentages nor
 * a curve, and just one of the three stage pictures.
 */
const balance = (): BalanceReportRecord[] => [
  {
    create_time: latest(),
    balance: {
      total_score: 152,
      action_standard: 41,
      core_stability: 45,
      lower_limb_stability: 31,
      end_reason_time: 18_640,
      swag_amplitude_picture: picture('sway'),
      balance_stage_percentage: 62,
      fluctuation_stage_percentage: 27,
      imbalance_stage_percentage: 11,
      stability: samples(18_640),
      source_image: {
        balance_picture: picture('stage-balance'),
        fluctuation_picture: picture('stage-fluctuation'),
        imbalance_picture: picture('stage-imbalance'),
      },
    },
  },
  {
    create_time: earlier(),
    balance: {
      total_score: 201,
      action_standard: 20,
      core_stability: 12,
      lower_limb_stability: 60,
      end_reason_time: 750,
      source_image: { balance_picture: picture('stage-balance') },
    },
  },
]

/**
 * The keys are the test names that bodyTestsOf accepts, through keyof, so a new test needs only a
 * builder and an entry here. The values are left uncalled to keep the dates fresh.
 */
const tests = { composition, girth, posture, balance }

/** A member's reports of one test, a page of them. */
export const bodyTestsOf = (test: keyof typeof tests, member_id: number) =>
  member_id === OWNER ? tests[test]() : []
