export interface MiniProgramEntry {
  uniappid: string
  name: string
  pic: string
  updatetime: string
}

export interface MiniPrograms {
  /** Bound to the member. */
  bindmplist?: MiniProgramEntry[]
  /** Used lately. */
  usermplist?: MiniProgramEntry[]
}
