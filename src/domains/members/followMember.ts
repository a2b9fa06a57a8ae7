import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { storedUserInfo } from '@/common/userInfo'
import { showToast } from '@/runtime/prompts'

const asking = new Set<number>()

/**
 * Follows a member, or no longer when `followed` says that the viewer does. Resolves whether they do now;
 * undefined when nothing has changed. `followed` may be old, by a lost answer or what was done elsewhere: then the
 * back end, which only turns over what is, is asked twice.
 */
export async function followMember(id: number, followed: unknown): Promise<boolean | undefined> {
  if (asking.has(id)) return undefined
  asking.add(id)
  try {
    const url = '/dynamic/dynamic_detail/CollectionDynamic'
    const data = { touserid: id, userid: storedUserInfo().id }
    const turn = async () => Boolean(await request.send(url, data))
    const wanted = !followed
    const follows = (await turn()) === wanted ? wanted : await turn()
    void showToast(follows ? '关注成功' : '已取消成功', 'none', 3000)
    return follows
  } catch (reason) {
    showFailure(reason)
    return undefined
  } finally {
    asking.delete(id)
  }
}
