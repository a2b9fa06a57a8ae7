import settings from '@settings'
import { UNLISTED_GROUP, type ChatGroup, type Conversation } from '@/common/im'

/** A conversation's name: the group's, or what the member calls the other one. */
export const conversationName = ({ isGroup, group, user }: Conversation): string =>
  (isGroup ? group?.name : user.nickname || user.user_nickname) ?? ''

/** The name that the group or the other member has for everybody. */
export const publicName = ({ isGroup, group, user }: Conversation): string =>
  (isGroup ? group?.name : user.user_nickname) ?? ''

export const conversationPicture = ({ isGroup, group, user }: Conversation): string =>
  (isGroup ? group?.image : user.avatar) || `${settings.website}/newlogo.png`

/** Alerts are off; a conversation that says nothing about them has them on. */
export const isMuted = ({ isGroup, group, user }: Conversation): boolean =>
  Number((isGroup ? group : user)?.is_disturb ?? 1) === 0

/** What lists show: neither deleted conversations nor groups that are not for talking, or may not be. */
export const isListed = ({ id, invisible, isGroup, group }: Conversation): boolean =>
  id !== 0 && !invisible && (!isGroup || isForTalking(group))

const isForTalking = (group?: ChatGroup): boolean =>
  Boolean(group?.isGroup || group?.type) && group?.type !== UNLISTED_GROUP && !group?.left
