import { storedUserInfo } from '@/common/userInfo'
import { decodeText } from '@/runtime/address'
import { isSameText } from '@/values/texts'

interface Written {
  id: number
  content?: string
  /** The writer, under whichever name. */
  send_id?: number
  member_id?: number
}

/** What the member has written with this text, among rows with the newest first; some travel encoded. */
export function ownComment<Row extends Written>(rows: Row[], content: string): Row | undefined {
  const { id } = storedUserInfo()
  return rows.find(
    (row) =>
      (row.send_id ?? row.member_id) === id && isSameText(decodeText(row.content ?? ''), content),
  )
}
