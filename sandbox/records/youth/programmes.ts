/*
 * Turns a fixed choice of sports into id and program_name pairs and looks them up in either
 * direction.
 */
import type { Programme } from '../../../src/service/teenagers/records.ts'
import { sportsNamed } from '../sports.ts'

/** The sports of the youth section. */
export const programmes: Programme[] = sportsNamed(
  '游泳',
  '篮球',
  '足球',
  '乒乓球',
  '羽毛球',
  '帆船',
  '轮滑',
  '攀岩',
  '跆拳道',
  '网球',
).map(({ id, name }) => ({ id, program_name: name }))

/**
 * An unknown id gives an empty name.
 */
export const programmeName = (id: number) =>
  programmes.find((programme) => programme.id === id)?.program_name ?? ''

/**
 * The name must be in the list above; another one throws.
 */
export const programmeId = (name: string) =>
  programmes.find(({ program_name }) => program_name === name)!.id
