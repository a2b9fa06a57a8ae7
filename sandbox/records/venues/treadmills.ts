/*
 * Equips each smart gym with treadmills and tells for how long it lends them. Both the number of
 * machines and the durations follow from the venue's id, so they need no table.
 */
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { type Venue, venues, VenueType } from './venues.ts'

/** A treadmill that a smart gym lends. */
export interface Treadmill {
  id: number
  venue_id: number
  name: string
}

const isSmartGym = ({ type }: Venue) => type === VenueType.smartGym

export const smartGyms = (): Venue[] => venues.filter(isSmartGym)

/**
 * Gym 7 gets 4 + 7 % 3 = 5 machines. Numbering restarts in each gym, so a name identifies a
 * treadmill only together with its venue_id.
 */
export const treadmills = new Collection<Treadmill>(() =>
  smartGyms().flatMap(({ id: venue_id }) =>
    Array.from({ length: 4 + (venue_id % 3) }, (_, index) => ({
      venue_id,
      name: `${index + 1} 号跑步机`,
    })),
  ),
)

export const treadmillsOf = ({ id }: Venue) => treadmills.filter(({ venue_id }) => venue_id === id)

export const treadmillOf = (id: number | string): Treadmill =>
  treadmills.get(id) ?? refuse('没有找到该跑步机')

const REMARK = `1. 请提前十分钟到店，刷脸入场后使用所预约的跑步机。
2. 预约开始后十五分钟未到，视为爽约。
3. 一个月内爽约三次，七天内不能再预约。
4. 使用后请擦净扶手，并把速度归零。`

/** How long a gym lends its treadmills, in minutes, and on what terms. */
export const reserveSetting = ({ id }: Venue) => ({
  durations: id % 2 ? [15, 30, 60] : [20, 40],
  remark: REMARK,
})
