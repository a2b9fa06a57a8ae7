const names = {
  like: ['is_like', 'like_count'],
  collection: ['is_fav', 'fav_count'],
} as const

/**
 * Turns a like or a collection over. The record changes once the back end has agreed; resolves 1
 * when it was added and -1 when it was taken back.
 *
 *     await toggle('like', comment, (on) => this.PostData(on ? Entry.Like : Entry.Cancel, { id }))
 */
export async function toggle(
  kind: keyof typeof names,
  record: Record<string, unknown>,
  send: (on: boolean) => Promise<unknown>,
): Promise<1 | -1> {
  const [flag, total] = names[kind]
  const on = !(Number(record[flag]) > 0)
  await send(on)
  record[flag] = on ? 1 : 0
  record[total] = Math.max(0, Number(record[total] ?? 0) + (on ? 1 : -1))
  return on ? 1 : -1
}
