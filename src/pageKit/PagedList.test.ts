/*
 * Checks which page a paged list asks for next and which rows it then shows, when answers fail,
 * come late or overlap. Some tests hold each request open and settle it by hand, to look at the
 * list in between. Others cut an array into pages of two and change it between reads, so that rows
 * shift from one page to another as they would in a back end. The numbers of the pages asked for
 * matter as much as the rows, since a wrong one loses or repeats rows.
 */
import { expect, test } from 'vitest'
import { pagedList } from './PagedList'

/** A back end whose answers come when the test says so. */
function heldBackEnd() {
  // Requests are kept in the order they were made, so `asked[1]` is the second request, whatever
  // page it was for.
  const asked: { page: number; answer(rows: unknown): void; fail(): void }[] = []
  const read = (page: number) =>
    new Promise((answer, refuse) => asked.push({ page, answer, fail: () => refuse('no') }))
  return { asked, read }
}

test('a page counts once it is answered, and an empty one ends the list', async () => {
  const { asked, read } = heldBackEnd()
  const list = pagedList(read)
  const first = list.reload()
  // The first page is still being read, so this call returns without asking.
  void list.more()
  expect(asked).toHaveLength(1)
  asked[0].answer({ items: [1, 2] })
  await first

  const lost = list.more()
  asked[1].fail()
  await lost
  expect(list).toMatchObject({ items: [1, 2], page: 1, failed: true, loading: false })

  const again = list.more()
  // The failed page never counted: `page` stayed 1, and the next one is 2 again.
  expect(asked[2].page).toBe(2)
  asked[2].answer([])
  await again
  await list.more()
  expect(asked).toHaveLength(3)
  expect(list).toMatchObject({ items: [1, 2], finished: true, failed: false, empty: false })
})

test('a refresh that failed is asked for again, also where the list has ended', async () => {
  const { asked, read } = heldBackEnd()
  // Every page is the last one here, so `more` would ask for nothing if it looked only at
  // `finished`.
  const list = pagedList(read, { isLast: () => true })
  const first = list.reload()
  asked[0].answer(['old'])
  await first
  const refresh = list.reload()
  asked[1].fail()
  await refresh
  expect(list).toMatchObject({ items: ['old'], failed: true })
  const again = list.more()
  // The failed refresh is remembered and goes before the end of the list. Once it has succeeded,
  // the next `more` asks for nothing.
  expect(asked[2].page).toBe(1)
  asked[2].answer(['new'])
  await again
  await list.more()
  expect(asked).toHaveLength(3)
  expect(list).toMatchObject({ items: ['new'], failed: false })
})

test('who has read on keeps their place while all pages are read again', async () => {
  const { asked, read } = heldBackEnd()
  const list = pagedList(read)
  const answer = async (reading: Promise<void>, ...pages: string[][]) => {
    for (const rows of pages) {
      asked.at(-1)!.answer(rows)
      // Gives the list a turn to take in the answer and ask for its next page, which the next
      // round then answers.
      await new Promise((resolve) => setTimeout(resolve))
    }
    return reading
  }
  await answer(list.reload(), ['a'])
  await answer(list.more(), ['b'])

  const lost = list.renew()
  // `lost` cannot be awaited yet, as its second page is still open; a settled promise stands in
  // for it.
  await answer(Promise.resolve(), ['A'])
  expect(list.items).toEqual(['a', 'b'])
  asked.at(-1)!.fail()
  await lost
  expect(list).toMatchObject({ items: ['a', 'b'], failed: true })

  await answer(list.more(), ['A'], ['B'])
  expect(list).toMatchObject({ items: ['A', 'B'], page: 2, failed: false })
  await answer(list.more(), ['c'])
  // The renewal failed on page 2, so `more` reads both pages again before it goes on to page 3.
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1, 2, 1, 2, 3])
  expect(list.items).toEqual(['A', 'B', 'c'])
})

test('answers for an earlier tab are dropped', async () => {
  const { asked, read } = heldBackEnd()
  const list = pagedList(read)
  const earlier = list.reload()
  const current = list.restart()
  asked[1].answer(['new'])
  await current
  // The first request is answered after the second one, and its rows must not replace the newer
  // ones.
  asked[0].answer(['old'])
  await earlier
  expect(list).toMatchObject({ items: ['new'], page: 1, loading: false })
})

test('no row is passed over when earlier ones are removed', async () => {
  let rows = [1, 2, 3, 4, 5, 6].map((id) => ({ id }))
  const list = pagedList<{ id: number }>(async (page) => rows.slice(2 * page - 2, 2 * page))
  await list.reload()
  await list.more()
  rows = rows.filter(({ id }) => id !== 2)
  list.remove(({ id }) => id === 2)
  // With 2 gone, page 2 holds 4 and 5. Going on with page 3 would pass over 5, so page 2 is read
  // again and only 5 is added.
  while (!list.finished) await list.more()
  expect(list.items.map(({ id }) => id)).toEqual([1, 3, 4, 5, 6])
})

