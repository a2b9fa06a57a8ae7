import type { BodyReport } from './reportPage'

type Figure = number | string

/** Milliseconds since the start, the reading of the core muscles, that of the knee. */
export type StabilitySample = [time: Figure, core: Figure, knee: Figure]

type Stage = 'balance' | 'fluctuation' | 'imbalance'

export interface BalanceReportRecord extends BodyReport {
  balance?: {
    total_score?: Figure
    action_standard?: Figure
    /** From 0 to 50, as the next. */
    core_stability?: Figure
    lower_limb_stability?: Figure
    /** How long the balance was held, in milliseconds. */
    end_reason_time?: Figure
    swag_amplitude_picture?: string
    stability?: StabilitySample[]
    source_image?: Partial<Record<`${Stage}_picture`, string>>
  } & Partial<Record<`${Stage}_stage_percentage`, Figure>>
}

/** The stages of the test; the colours are those of the chart's legend. */
export const imageList = [
  { label: '稳定阶段', stage: 'balance', colour: '#37A179' },
  { label: '维稳阶段', stage: 'fluctuation', colour: '#FBCC45' },
  { label: '失衡阶段', stage: 'imbalance', colour: '#FF1700' },
] as const

/** The line of a report in the list. */
export const balanceTitle = ({ balance = {} }: BalanceReportRecord) =>
  `核心稳定性: ${balance.core_stability ?? '--'}分 | 动作标准性: ${balance.action_standard ?? '--'}分`

const scorePictures: [from: number, picture: number][] = [
  [170, 4],
  [140, 2],
  [110, 1],
  [0, 3],
]
const BEST_SCORE = 200

/** The picture of a total score on the image host; none for a score that cannot be. */
export function scorePicture(score?: Figure): string | undefined {
  const band = scorePictures.find(([from]) => Number(score) >= from)
  return band && Number(score) <= BEST_SCORE ? `/ai/icon_blance_score${band[1]}.png` : undefined
}

const weakCore = '您的核心稳定性有待加强，日常训练中请多做腰部、腹部和脊柱的拉伸与力量练习。'
const trainLimb =
  '建议加强臀外侧肌群以及下肢、踝关节的肌腱和韧带，支撑腿膝关节保持放松，让股四头肌与臀外侧肌群协同发力。'

/** The advice of each band, by the score that it begins with. */
const recommend: Record<'core' | 'lower_limb', [from: number, advice: string][]> = {
  core: [
    [41, '您的核心稳定性良好，请继续保持腰部、腹部和脊柱的拉伸与练习。'],
    [26, weakCore],
    [0, weakCore],
  ],
  lower_limb: [
    [41, '您的膝关节能够保持稳定，继续锻炼这些肌群、肌腱和韧带，可以更进一步。'],
    [26, `抬腿到一定高度时，您的膝关节还不能完全保持稳定。${trainLimb}`],
    [0, `抬腿到一定高度时，您的膝关节无法保持稳定。${trainLimb}`],
  ],
}
const BEST_STABILITY = 50

function adviceFor(table: keyof typeof recommend, score?: Figure): string {
  if (Number(score) > BEST_STABILITY) return ''
  return recommend[table].find(([from]) => Number(score) >= from)?.[1] ?? ''
}

/** What to train; a score that cannot be adds nothing. */
export const getRecommend = ({ balance = {} }: BalanceReportRecord) =>
  adviceFor('core', balance.core_stability) + adviceFor('lower_limb', balance.lower_limb_stability)

const SECOND = 1000

/** The readings of a test, about one for each second. */
export function stabilityChart(samples: StabilitySample[] = []) {
  const taken: StabilitySample[] = []
  for (const sample of samples) if (Number(sample[0]) > taken.length * SECOND) taken.push(sample)
  return {
    categories: taken.map(([time], index) =>
      index ? `${Math.round(Number(time) / SECOND)}s` : '开始',
    ),
    series: [
      { name: '核心肌', colour: '#FF1700', values: taken.map(([, core]) => core) },
      { name: '膝关节', colour: '#FBCC45', values: taken.map(([, , knee]) => knee) },
    ],
  }
}
