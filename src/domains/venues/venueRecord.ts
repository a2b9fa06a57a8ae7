export const VenueType = { ordinary: 1, smartGym: 3, school: 5 } as const

export interface Hours {
  start_time: string
  end_time: string
}

/** A venue as every list and chooser of venues reads it. */
export interface VenueRecord {
  id: number
  name: string
  /** A value of `VenueType`. */
  type: number
  /** 2: closed for the time being. */
  status?: number
  thumbnail: string
  address: string
  /** From the member: kilometres or metres, as the endpoint has it. */
  distance?: number
  /** Opening hours, by the name that the endpoint has for them. */
  work_time?: Hours
  business_time?: Hours
  worktime?: Hours
  latitude: number
  longitude: number
  /** The venue measures its air. */
  env_device?: boolean | number
  contact_name?: string
  contact_avatar?: string
  contact_tel?: string
  is_recommend?: number
}

const PAUSED = 2

export const isPaused = ({ status }: Pick<VenueRecord, 'status'>) => Number(status) === PAUSED
