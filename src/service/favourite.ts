interface Target {
  id: number | string
  /** 1 while the member keeps it among the favourites. */
  is_follow?: unknown
}

export const FavouriteKind = { competition: 3, activity: 4 } as const

/** Adds something to the member's favourites or takes it out; its flag changes after success. */
export async function toggleFavourite(
  target: Target,
  object_type: number,
  send: (fields: Record<string, unknown>) => Promise<unknown>,
): Promise<void> {
  const kept = target.is_follow === 1
  await send({ object_id: target.id, object_type, type: kept ? 2 : 1 })
  target.is_follow = kept ? 0 : 1
}
