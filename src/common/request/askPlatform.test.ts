/*
 * Runs one row of text values through `askPlatform`, with `fetch` replaced by a fixed answer, and
 * expects numbers only where both a field's name and its text allow it.
 */
import { expect, test, vi } from 'vitest'
import { askPlatform } from './askPlatform'

test('whole numbers that come as texts are numbers where the app counts with them', async () => {
  const texts = {
    id: '7',
    userid: '7',
    is_join: '0',
    foucs: '0',
    fav: '1',
    count_like: '0',
    order_status: '-1',
    stock: '12',
    env_device: '0',
  }
  // `price` and `status` have counted names, but "45.50" and "" are no whole numbers; the others
  // stay texts because of their names.
  const codes = {
    price: '45.50',
    name: '100',
    type_name: '5',
    id_number: '12345',
    account: '100200',
    prepayid: '300',
    mobile: '13800000001',
    area_code: '330900',
    number: '007',
    status: '',
  }
  const numbers = Object.fromEntries(
    Object.entries(texts).map(([name, text]) => [name, Number(text)]),
  )
  const body = JSON.stringify({ data: [{ ...texts, ...codes }] })
  vi.stubGlobal('fetch', async () => new Response(body))
  const { data } = await askPlatform({ url: 'https://city.example/lists' })
  expect(data).toEqual({ data: [{ ...numbers, ...codes }] })
})
