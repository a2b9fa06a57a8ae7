import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { storedUserInfo } from '@/common/userInfo'
import { submitGuards } from '@/pageKit/submitGuard'
import { showToast } from '@/runtime/prompts'

const following = submitGuards()

/**
 * Follows a member, or no longer when `followed` says that the viewer does. Resolves whether they do now;
 * undefined when nothing has changed. `followed` may be old, by a lost answer or what was done elsewhere: then the
 * back end, which only turns over what is, is asked twice.
 */
export async function followMember(id: number, followed: unknown): Promise<boolean | undefined> {
  let follows: boolean | undefined
  await following(id).run(async () => {
    const url = '/dynamic/dynamic_detail/CollectionDynamic'
    const data = { touserid: id, userid: storedUserInfo().id }
    const turn = async () => Boolean(await request.send(url, data))
    const wanted = !followed
    follows = (await turn()) === wanted ? wanted : await turn()
    void showToast(follows ? '关注成功' : '已取消成功', 'none', 3000)
  }, showFailure)
  return follows
}
