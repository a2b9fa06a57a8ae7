// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { TeenagersService } from '@/service'
import { readForStudent } from './students'

it('clears what belongs to another student at once', () => {
  const done: string[] = []
  // The step is noted before the promise is returned, so the order can be read without awaiting.
  const note = (step: string) => async () => void done.push(step)
  const refresh = readForStudent({ reload: note('reload'), restart: note('restart') })
  const current = vi.spyOn(TeenagersService, '_GetChildrenId')
  // The first 1 differs from the initial undefined and restarts, the second reloads; 2 and the
  // missing student restart again.
  for (const student of [1, 1, 2, undefined]) {
    current.mockReturnValue(student)
    void refresh()
  }
  expect(done).toEqual(['restart', 'reload', 'restart', 'restart'])
})
