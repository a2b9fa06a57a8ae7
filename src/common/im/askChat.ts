import { listOf } from '@/common/answers'
import { request } from '@/common/request'
import { state, watchMember } from './state'

/**
 * Asks the chat service for the member who is logged in. Undefined when it refuses or fails, and when
 * somebody else is logged in by the time it answers; nobody is told.
 */
export async function askChat<Data>(
  method: 'GET' | 'POST',
  url: string,
  data: Record<string, unknown> = {},
): Promise<Data | undefined> {
  if (!state.currentUserToken) return undefined
  const isSameMember = watchMember()
  try {
    const { statusCode, data: answer } = await request.request({ url, method, data })
    const isUsable = statusCode === 200 && answer?.code === 1 && isSameMember()
    return isUsable ? ((answer.data ?? {}) as Data) : undefined
  } catch {
    return undefined
  }
}

/** Asks for a list; rows that hold nothing are left out. */
export async function askChatRows<Row>(
  url: string,
  data?: Record<string, unknown>,
): Promise<Row[] | undefined> {
  const found = await askChat<object>('GET', url, data)
  return found && listOf<Row | null>(found).filter((row) => row !== null && typeof row === 'object')
}
