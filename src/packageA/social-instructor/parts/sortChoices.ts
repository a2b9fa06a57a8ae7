export interface Choice {
  id: number
  name: string
}

const NEAREST = 3

export const sorts: Choice[] = [
  { id: 0, name: '综合' },
  { id: 1, name: '人气' },
  { id: 2, name: '时间' },
  { id: NEAREST, name: '距离' },
]

/** What the list is asked for: the nearest come first, otherwise the highest. */
export const filterFields = (sort?: Choice, sport?: Choice) => ({
  sort: sort?.id,
  order: sort?.id === NEAREST ? 'asc' : 'desc',
  sport_id: sport?.id,
})

/** The label of a filter: the first choice stands for none. */
export const chosenName = (choice: Choice | undefined, title: string) =>
  choice?.id ? choice.name : title
