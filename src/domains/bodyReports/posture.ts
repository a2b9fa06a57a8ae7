import type { BodyReport } from './reportPage'

/** What the device found out about one part of the posture. */
export interface PostureFinding {
  name: string
  unit: string
  /** A detail with its marks, and the whole picture with them. */
  mark_figure_focus?: string
  mark_figure?: string
  /** The marks above the scale. */
  interval: string[]
  /** The scale's grades, from the left to the right. */
  grades: string[]
  /** The position of this finding's grade. */
  grade: number | string
}

export const listData = [
  'uneven_shoulders',
  'leg_type',
  'neck_forward',
  'round_shouldered_hunchback',
  'pelvic_obliquity',
  'pelvis_flank',
  'knee_overextension',
  'cervical_scoliosis',
  'scoliosis',
] as const

export type FindingKey = (typeof listData)[number]

export interface PostureReportRecord extends BodyReport {
  posture?: Partial<Record<FindingKey, PostureFinding>> & {
    /** The simulated spine. */
    spine_image?: { left?: string; back?: string }
  }
}

/** The findings that a report holds, in their order. */
export const findingsOf = ({ posture = {} }: PostureReportRecord) =>
  listData.flatMap((key) => {
    const finding = posture[key]
    return finding ? [{ key, ...finding }] : []
  })
