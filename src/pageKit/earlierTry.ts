import { confirm } from '@/common/tool/prompts'
import { showDialog } from '@/runtime/prompts'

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
  (msg: string) =>
  async <Made>(made: Made): Promise<Made | false> => {
    const question = {
      title: '之前的提交已经成功',
      msg,
      okTitle: '再次提交',
      cancelTitle: '不用了',
    }
    return (await confirm(question)) ? false : made
  }
