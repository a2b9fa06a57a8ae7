/*
 * Runs the decisions behind a room's camera page through tables of cases: what the setup begins
 * with, who is refused and in what words, when a guest's session has ended, and how large the
 * picture becomes. The functions take plain records and return plain values, so nothing is mocked.
 */
import { expect, it } from 'vitest'
import { isSessionOver, openingOf, refusalOf, sizeOnScreen } from './pushing'

const stream = { id: 4, session_id: 7, status: 2, push_url: 'push', play_url: 'play' }
/**
 * Equal to the session_id of `stream` on purpose: isSessionOver compares the two, and the rows
 * that still run rely on the match.
 */
const GUEST = 7
/**
 * Leaves out `leftovers`, the one field in which the cases that begin anew differ.
 */
const NEW = { isContinue: false, streamId: 0, outSessionId: 0, pushUrl: '' }
const OPEN = { isContinue: true, streamId: 4, outSessionId: 7, pushUrl: 'push', leftovers: [] }

// In status 0 the presence of a stream decides between going on and beginning. A non-zero session
// id returns before the room is looked at, which is why the guest's row has no leftovers although
// a stream is there.
it.each([
  ['goes on with a live session', 1, 0, [stream], OPEN],
  ['goes on with a paused session', 2, 0, [stream], OPEN],
  ['goes on with a session that was opened only', 0, 0, [stream], OPEN],
  ['begins in a fresh room', 0, 0, [], { ...NEW, leftovers: [] }],
  ['closes what is left, and begins', 3, 0, [stream], { ...NEW, leftovers: [stream] }],
  ['closes what is left of a banned room', -1, 0, [stream], { ...NEW, leftovers: [stream] }],
  ['as a guest begins and closes nothing', 3, GUEST, [stream], { ...NEW, leftovers: [] }],
] as const)('%s', (_case, status, sessionId, live, opening) => {
  expect(openingOf({ id: 1, status, live: [...live] }, sessionId)).toEqual(opening)
})

it.each([
  [-1, '直播间已被封禁无法开播，请联系客服', '因违反平台直播规范，直播间被关闭'],
  [0, '', '主播暂未开播，请等待主播开播'],
  [1, '', ''],
  [2, '', ''],
  [3, '', '主播暂未开播，请等待主播开播'],
])('in a room of status %i tells the anchor “%s” and a guest “%s”', (status, anchor, guest) => {
  const texts = [false, true].map((isGuest) => refusalOf({ id: 1, status }, isGuest))
  expect(texts).toEqual([anchor, guest])
})

it.each([
  ['runs', 1, [stream], false],
  ['runs while its cameras are not listed', 2, [], false],
  ['is over with the room', 3, [stream], true],
  ['is over when the anchor has begun another one', 1, [{ ...stream, session_id: 8 }], true],
])('the session of a guest %s', (_case, status, live, isOver) => {
  expect(isSessionOver({ id: 1, status, live }, GUEST)).toBe(isOver)
})

// In the first row the scale is the smaller of 390/480 = 0.8125 and 844/640 = 1.32, giving 390 by
// 520. In the last one a wide screen meets an upright picture, so 480 by 640 is turned to 640 by
// 480 and scaled by 400/480.
it.each([
  [
    { width: 390, height: 844 },
    { width: 480, height: 640 },
    { width: 390, height: 520 },
  ],
  [
    { width: 390, height: 600 },
    { width: 360, height: 720 },
    { width: 300, height: 600 },
  ],
  [
    { width: 800, height: 400 },
    { width: 480, height: 640 },
    { width: 533.3, height: 400 },
  ],
])('fits a picture onto the screen %o', (screen, video, { width, height }) => {
  const size = sizeOnScreen(screen, video)
  expect([size.width, size.height].map((one) => Math.round(one * 10) / 10)).toEqual([width, height])
})
