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

/** The newest of these rows that the member has written with this text; some travel encoded. */
export function ownComment<Row extends Written>(rows: Row[], content: string): Row | undefined {
  const { id } = storedUserInfo()
  return rows
    .filter(
      (row) =>
        (row.send_id ?? row.member_id) === id && isSameText(decodeText(row.content ?? ''), content),
    )
    .sort((one, other) => other.id - one.id)[0]
}
