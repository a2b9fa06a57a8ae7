import { topages } from '@/common/tool/navigate'
import { showDialog } from '@/runtime/prompts'

let asking = false

/** Offers the login to a visitor, who then goes on to the given page. */
export async function toLogin(url: string): Promise<void> {
  if (!url || asking) return
  asking = true
  const confirmed = await showDialog({
    title: '',
    content: '您还没有登录,登录可以查看更多信息,是否登录。',
  })
  asking = false
  if (confirmed) topages(url, true)
}
