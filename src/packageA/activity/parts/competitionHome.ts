import { reactive } from 'vue'
import { listOf, recordOf } from '@/common/answers'
import { request } from '@/common/request'
import {
  type MatchCollectionRecord,
  type MatchPartnerRecord,
  type MatchRecord,
  MediaType,
  OLDER_KIND,
} from '@/domains/competitions/match'
import type { VoteRecord } from '@/domains/votes/vote'
import { firstLoad } from '@/pageKit/firstLoad'
import { pageAddress, type PageQuery } from '@/runtime/address'
import type { LiveSessionRecord } from './ReplaySheet.vue'

const readQuietly = (path: string, params: Record<string, unknown>) =>
  request.getDataV4(path, { params, autoAlert: false })

/** A competition and what stands around it. */
export function competitionHome(query: PageQuery) {
  const { id } = query
  const home = reactive({
    /** Where the page is found again, by those it is shared with and after a login. */
    address: pageAddress('/packageA/activity/competition-detail', query),
    match: firstLoad<MatchRecord>(readMatch),
    partner: [] as MatchPartnerRecord[],
    eventCollection: [] as MatchCollectionRecord[],
    voteList: [] as VoteRecord[],
    videoList: [] as LiveSessionRecord[],
    /** Seats can still be drawn. */
    isCheckSeat: false,
  })

  async function readMatch(): Promise<MatchRecord | undefined> {
    if (!id) return undefined
    const match = recordOf<MatchRecord>(await readQuietly('/v1/match/detail', { id }))
    if (match) readRest(match)
    // The foot and the menu say whether there are seats left.
    if (match?.is_ticket) await readSeats(match.id).catch(console.log)
    return match
  }

  async function readSeats(match_id: number): Promise<void> {
    const seats = await request.getDataV4('/v1/match/seat/checkSeat', { params: { match_id } })
    home.isCheckSeat = Boolean(seats)
  }

  function readRest({ id: match_id, type, live, has_vote }: MatchRecord): void {
    fill('partner', request.getData('/match/partner/lists', { params: { match_id } }))
    fill('eventCollection', type === OLDER_KIND ? readPictures(match_id) : readCollection(match_id))
    if (live) {
      const sessions = { match_live_id: live.id, page: 1, size: 9999 }
      fill('videoList', readQuietly('/v1/match/live/sessionPage', sessions))
    }
    if (has_vote) {
      fill('voteList', readQuietly('/v1/match/vote/page', { match_id, page: 1, size: 3 }))
    }
    // The teams are for members: a visitor who asks for them is offered the login.
    const options = { params: { match_id }, autoLogin: true, jumpUrl: home.address }
    request.getData('/match/leader/lists', options).catch(console.log)
  }

  /** A list that does not come stays as it was. */
  function fill(
    name: 'partner' | 'eventCollection' | 'voteList' | 'videoList',
    answer: Promise<unknown>,
  ) {
    answer.then((rows) => Object.assign(home, { [name]: listOf(rows) })).catch(console.log)
  }

  async function readPictures(match_id: number): Promise<MatchCollectionRecord[]> {
    const params = { match_id, is_all: 1 }
    const pictures = listOf<string>(await request.getData('/match/picture/lists', { params }))
    return pictures.map((file_url) => ({ type: MediaType.picture, file_url }))
  }

  const readCollection = (match_id: number) =>
    request.getDataV4('/v1/match/collection/list', { params: { match_id, size: 50 } })

  return home
}
