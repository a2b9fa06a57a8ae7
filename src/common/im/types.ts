// oxlint-disable typescript/no-explicit-any -- the chat service sends further fields

/** An id as the chat service or a page's address gives it; ids compare by their number. */
export type ChatId = number | string

/** The position of the message tab. */
export const MESSAGE_TAB = 3

/** The type of groups that no list shows. */
export const UNLISTED_GROUP = 3

/** What a message holds; the number is its `message_type`. */
export const ChatMessageType = {
  recalled: -1,
  text: 0,
  picture: 1,
  voice: 2,
  place: 3,
  video: 4,
  share: 5,
} as const

/**
 * A shared card by position: its kind, the id of what it points to, title, picture, order type and
 * order record as JSON text. The card of a member's own health report adds that member as JSON text.
 */
export type ShareExtra = unknown[]

export interface ChatMember {
  id: number
  user_nickname: string
  avatar: string
  [field: string]: any
}

export interface ChatMessage {
  /** From history the service's number, over the connection one of our own. */
  id: number
  /** The service's number. */
  message_id: number
  from_id: ChatId
  to_id: ChatId
  group_id: ChatId
  /** Of a group message. */
  group?: Partial<ChatGroup>
  from_member?: ChatMember
  to_member?: ChatMember
  /** The sender's name in the group. */
  group_member?: { nickname: string }
  message_type: number
  /** The text, the place's name, or the file's address. */
  content: string
  /**
   * [width, height] of a picture, [seconds] of a recording, [latitude, longitude] of a place,
   * [width, height, seconds, bytes] of a video, or a shared card.
   */
  extra?: any[]
  /** In seconds. */
  create_time: number
  [field: string]: any
}

/** The other side of a conversation with one member. */
export interface ChatUser {
  id: number
  user_nickname?: string
  avatar?: string
  /** What the member calls them. */
  nickname?: string
  /** 1: the member wants nothing from them. */
  is_block?: number
  /** 1: alerts are on, 0: muted. */
  is_disturb?: number
  [field: string]: any
}

export interface ChatGroup {
  id: number
  name: string
  image: string
  /** The name and the picture again, as members have them. */
  user_nickname: string
  avatar: string
  /** 1: the group of the club `type_id`; 3: never listed. */
  type?: number
  /** What the group belongs to: the club's id for a club's group. */
  type_id?: number
  /** 1: alerts are on, 0: muted. */
  is_disturb?: number
  /** The list of the member's groups holds it: unlike a message, that tells the type. */
  isGroup?: true
  /** The list held it once, and holds it no more. */
  left?: boolean
  /** The member's own name in the group. */
  nickname?: string
  count_people?: number
  [field: string]: any
}

export interface Conversation {
  /** The other member's id or the group's; 0: no conversation. */
  id: number
  isGroup: boolean
  user: ChatUser
  group?: ChatGroup
  unread: number
  /** Oldest first. */
  msgList: ChatMessage[]
  /** How many pages of the history are loaded. */
  msgPage: number
  lastMsgLabel: string
  /** In seconds; empty while there was no message. */
  lastMsgTime: number | ''
  lastMsgType: number
  /** The service's number of it. */
  lastMsgId?: number
  /** Deleted from the lists until something new comes. */
  invisible?: boolean
  /** Pinned to the top. */
  top?: boolean
  /** What the member has written and not sent. */
  draft?: string
  /** The draft as it was when a text that had not arrived came back into it. */
  givenBack?: string
}

interface ListEntry {
  /** Unread messages. */
  count?: number
  is_disturb?: number
  nickname?: string
  last_msg?: ChatMessage
  last_message?: ChatMessage
  [field: string]: any
}

export interface FriendEntry extends ListEntry {
  isGroup: false
  friend_id: number
  member_name: string
  avatar: string
}

export interface GroupEntry extends ListEntry {
  isGroup: true
  id: number
  name: string
  image: string
  type?: number
}