test('no row is passed over when one is removed while the list is read anew', async () => {
  let rows = [1, 2, 3, 4, 5, 6].map((id) => ({ id }))
  let isRemoving = false
  const list = pagedList<{ id: number }>(async (page) => {
    // The removal happens while the renewal waits for page 2, after page 1 has already come
    // without the row.
    if (page === 2 && isRemoving) list.remove(({ id }) => id === 2)
    return rows.slice(2 * page - 2, 2 * page)
  })
  await list.reload()
  await list.more()
  // The back end has removed it already, and its answer comes while the second page is read.
  rows = rows.filter(({ id }) => id !== 2)
  isRemoving = true
  await list.renew()
  isRemoving = false
  // The removal still counts after the renewal, so page 2 is read once more. It brings nothing
  // new, but that must not be taken for a repeated page that ends the list.
  while (!list.finished) await list.more()
  expect(list.items.map(({ id }) => id)).toEqual([1, 3, 4, 5, 6])
})

test('no row is passed over when an earlier one stays on screen alone', async () => {
  let rows = [1, 2, 3, 4, 5, 6].map((id) => ({ id }))
  const list = pagedList<{ id: number }>(async (page) => rows.slice(2 * page - 2, 2 * page))
  await list.reload()
  await list.more()
  rows = rows.filter(({ id }) => id !== 2)
  // Row 2 stays in `items`, yet the back end's rows have moved up by one, so page 2 is read again
  // here as well.
  list.outlive()
  while (!list.finished) await list.more()
  expect(list.items.map(({ id }) => id)).toEqual([1, 2, 3, 4, 5, 6])
})

test('a row that stays on screen alone does so on the first page, too, and while the next one is read', async () => {
  let rows = [1, 2, 3, 4, 5, 6].map((id) => ({ id }))
  const list = pagedList<{ id: number }>(async (page) => rows.slice(2 * page - 2, 2 * page))
  const lose = (lost: number) => {
    rows = rows.filter(({ id }) => id !== lost)
    list.outlive()
  }
  await list.reload()
  lose(1)
  // One lost row takes the list back to page 1, which now holds 2 and 3; only 3 is new.
  await list.more()
  expect(list.items.map(({ id }) => id)).toEqual([1, 2, 3])
  const reading = list.more()
  // Page 2 was asked for before this loss, so its answer of 4 and 5 is dropped. Page 1 is read
  // instead and brings 4.
  lose(2)
  await reading
  while (!list.finished) await list.more()
  expect(list.items.map(({ id }) => id).sort()).toEqual([1, 2, 3, 4, 5, 6])
})

test.each(['id', 'text'])(
  'a row that newer ones move is there once, known by its %s',
  async (name) => {
    // Rows with an `id` are known by it; those with only a `text` are compared by all that they
    // hold.
    const numbered = (...numbers: number[]) => numbers.map((number) => ({ [name]: number }))
    let rows = numbered(1, 2, 3, 4, 5)
    const read = async (page: number) => rows.slice(2 * page - 2, 2 * page)
    const list = pagedList<Record<string, number>>(read, { growsAhead: true })
    await list.reload()
    rows = [...numbered(7, 6, 0), ...rows]
    while (!list.finished) await list.more()
    // Three new rows push 1 onto page 2 behind 0, and 2 onto page 3; both are left out there. Rows
    // 7 and 6 lie on page 1 and appear only after the renewal.
    expect(list.items).toEqual(numbered(1, 2, 0, 3, 4, 5))
    await list.renew()
    expect(list.items).toEqual(rows)
  },
)

test('a list that grows asks for its empty page again', async () => {
  const asked: number[] = []
  const pages = [[1], [], [2]]
  // `push` returns the new length, so answers follow the count of requests and not the page
  // number.
  const list = pagedList((page) => Promise.resolve(pages[asked.push(page) - 1]), { grows: true })
  await list.reload()
  await list.more()
  await list.more()
  // The empty page does not count, so page 2 is asked for twice.
  expect(asked).toEqual([1, 2, 2])
  expect(list).toMatchObject({ items: [1, 2], page: 2, finished: false })
})

test.each([
  ['an empty page where the list goes on', [[1], [], [2]], [1, 2], false],
  ['a page that is repeated', [[1], [2], [2]], [1, 2], true],
])('reads on after %s', async (_name, pages, items, finished) => {
  const asked: number[] = []
  const read = (page: number) => Promise.resolve(pages[asked.push(page) - 1])
  // With `isLast` denying every end, an empty page counts and is passed. Only a page equal to the
  // one before it still ends the list, and its rows are not added again.
  const list = pagedList(read, { isLast: () => false })
  await list.reload()
  await list.more()
  await list.more()
  expect(asked).toEqual([1, 2, 3])
  expect(list).toMatchObject({ items, finished })
})
