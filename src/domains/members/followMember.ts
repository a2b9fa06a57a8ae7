import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { storedUserInfo } from '@/common/userInfo'
import { showToast } from '@/runtime/prompts'

const asking = new Set<number>()

/**
 * Follows a member, or no longer. Resolves whether the viewer follows them now; undefined when nothing
 * has changed.
 */
export async function followMember(id: number): Promise<boolean | undefined> {
  if (asking.has(id)) return undefined
  asking.add(id)
  try {
    const answer = await request.send('/dynamic/dynamic_detail/CollectionDynamic', {
      touserid: id,
      userid: storedUserInfo().id,
    })
    const follows = Boolean(answer)
    void showToast(follows ? '关注成功' : '已取消成功', 'none', 3000)
    return follows
  } catch (reason) {
    showFailure(reason)
    return undefined
  } finally {
    asking.delete(id)
  }
}
