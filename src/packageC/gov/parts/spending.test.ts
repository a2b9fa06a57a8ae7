import { expect, it, vi } from 'vitest'
import { inTurn, monthBounds, pictureOfWay } from './spending'

it.each([
  ['2026-02', '2026-02-01', '2026-3-01'],
  ['2026-10', '2026-10-01', '2026-11-01'],
  ['2026-12', '2026-12-01', '2027-01-01'],
])('%s lasts from %s up to %s', (month, begin_time, end_time) => {
  expect(monthBounds(month)).toEqual({ begin_time, end_time })
})

it.each([
  [27, /type_27\.png$/],
  [28, /type_course\.png$/],
  [1, /type_goods\.png$/],
  [47, /^$/],
  [55, /^$/],
])('an order of kind %i has the picture %s', (way, picture) => {
  expect(pictureOfWay(way)).toMatch(picture)
})

it('sends the newest choice alone, once the running request has ended', async () => {
  const ends: Record<string, () => void> = {}
  const send = vi.fn((month: string) => new Promise((end) => (ends[month] = () => end(month))))
  const ask = inTurn(send)
  const first = ask('March')
  await vi.waitFor(() => expect(send).toHaveBeenCalledTimes(1))
  const answers = [first, ask('April'), ask('May')]
  ends.March!()
  await vi.waitFor(() => expect(send).toHaveBeenCalledTimes(2))
  ends.May!()
  expect(await Promise.all(answers)).toEqual(['March', undefined, 'May'])
})
