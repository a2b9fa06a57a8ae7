/** What a school tells its students or its teachers. */
export interface SchoolNotice {
  id: number
  title: string
  create_time: string
  image?: string
  /** Formatted text; only the notice itself has it, not its row in a list. */
  content?: string
}
