export interface ApiEntry {
  /** A path behind the main API's address, or a full address. */
  url: string
  desc?: string
  /** The fields of a call that reads. No entry has both `params` and `data`. */
  params?: Fields
  /** The fields of a call that writes. */
  data?: Fields
  /** false: a failure of this call is not shown. */
  autoAlert?: boolean
  needLogin?: boolean
}

/** What a call may carry; other fields are never sent. */
export type Fields = Record<string, FieldSpec>

export interface FieldSpec {
  /** The back end asks for the field, so its rules are checked. */
  require?: boolean
  /** Sent when the caller gives no value. */
  default?: number | string
  /** Named in front of a rule's message. */
  desc?: string
  rules?: FieldRule[]
}

export interface FieldRule {
  /** Whether a value passes. */
  reg: (value: unknown) => boolean
  msg: string
}

/** The endpoints of one part of the app, some of them grouped once more. */
export type ApiGroup = Record<string, ApiEntry | Record<string, ApiEntry>>
