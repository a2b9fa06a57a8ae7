interface Hours {
  start_time: string
  end_time: string
}

export interface NearbyVenue {
  id: number
  name: string
  thumbnail: string
  /** 5: a school that opens its grounds. */
  type: number
  work_time?: Hours
  business_time?: Hours
  /** In kilometres. */
  distance?: number | string
  address: string
}

export interface Instructor {
  id: number
  username: string
  avatar: string
  count_teach: number
}

export interface VenueActivity {
  id: number
  name: string
  thumbnail: string
  /** 1: a flash sale; 2: a group buy. */
  type: number
}

export interface Match {
  id: number
  title: string
  name: string
  thumbnail: string
}

export interface Topic {
  id: number
  name: string
}

export interface Card extends Topic {
  type: number
}

/** Asks for what a block shows and fills it; one whose answer does not come stays as it was. */
export type CityReader = <Answer>(
  ask: () => Promise<Answer>,
  fill: (answer: Answer) => unknown,
) => Promise<void>
