/** Lessons with one coach, at a time of the member's choice, as the lists show them. */
export interface PrivateCourse {
  id: number
  name: string
  image: string
  instructor?: { avatar: string }[]
}

/** A class for a small group, booked for all of its lessons. */
export interface ClassCourseRecord {
  id: number
  name: string
  /** Places; 0: no limit. */
  buy_max: number
  buy_count: number
}

/** A lesson of such a class. */
export interface ClassLesson {
  start_time: string
  end_time: string
  room_name?: string
  instructor_name?: string
}
