/*
 * Checks what a viewer gets to see of a room: the address that plays, the text in place of a
 * picture, the list of views and the shortened title. A helper builds the room, its cameras and
 * its films to agree with each other, and the tables then vary the statuses.
 */
import { expect, it } from 'vitest'
import { shortTitle, statusText, TROUBLE, videoUrl, viewsOf, type Watched } from './room'

const FILM = { uri: 'replay' }
const NO_REPLAY = '回放正在生成，请稍后再查看'

/** A room of this status, with a camera where its own status is given. */
const watched = (status: number, camera?: number, asked = 0, films = [FILM]): Watched => {
  // Built even when no camera status is given; the next line then leaves it out of the room.
  const stream = { id: 1, session_id: 1, status: camera!, play_url: 'live' }
  const live = camera === undefined ? [] : [stream]
  return {
    room: { id: 1, status, live },
    isLive: live.length > 0 && !asked,
    videoList: [0, 3].includes(status) || asked ? films : [],
  }
}

// The address follows the room's status, the text mostly the camera's. So a room of status 0 with
// a camera plays its film and still says that the anchor has not begun. With isLive left true and
// no camera in the list, no farewell matches and the text for an ended broadcast is used.
it.each([
  ['live', watched(1, 1), 0, 'live', ''],
  ['also live', watched(2, 1), 0, 'live', ''],
  ['paused', watched(1, 2), 0, '', '主播暂时离开'],
  ['opened, but not begun', watched(1, 0), 0, '', '主播未开播'],
  ['ended a moment ago', watched(3, 3), 0, 'replay', '主播已结束直播'],
  ['ended', watched(3), 0, 'replay', ''],
  ['ended while it was watched', { ...watched(3), isLive: true }, 0, 'replay', '主播已结束直播'],
  ['ended without a film', watched(3, undefined, 0, []), 0, '', NO_REPLAY],
  ['not begun, with a camera', watched(0, 0), 0, 'replay', '主播未开播'],
  ['banned', watched(-1), 0, '', NO_REPLAY],
  ['live, with a replay asked for', watched(1, 1, 7), 7, 'replay', ''],
] as const)('shows a room that is %s', (_state, room, sessionId, address, text) => {
  expect(videoUrl(room, 0, sessionId)).toBe(address)
  expect(statusText(room, 0, false)).toBe(text)
})

it('tells of a broken picture only while the camera sends one', () => {
  expect(statusText(watched(1, 1), 0, true)).toBe(TROUBLE)
  expect(statusText(watched(1, 2), 0, true)).toBe('主播暂时离开')
  expect(statusText(undefined, 0, false)).toBe(NO_REPLAY)
})

it('offers the cameras of a live room, and the films of a past broadcast', () => {
  const room = watched(1, 1, 0)
  room.room.title = 'T'
  // An empty or missing name falls back to the title, with the index added from the second camera
  // on.
  room.room.live = ['', undefined, '球门后'].map((name) => ({ ...room.room.live![0], name }))
  // 125 seconds are 2 full minutes and a remainder of 5.
  room.videoList = [{ uri: 'replay', duration: 125 }]
  expect(viewsOf(room, 0).map(({ name }) => name)).toEqual(['T', 'T1号视角', '球门后'])
  expect(viewsOf(room, 7)).toEqual([{ name: 'T', length: '2分5秒' }])
})

it('shortens a title of eight letters or more', () => {
  // These have seven and eight letters. The limit itself already counts as too long, so the second
  // keeps its eight letters and still gets the dots.
  const titles = ['城市足球联赛夜', '城市足球联赛夜场', undefined]
  expect(titles.map(shortTitle)).toEqual(['城市足球联赛夜', '城市足球联赛夜场...', '--'])
})
