import { messageOf } from '@/common/answers'
import type { FirstLoad } from '@/pageKit/firstLoad'
import type { PagedList } from '@/pageKit/PagedList'
import { readAgain } from '@/pageKit/refresh'
import { showToast } from '@/runtime/prompts'

const tell = (text: string) => void showToast(text, 'none', 3000)

/**
 * Goes on after a change: shows the answer's message and reads again what the page shows. Where the answer
 * was lost, what was found in its place has no message.
 */
export async function accepted<Shown>(
  result: unknown,
  shown: FirstLoad<Shown> | PagedList<Shown>,
): Promise<void> {
  const message = messageOf(result, '操作成功')
  tell(message)
  await readAgain(shown)
  if (shown.failure) tell(`${message}，但页面没有更新，请稍后重新打开`)
}
