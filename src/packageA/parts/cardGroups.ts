import { CardType } from '@/service/memberCards'

/** The cards on sale of one kind. */
export interface CardGroup<Card> {
  id: number
  name: string
  list: Card[]
}

const kinds = [
  { id: CardType.timed, name: '时效卡' },
  { id: CardType.count, name: '次卡' },
  { id: CardType.recharge, name: '储值卡' },
]

/** Reads the cards on sale, kind by kind, and leaves out empty kinds. They come together, or none does. */
export async function cardGroups<Card>(
  read: (type: number) => Promise<Card[]>,
): Promise<CardGroup<Card>[]> {
  const groups = kinds.map(async (kind) => ({ ...kind, list: await read(kind.id) }))
  return (await Promise.all(groups)).filter(({ list }) => list.length)
}
