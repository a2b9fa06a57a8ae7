export type Value = number | string
type Values = Record<string, Value | undefined>

/** The latest results of one person at the body-measure devices; each part only when there are any. */
export interface BodyMeasureRecord {
  component?: CompositionPart
  shape?: PosturePart
  girth?: GirthPart
  shoulder?: ShoulderPart
}

interface MeasureRecord {
  create_time: string
}

export interface CompositionPart {
  record?: MeasureRecord
  state: {
    physical_score?: number
    body_type?: string
    body_type_advice?: string
    va_grade?: number
    va_grade_rule?: number[]
  }
  /** Under each key the value, under `key_status` 1 for low and 3 for high, under `key_rule` its range. */
  component: Record<string, Value | number[] | undefined>
  /** What to gain or to lose, in kg, and the targets under `gr_key`. */
  adjust: Values
  /** Fat and muscle of each limb and the trunk, with a text under `key_status_name`. */
  spread: Values
}

export interface PosturePart {
  record?: MeasureRecord & { scan_id?: Value }
  scan_id?: Value
  score?: number
  file?: PosturePictures | []
  /** Under each key the value, under `key_status` 1 for a normal one. */
  shape: {
    risk?: Record<string, { conclusion: string; risk: string } | undefined>
    [key: string]: unknown
  }
}

export interface PosturePictures {
  front?: string
  left?: string
  right?: string
  top?: string
}

export interface GirthPart {
  record?: MeasureRecord
  girth?: Values
}

export interface ShoulderPart {
  record?: MeasureRecord
  /** Under each key the angle, under `key_status_name` what it means. */
  shoulder: Values
  limit?: Record<string, string | undefined>
}
