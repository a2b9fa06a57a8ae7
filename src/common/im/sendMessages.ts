import { request } from '@/common/request'
import { readFile } from '@/runtime/files'
import { videoInfo } from '@/runtime/camera/media'
import { pictureInfo } from '@/runtime/camera/pictures'
import { showToast } from '@/runtime/prompts'
import { sendAndWait } from './echoes'
import { watchMember } from './state'
import { ChatMessageType, type ChatId, type ShareExtra } from './types'

interface Outgoing {
  /** The other member's id or the group's. */
  fid: ChatId
  /** The text, the place's name, or the local path of a file. */
  content: string
  group?: boolean
}

/**
 * Each of these tells whether the message arrived at the service, and the member when it did not. The
 * chat page shows a message when the service sends it back.
 */
export const sendTextMsg = (message: Outgoing): Promise<boolean> =>
  send(ChatMessageType.text, message)

export const sendLocationMsg = (
  message: Outgoing & { lat: number; lng: number },
): Promise<boolean> => send(ChatMessageType.place, message, [message.lat, message.lng])

export const sendShareMsg = (message: Outgoing & { share: ShareExtra }): Promise<boolean> =>
  send(ChatMessageType.share, message, message.share)

export const sendImageMsg = (message: Outgoing): Promise<boolean> =>
  sendFile(ChatMessageType.picture, message, request.uploadImage, async (path) => {
    const { width, height } = await pictureInfo(path)
    return [width, height]
  })

export const sendAudioMsg = (message: Outgoing & { length: number }): Promise<boolean> =>
  sendFile(ChatMessageType.voice, message, request.uploadAudio, async () => [message.length])

export const sendVideoMsg = (message: Outgoing): Promise<boolean> =>
  sendFile(ChatMessageType.video, message, request.uploadVideo, async (path) => {
    const { width, height, duration } = await videoInfo(path)
    const { size } = await readFile(path)
    return [width, height, duration, size]
  })

function send(
  message_type: number,
  { fid, content, group }: Outgoing,
  extra?: ShareExtra,
): Promise<boolean> {
  const type = group ? 'group' : 'say'
  const isTyped = message_type === ChatMessageType.text
  return sendAndWait({ message_type, friend_id: fid, content, type, extra }, isTyped)
}

/** Uploads the file; the message then carries its address. */
async function sendFile(
  message_type: number,
  message: Outgoing,
  upload: typeof request.uploadImage,
  describe: (path: string) => Promise<ShareExtra>,
): Promise<boolean> {
  const isSameMember = watchMember()
  const extra = await describe(message.content).catch(() => undefined)
  const [stored, address] = extra ? await upload(message.content) : [false]
  if (!isSameMember()) return false
  if (stored) return send(message_type, { ...message, content: String(address) }, extra)
  void showToast('文件上传失败，消息未发送')
  return false
}
