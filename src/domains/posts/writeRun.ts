import { ifKnown } from '@/values/writers'
const runTypes: Record<number, string> = { 1: '户外', 3: '校园' }

/** A run as posts name it: "户外跑步 5.02公里". */
export const writeRun = ({ type, distance }: { type: number; distance: number }) =>
  `${runTypes[type] ?? '马拉松'}跑步${ifKnown` ${distance}公里`}`
