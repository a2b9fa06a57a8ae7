import type { MentionedMember } from './dynamicRecord'
import type { PostVenue } from './postRecord'

export interface ChosenRun {
  id: number
  type: number
  distance: number
}

export interface ChosenTopic {
  /** Absent for a topic that is yet to be made. */
  id?: number
  name: string
}

export interface ChosenClub {
  id: number
  name: string
  image?: string
}

/** What a picker page hands to the page that opened it. */
export type DynamicSelectInfo =
  | ({ type: 1 } & PostVenue)
  /** Without a run the post loses its own. */
  | { type: 2; run?: ChosenRun }
  /** Without a name the post has no topic. */
  | ({ type: 3; from?: string } & Partial<ChosenTopic>)
  | ({ type: 4 } & MentionedMember)
  | { type: 5; club?: ChosenClub }

/** The event that carries it. */
export const SELECTED = 'dynamic_select_info'
