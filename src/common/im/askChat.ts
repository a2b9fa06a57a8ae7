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
