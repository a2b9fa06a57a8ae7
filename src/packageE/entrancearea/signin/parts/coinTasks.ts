export const TaskType = { other: 1, daily: 2 } as const
export const TaskState = { open: 0, done: 1, claimed: 2 } as const

export interface CoinTaskRecord {
  id: number
  /** Says which page it leads to. */
  no: number
  name: string
  icon: string
  coin: number
  state: number
  statename: string
  today_count?: number
  total_count?: number
  desc?: string
}

/** Claimed tasks go to the end. */
export const filterTask = (tasks: CoinTaskRecord[]): CoinTaskRecord[] => [
  ...tasks.filter(({ state }) => state !== TaskState.claimed),
  ...tasks.filter(({ state }) => state === TaskState.claimed),
]

interface TaskTarget {
  page?: string
  tab?: string
  /** The tab at the top of the home page. */
  homeTab?: number
}

const HOME = '/pages/index/index'
const COMMUNITY = '/pages/community/new'

/** Where tasks are done, by their numbers. */
export const taskTargets: Record<number, TaskTarget> = {
  1: { page: '/packageE/info/info' },
  3: { page: '/packageB/components/select-club?all=1&type=0' },
  5: { tab: HOME, homeTab: 1 },
  7: { page: '/packageB/dynamic/publish' },
  8: { tab: COMMUNITY },
  9: { tab: HOME },
  11: { tab: COMMUNITY },
  12: { tab: '/pages/sport/index' },
  13: { page: '/packageE/entrancearea/trendy/trendy' },
  14: { page: '/packageA/coach/list' },
  16: { tab: HOME, homeTab: 1 },
  17: { page: '/packageE/sports-grade' },
}
