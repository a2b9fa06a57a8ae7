/*
 * Pins the button's label for each stage of an activity, and the sentence that sums up its limits.
 */
import { expect, it } from 'vitest'
import { joinLabel, limitsText } from './activityTexts'

const [EVERYBODY, FREE] = [1, 4]
const [ALSO_LATER, ONLY_BEFORE] = [1, 2]

it.each([
  ['taken off', 0, ALSO_LATER, '马上报名'],
  ['to come', 1, ONLY_BEFORE, '马上报名'],
  ['on, open to all', 2, ALSO_LATER, '马上报名'],
  ['on, closed', 2, ONLY_BEFORE, ''],
  ['over', 3, ALSO_LATER, ''],
])('an activity that is %s', (_name, status, can_join_type, label) => {
  const activity = { status, can_join_type, join_type: FREE }
  expect(joinLabel(activity)).toBe(label)
  expect(joinLabel({ ...activity, join_type: EVERYBODY })).toBe('')
  // Having joined outweighs closed sign-up, but not the end of the activity: status 3 still gives
  // no label.
  expect(joinLabel({ ...activity, is_join: 1 })).toBe(status < 3 ? '开始运动' : '')
})

// The numbers are cap, least, fastest and slowest. One pace is enough to write the range, so the
// other appears as 00'00''; 185 seconds read 03'05''.
it.each([
  [[0, 0, 0, 0], ''],
  [[10, 0, 240, 480], "成绩有效范围：上限10公里/日；配速需在04'00''至08'00''之间；"],
  [[0, 2, 0, 185], "成绩有效范围：每次运动最少2公里；配速需在00'00''至03'05''之间；"],
])('the limits %j read "%s"', ([cap, least, fastest, slowest], text) => {
  const limits = {
    pre_day_distance: cap!,
    pre_min_distance: least!,
    min_speed: fastest!,
    max_speed: slowest!,
  }
  expect(limitsText(limits)).toBe(text)
})
