/** What happens on the platform in a month. */
export interface ActivityScheduleEntry {
  name: string
  /** Absent for what has begun long ago. */
  start_date?: string
  end_date: string
}
