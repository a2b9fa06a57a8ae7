import { recordOf } from '@/common/answers'
import type { PageQuery } from '@/runtime/address'
import { ApplicationMissing, TodoEventService } from '@/service/TodoEventService'

/**
 * The refused application that a page was opened to correct. Nothing where the page was opened without one,
 * or where there is none any more: then the form files a new one.
 */
export async function refusedApplication<Found extends object>(
  query: PageQuery,
): Promise<Found | undefined> {
  if (!query.id || !query.todo_id) return undefined
  try {
    const found = recordOf<Found>(
      await TodoEventService.GetTodoDetail({ ...query, doNotTip: true }),
    )
    // By its id it is filed again, and not as a new one.
    return found && { id: query.id, ...found }
  } catch (reason) {
    if (reason instanceof ApplicationMissing) return undefined
    throw reason
  }
}
