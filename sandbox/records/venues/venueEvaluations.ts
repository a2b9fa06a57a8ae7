/*
 * Makes up the evaluations of every venue. A generator seeded per venue draws rows of score and
 * text from a table, then an author for each; the place in the draw settles pictures and date.
 */
import { Collection } from '../collection.ts'
import { members } from '../members/members.ts'
import { moment, Seeded } from '../seeded.ts'
import { table } from '../table.ts'
import { venues } from './venues.ts'

/** What a customer thinks of a venue. */
interface VenueEvaluation {
  id: number
  venue_id: number
  member_id: number
  score: number
  content: string
  imgs: string[]
  create_time: string
}

const TEXTS = `
5|环境干净，前台热情，停车也方便，会一直来。
5|灯光和地胶都很舒服，打了两小时脚不疼。
4|教练讲得很细，就是晚上人有点多，建议提前订场。
5|带孩子来的，工作人员很有耐心，洗手间也干净。
4|性价比不错，淋浴水压再大一点就更好了。
3|空调开得有点冷，其他都好。`

export const venueEvaluations = new Collection<VenueEvaluation>(() =>
  venues.all.flatMap((venue) => {
    const seeded = new Seeded(`evaluations of ${venue.id}`)
    // The first row and the fourth, if drawn, carry two pictures. Dates step back six days at a
    // time: 1, 7, then 13 days ago.
    return seeded.some(table(TEXTS), seeded.between(3, 6)).map(([score, content], index) => ({
      venue_id: venue.id,
      member_id: seeded.between(2, members.all.length),
      score: Number(score),
      content,
      imgs: index % 3 === 0 ? venue.imgs.slice(0, 2) : [],
      create_time: moment(-index * 6 - 1, '20:15'),
    }))
  }),
)
