interface Identity {
  real_name: string
  auth_card: string
}

/** A person whom a member names when booking a school's ground. */
export interface ContactRecord {
  /** The entry in the member's list. */
  id: number
  /** The person, a member too. */
  contact_id: number
  /** The proved identity; the number comes with its middle hidden. */
  tinfo?: Identity
}

/** A contact picked for a place of a booking. */
export interface PickedContact extends ContactRecord {
  index: number
}

export const identityFacts = ({ real_name, auth_card }: Partial<Identity> = {}) => ({
  姓名: real_name,
  证件类型: '身份证',
  证件号码: auth_card,
})
