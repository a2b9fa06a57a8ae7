// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { createApp } from 'vue'
import { locate } from '@/runtime/map/location'
import { liveWeather, reverseGeocode } from '@/runtime/map/mapService'
import WeatherState from './WeatherState.vue'

// Without a factory each function of the module becomes a mock that returns undefined until a test
// gives it an answer.
vi.mock('@/runtime/map/location')
vi.mock('@/runtime/map/mapService')

// Fake timers start before mounting, so that the component's own timer is under the test's
// control.
it('tells the weather where the phone is, and keeps it while nothing newer comes', async () => {
  vi.useFakeTimers()
  vi.mocked(locate).mockRejectedValueOnce('refused')
  const place = document.createElement('p')
  const app = createApp(WeatherState)
  app.mount(place)
  const next = async () => {
    // Five minutes pass between two readings, and the async form also lets the promises in between
    // finish.
    await vi.advanceTimersByTimeAsync(300_000)
    return place.textContent
  }
  // Advancing by zero handles the refused location without reaching the next reading.
  await vi.advanceTimersByTimeAsync(0)
  expect(place.textContent).toBe('获取中')

  vi.mocked(locate).mockResolvedValue({ latitude: 30, longitude: 122, accuracy: 5 })
  vi.mocked(reverseGeocode).mockResolvedValue({
    formatted_address: '',
    addressComponent: { adcode: '330902' },
  })
  vi.mocked(liveWeather).mockResolvedValueOnce({ weather: '晴', temperature: '25' })
  expect(await next()).toBe('晴25°C ')
  // A reading without weather must leave the last one on show.
  vi.mocked(liveWeather).mockResolvedValueOnce(undefined)
  expect(await next()).toBe('晴25°C ')
  expect(liveWeather).toHaveBeenLastCalledWith('330902')
  app.unmount()
  vi.useRealTimers()
})
