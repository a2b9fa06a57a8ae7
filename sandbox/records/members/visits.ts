import { Collection } from '../collection.ts'
import { moment, Seeded } from '../seeded.ts'
import { type Member, memberCard, members } from './members.ts'

/** Somebody who has looked at a member's page. */
interface Visit {
  id: number
  visitor_id: number
  member_id: number
  /** The post that led there; 0: none. */
  article_id: number
  last_time: string
}

const visits = new Collection<Visit>(() =>
  members.all.flatMap(({ id: member_id }) => {
    const seeded = new Seeded(`visitors of ${member_id}`)
    const others = members.all.filter(({ id }) => id !== member_id)
    return seeded.some(others, seeded.between(3, 25)).map(({ id }) => ({
      visitor_id: id,
      member_id,
      article_id: seeded.pick([0, 0, 17]),
      last_time: moment(-seeded.between(0, 60)),
    }))
  }),
)

export const visitorsOf = ({ id }: Member): number =>
  visits.filter(({ member_id }) => member_id === id).length

/** The member's visitors, the latest first. */
export const visitRows = ({ id }: Member) =>
  visits
    .filter(({ member_id }) => member_id === id)
    .toSorted((one, other) => other.last_time.localeCompare(one.last_time))
    .map(({ visitor_id, article_id, last_time }) => {
      const { id: user_id, ...visitor } = memberCard(members.get(visitor_id)!)
      return { ...visitor, user_id, article_id, create_time: last_time }
    })

/** Notes that somebody looks at a member's page; the member's own looks do not count. */
export function noteVisit(visitor: Member | undefined, { id: member_id }: Member): void {
  if (!visitor || visitor.id === member_id) return
  const visitor_id = visitor.id
  const last_time = moment()
  const known = visits.find((one) => one.visitor_id === visitor_id && one.member_id === member_id)
  if (known) known.last_time = last_time
  else visits.add({ visitor_id, member_id, article_id: 0, last_time })
}
