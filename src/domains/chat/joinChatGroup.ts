import { config } from '@/common/config'
import { request } from '@/common/request'

/** Takes the member into a chat group, unless they are in it; rejects where it is not open to them. */
export async function joinChatGroup(group_id: number | string): Promise<void> {
  const { imApi, chatGroupJoin } = config
  const { is_join } = await request.read<{ is_join: boolean }>(`${imApi}/v1/group/isJoin`, {
    group_id,
  })
  if (!is_join) await request.send(chatGroupJoin, { group_id })
}
