import type { LoosePoint } from '@/runtime/map/coordinates'

type Loose = number | string

/** A place that school runs lead by. */
export interface CheckInPoint extends LoosePoint {
  id: number
  name: string
  address: string
  /** 1: in use. */
  status: number
  remark?: string
}

/** What one run must reach; paces in seconds a kilometre, `max_speed` the fast bound. */
export interface GenderRule {
  distance?: Loose
  /** Check-in points to pass; 0 for none. */
  point_times?: Loose
  max_speed?: Loose
  min_speed?: Loose
  max_speed_m?: Loose
  max_speed_s?: Loose
  min_speed_m?: Loose
  min_speed_s?: Loose
}

/** What a school asks of its students' runs in a term. */
export interface RunRule {
  /** 1 points in their order along a route, 2 in any order, 3 a course without order; 0 no rule. */
  type: number
  begin_date: string
  end_date: string
  begin_time: string
  end_time: string
  all_times: Loose
  day_times: Loose
  points?: CheckInPoint[]
  male_rule?: GenderRule | null
  female_rule?: GenderRule | null
}

/** The numbers of the check-in modes. */
export const PointMode = { ordered: 1, free: 2, course: 3 } as const
