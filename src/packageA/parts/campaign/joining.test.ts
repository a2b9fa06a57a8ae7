/*
 * Checks the label, the presence and the effect of a campaign's button over the course of one May,
 * then when videos are taken and what happens with unreadable times.
 */
import { expect, it } from 'vitest'
import { joinLabel, joinStep, showsButton, takesVideos } from './joining'

/**
 * Sign-up and campaign overlap from the 8th to the 10th. The days used below fall before sign-up
 * (1), within it (5), after it while the campaign runs (12) and after the end (25).
 */
const times = {
  join_start_time: '2026-05-02 00:00:00',
  join_end_time: '2026-05-10 00:00:00',
  start_time: '2026-05-08 00:00:00',
  end_time: '2026-05-20 00:00:00',
}
const [CHALLENGE, MILEAGE] = [1, 3]
const [ALONE, TEAM] = [1, 2]

/** type|rule|joined|day of May|label|button is there|what a tap does without a team */
it.each([
  [MILEAGE, 1, 0, 1, '报名尚未开始', false, 'join'],
  [MILEAGE, 1, 0, 5, '马上报名', true, 'join'],
  [MILEAGE, 1, 0, 12, '报名已结束', true, 'join'],
  [MILEAGE, 1, 0, 25, '报名已结束', false, 'join'],
  [MILEAGE, 1, 1, 5, '等待开始', true, 'wait'],
  [MILEAGE, 1, 1, 12, '开始挑战', true, 'run'],
  [MILEAGE, 1, 1, 25, '活动已结束', false, 'over'],
  [CHALLENGE, ALONE, 0, 5, '马上报名', true, 'join'],
  [CHALLENGE, TEAM, 0, 5, '马上报名', true, 'team'],
  [CHALLENGE, TEAM, 0, 12, '查看挑战', true, 'videos'],
  [CHALLENGE, ALONE, 1, 5, '等待开始', true, 'wait'],
  [CHALLENGE, ALONE, 1, 12, '开始挑战', true, 'videos'],
  [CHALLENGE, ALONE, 1, 25, '查看挑战', true, 'videos'],
])(
  'a campaign of type %i, rule %i, joined %i, on day %i: %s',
  (type, ruleType, is_join, day, label, isShown, step) => {
    const campaign = { ...times, type, is_join, rule: { type: ruleType } }
    // Months count from 0, so 4 is May; noon keeps each moment well away from the bounds at
    // midnight.
    const now = new Date(2026, 4, day, 12).getTime()
    expect(joinLabel(campaign, now)).toBe(label)
    expect(showsButton(campaign, now)).toBe(isShown)
    expect(joinStep(campaign, false, now)).toBe(step)
  },
)

it('takes videos while it lets members in and while it runs', () => {
  // The later start leaves a gap from the 10th to the 15th, in which day 12 takes no videos.
  const campaign = { ...times, start_time: '2026-05-15 00:00:00', is_join: 1 }
  const on = (day: number) => takesVideos(campaign, new Date(2026, 4, day, 12).getTime())
  expect([1, 5, 12, 17, 25].map(on)).toEqual([false, true, false, true, false])
})

it('says nothing without times that can be read', () => {
  const nowhere = { join_start_time: '', join_end_time: '-', start_time: '', end_time: '' }
  // No `now` is passed, yet the result is steady: every comparison with an unreadable time is
  // false, whatever the clock says.
  const campaign = { ...nowhere, type: MILEAGE, is_join: 0 }
  expect([joinLabel(campaign), showsButton(campaign)]).toEqual(['', false])
})
