import { config } from '@/common/config'
import { request } from '@/common/request'

export async function isInGroup(group_id: number | string): Promise<boolean> {
  const url = `${config.imApi}/v1/group/isJoin`
  return (await request.read<{ is_join: boolean }>(url, { group_id })).is_join
}

/** Takes the member into a chat group, unless they are in it; rejects where it is not open to them. */
export async function joinChatGroup(group_id: number | string): Promise<void> {
  if (!(await isInGroup(group_id))) await request.send(config.chatGroupJoin, { group_id })
}
