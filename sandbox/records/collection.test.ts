// @vitest-environment node
import { expect, it } from 'vitest'
import { Collection, type Row } from './collection.ts'

interface Named extends Row {
  name: string
}

interface Owned extends Row {
  member_id: number
}

it('makes seeds of the seed rows alone, whoever came or went before their first use', () => {
  const members = new Collection<Named>(() => [{ name: '澜小翎' }, { name: '老船长' }])
  const fans = new Collection<Owned>(() => members.all.map(({ id }) => ({ member_id: id })))
  const letters = new Collection<Owned>(() => fans.all.map(({ member_id }) => ({ member_id })))
  // These calls make the seeds of `members` at once, while `fans` and `letters` have not been read
  // yet.
  members.add({ name: '新来的' })
  members.remove(1)

  // Reading `letters` has `fans` seeded, which in turn reads `members` while seeding counts: both
  // see ids 1 and 2, though 1 is gone and 3 has come.
  expect(letters.all.map(({ member_id }) => member_id)).toEqual([1, 2])
  expect(fans.all).toHaveLength(2)
  expect(members.all.map(({ name }) => name)).toEqual(['老船长', '新来的'])
})
