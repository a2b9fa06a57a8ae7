import { expect, test, vi } from 'vitest'

const phone = vi.hoisted(() => ({ activityRecognition: 'prompt' }))
const getMeasurement = vi.hoisted(() => vi.fn(async () => ({ numberOfSteps: 7 })))

vi.mock('./system.ts', () => ({ isPhone: true, platform: 'ios' }))
vi.mock('./pedometer.ts', () => ({
  pedometer: { checkPermissions: async () => phone, getMeasurement },
}))

const { stepCounter } = await import('./stepCounter')

test("the day's steps are read only where the member has allowed it: reading them would ask", async () => {
  const day = { date: '2026-05-01', start: '2026-05-01 00:00:00', end: '2026-05-02 00:00:00' }
  expect(await stepCounter!.query(day)).toBeUndefined()
  expect(getMeasurement).not.toHaveBeenCalled()
  phone.activityRecognition = 'granted'
  expect(await stepCounter!.query(day)).toEqual({ steps: 7 })
})
