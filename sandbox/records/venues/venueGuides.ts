import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import type { Member } from '../members/members.ts'
import { photo, type Scene } from '../pictures.ts'
import { table } from '../table.ts'
import { venues } from './venues.ts'

/** One way to a venue's door, with pictures. */
interface VenueGuide {
  id: number
  venue_id: number
  /** Stands on its tab. */
  name: string
  /** Formatted text. */
  content: string
}

/** What a member thinks of a guide. */
interface GuideVote {
  id: number
  guide_id: number
  member_id: number
  /** 1: it led to the door; 0: the member got lost. */
  satisfied: number
}

const WAYS = `
步行|从地铁口出来沿人行道直走约三百米，看到广场后右转。|city|门头朝南，玻璃门旁有前台电话。|stadium
驾车|导航到地下停车场入口，B 区离电梯最近。|park|乘 3 号电梯到一层，出电梯左手边就是前台。|gym
公交|市民广场站下车，过天桥后沿海边步道走五分钟。|sea|步道尽头的台阶上去就是场馆正门。|stadium`

const UNDESCRIBED = 3

/** The pictures come in the size in which the venue's computer showed them. */
const picture = (scene: string, number: number) =>
  `<p><img src="${photo(scene as Scene, number)}" width="960" style="width: 960px; height: 200px"></p>`

const venueGuides = new Collection<VenueGuide>(() =>
  venues
    .filter(({ id }) => id !== UNDESCRIBED)
    .flatMap(({ id: venue_id }) =>
      table(WAYS)
        .slice(0, 1 + (venue_id % 3 || 2))
        .map(([name, way, scene, door, doorScene]) => ({
          venue_id,
          name,
          content: `<p>${way}</p>${picture(scene, 40 + venue_id)}<p>${door}</p>${picture(doorScene, 60 + venue_id)}`,
        })),
    ),
)

const votes = new Collection<GuideVote>()

const voteOf = (guide_id: number, member?: Member) =>
  votes.find((vote) => vote.guide_id === guide_id && vote.member_id === member?.id)

export const guidesOf = (venue_id: number, viewer?: Member) =>
  venueGuides
    .filter((guide) => guide.venue_id === venue_id)
    .map(({ id, name, content }) => ({
      id,
      name,
      content,
      satisfied: voteOf(id, viewer)?.satisfied ?? '',
    }))

/** The latest vote of a member counts. */
export function voteOn(id: string, member: Member, satisfied: number) {
  const guide = venueGuides.get(id) ?? refuse('该指引已被删除')
  if (![0, 1].includes(satisfied)) refuse('请选择是否找到')
  const vote = voteOf(guide.id, member)
  if (vote) vote.satisfied = satisfied
  else votes.add({ guide_id: guide.id, member_id: member.id, satisfied })
}
