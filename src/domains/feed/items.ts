/** What an item of the information flow is. */
export const InfoType = { post: 1, venue: 2, goods: 3, course: 4 } as const

export interface InfoItem {
  id: number
  /** Items without it are not shown. */
  infotype?: number
  // oxlint-disable-next-line typescript/no-explicit-any -- each kind has fields of its own
  [field: string]: any
}
