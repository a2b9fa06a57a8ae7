import { showActionSheet, showDialog } from '@/runtime/prompts'

/*
 * For `change` of `submitGuard`, where the back end takes no changes to what an earlier try has made. The texts
 * say so by themselves: the member may have left the page.
 */

/** The earlier try stands. */
export const earlierStands =
  (content: string) =>
  async <Made>(made: Made): Promise<Made> => {
    await showDialog({ title: '之前的提交已经成功', content, showCancel: false })
    return made
  }

/** There may be several: the member decides whether a further one is sent. */
export const offerFurther =
  (content: string) =>
  async <Made>(made: Made): Promise<Made | false> =>
    (await confirmRepeat('之前的提交已经成功', content)) ? false : made

/*
 * Where nobody knows what was there before a try whose answer was lost, the member does.
 */

/** Whether a record that is there now was made by it; undefined where the member leaves that open. */
export async function isEarlierTry(): Promise<boolean | undefined> {
  const question = '找到了一条相符的记录，是您上次提交的吗？'
  const chosen = await showActionSheet(['是，已经提交过了', '不是，再次提交'], question)
  return chosen === undefined ? undefined : chosen === 0
}

/** It may have counted: whether the same is sent again. */
export const offerRepeat = () =>
  confirmRepeat('之前的提交可能已经成功', '没有收到上次提交的结果，它可能已经计入。要再次提交吗？')

const confirmRepeat = (title: string, content: string) =>
  showDialog({ title, content, confirmText: '再次提交', cancelText: '不用了' })
