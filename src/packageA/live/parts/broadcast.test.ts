// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { request } from '@/common/request'
import { broadcast } from './broadcast'
import { RoomStatus } from './room'

const read = vi.spyOn(request, 'read')
vi.spyOn(request, 'send').mockResolvedValue({ id: 5, push_url: 'push', session_id: 7 })

beforeEach(() => void vi.useFakeTimers())

test.each([
  ['is banned', 'stopped'],
  ['is left', 'setup'],
  ['goes on', 'pushing'],
])('a countdown whose room %s ends as %s', async (event, state) => {
  const room = { id: 2, status: RoomStatus.waiting as number }
  // Each read returns a fresh copy, so a later change of the room's status reaches the broadcast
  // only through its next read.
  read.mockImplementation(async () => ({ ...room }))
  const camera = { startPreview() {}, stopPreview() {}, start: vi.fn(), stop: async () => {} }
  const live = broadcast({ roomId: 2, sessionId: 0, orientate: 2, camera, isSeen: () => true })
  await live.open()
  live.start()
  await vi.advanceTimersByTimeAsync(1000)
  expect(live.countTime).toBe(2)
  // The ban is noticed by the refresh that repeats after 3000 ms, which must stop the broadcast
  // before the camera starts.
  if (event === 'is banned') room.status = RoomStatus.banned
  // Leaving before anything runs keeps the state at "setup", because only a running broadcast
  // becomes "ended".
  if (event === 'is left') live.leave()
  await vi.advanceTimersByTimeAsync(5000)
  expect(live.state).toBe(state)
  expect(camera.start).toHaveBeenCalledTimes(Number(state === 'pushing'))
  // Clears the refresh timer, which would otherwise keep renewing itself; after an earlier leave
  // this returns at once.
  live.leave()
})
