import { request } from '@/common/request'
import { type DialogOptions, showDialog, showToast } from '@/runtime/prompts'

export interface OrderChange {
  /** Asked first, unless the change is made at once. */
  question?: DialogOptions
  url: string
  data: Record<string, unknown>
  /** What the buyer reads then; the back end's own words without it. */
  done?: string
}

/** Has the back end change an order; resolves false when the buyer thinks better of it. */
export async function changeOrder({ question, url, data, done }: OrderChange): Promise<boolean> {
  if (question && !(await showDialog(question))) return false
  const { data: answer } = await request.request({ url, method: 'POST', data })
  if (answer?.code !== 1) throw answer?.msg
  void showToast(done ?? answer.msg, 'none', 3000)
  return true
}
