import type { UnitRecord } from './unitApplication'

/** A school's application to open its grounds to the public. */
export interface SmrxApplyRecord extends UnitRecord {
  /** Front and back. */
  card_imgs: string[]
  license_img: string[]
  /** -1 refused, 0 under review, 1 approved. */
  status: number
  failure_reason?: string
  update_time?: string
  create_time?: string
}

/** The way into the programme's back office; it stays in the page's memory. */
export interface OfficeAccount {
  mobile: string
  init_password?: string
}
