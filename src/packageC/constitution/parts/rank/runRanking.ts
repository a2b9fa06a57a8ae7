type Loose = number | string

/** A runner's place in a ranking. */
export interface RunRankingRow {
  member_id: number
  avatar: string
  member_name: string
  /** Runs, all and valid ones; kilometres likewise. */
  times: Loose
  valid_times?: Loose
  distance: Loose
  valid_distance?: Loose
}

/** Whom a ranking compares, by the number that its address knows. */
export interface RankLevel {
  name: string
  value: number
}

/** The levels of the ranking of all runs; only the first is for everybody. */
export const runLevels: RankLevel[] = [
  { name: '全部', value: 3 },
  { name: '院系', value: 2 },
  { name: '班级', value: 1 },
]

export const schoolLevels: RankLevel[] = [
  { name: '学校', value: 1 },
  { name: '院系', value: 3 },
  { name: '班级', value: 2 },
]

/** What counts where there is something that does, else everything. */
export const timesOf = ({ valid_times, times }: RunRankingRow) =>
  Number(valid_times) || Number(times) || 0

export const distanceOf = ({ valid_distance, distance }: RunRankingRow) =>
  (Number(valid_distance) || Number(distance) || 0).toFixed(2)
