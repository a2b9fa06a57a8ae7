import { request } from '@/common/request'
import { turnOver } from '@/common/turnOver'
import { storedUserInfo } from '@/common/userInfo'
import { showToast } from '@/runtime/prompts'

/** Follows a topic, or no longer when `followed` says that the member does; resolves whether they do now. */
export async function followTopic(topicid: number | string, followed: boolean): Promise<boolean> {
  const url = '/dynamic/dynamic_detail/CollectionTopic'
  const data = { userid: storedUserInfo().id, topicid }
  const follows = await turnOver(`topic ${topicid}`, !followed, () => request.send(url, data))
  void showToast(follows ? '关注成功' : '已取消关注', 'none', 3000)
  return follows
}
