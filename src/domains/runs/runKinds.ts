/** The kinds of a run by the number that pages use. */
export const RunKind = { free: 0, school: 1, marathon: 2, walk: 4 } as const
export type RunKind = (typeof RunKind)[keyof typeof RunKind]

interface ActivityTypeEntry {
  name: string
  /** As the heading of a run. */
  title: string
  icon: string
  /** The number of the kind in records. */
  recordType: number
}

export const runKinds: Record<RunKind, ActivityTypeEntry> = {
  [RunKind.free]: {
    name: '自由跑步',
    title: '户外跑',
    icon: '/constitution/run/type_def.png',
    recordType: 1,
  },
  [RunKind.school]: {
    name: '校园打卡',
    title: '校园跑',
    icon: '/constitution/run/type_school.png',
    recordType: 3,
  },
  [RunKind.marathon]: {
    name: '线上赛事',
    title: '马拉松',
    icon: '/constitution/run/type_marathon.png',
    recordType: 2,
  },
  [RunKind.walk]: {
    name: '健步',
    title: '健步',
    icon: '/constitution/run/type_step.png',
    recordType: 4,
  },
}

export const isRunKind = (value: unknown): value is RunKind => Number(value) in runKinds
