/** An organisation that teams start for. */
export interface MatchUnitRecord {
  unit_id: number
  unit_name: string
}

/** A team of a competition, kept under its leader. */
export interface MatchTeamRecord {
  leader_id: number
  leader_name: string
  leader_phone: string
  team_name: string
  unit_id: number
}

export interface MatchProjectRecord {
  project_id: number
  project_name: string
  /** In yuan. */
  expenses?: number
}

export interface Choice {
  label: string
  value: number
}

/** The choices of a field, after one for all of them. */
export const withAll = <Row>(rows: Row[], choiceOf: (row: Row) => Choice): Choice[] => [
  { label: '全部', value: 0 },
  ...rows.map(choiceOf),
]

export const unitChoices = (units: MatchUnitRecord[]) =>
  withAll(units, ({ unit_name: label, unit_id: value }) => ({ label, value }))
