import { topages } from '@/common/tool/navigate'
import { pageAddress } from '@/runtime/address'
import { goBack, openPages } from '@/runtime/pages'

const CAMERA = '/packageA/live/pusher'

/**
 * Opens the phone's camera for a live room. Where it is open already, this leads back to it: two of them would
 * throw each other off the line.
 */
export function openCamera(room: { roomId?: number | string; sessionId?: string }): void {
  const pages = openPages()
  const open = pages.findIndex(
    ({ path, query }) => `/${path}` === CAMERA && Number(query.roomId) === Number(room.roomId),
  )
  if (open < 0) topages(pageAddress(CAMERA, { ...room }), true)
  else void goBack(pages.length - 1 - open)
}
