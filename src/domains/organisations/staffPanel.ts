/*
 * Gathers what a member of an organisation sees into one reactive panel. `init` ends the former
 * round of reads and starts a new one; each read joins the round and drops its answer if the round
 * has ended meanwhile. The staff record comes first for the sections that need its `tenant_id`,
 * and without a record these are emptied. Whether the member is a manager and where the fund can
 * be spent are found out separately, so a failure in one part leaves the others alone.
 */
import settings from '@settings'
import { reactive } from 'vue'
import { isUnanswered, listOf, wordsOf } from '@/common/answers'
import { api } from '@/common/api'
import { simpleConfig } from '@/common/endpoints/simpleConfig'
import { request } from '@/common/request'
import { managerToken } from '@/common/request/managerToken'
import { showFailure } from '@/common/showFailure'
import type { Banner } from '@/common/tool/banner'
import type { TrendyPlayRecord } from '@/domains/activities/trendyPlay'
import type { VoteRecord } from '@/domains/votes/vote'
import { submitGuard } from '@/pageKit/submitGuard'
import { latestOnly } from '@/runtime/latestOnly'
import { showToast } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'
import type {
  FriendshipActivityRecord,
  FundShopRecord,
  GovActivityRecord,
  GovAuthRecord,
  GovStaffRecord,
  TeamStatistic,
} from './records'

const APPROVED = 1
const COMPANY = 1
/**
 * Values of `is_shop`, sent in the query and then written on each place found.
 */
const VENUE = 0
const SHOP = 1

/** What the sections show that only the staff see. */
const nothing = () => ({
  statistic: undefined as TeamStatistic | undefined,
  swiperData: [] as Banner[],
  friendshipActivities: [] as FriendshipActivityRecord[],
  voteList: [] as VoteRecord[],
  trendyPlayList: [] as TrendyPlayRecord[],
  venuesList: [] as { id: number; name: string; thumbnail: string }[],
})

/** What the platform holds for a member of an organisation; each part stays until its next answer comes. */
export function staffPanel() {
  const reading = latestOnly()

  const panel = reactive({
    ...nothing(),
    employee: false,
    admin: false,
    govUserInfo: {} as Partial<GovStaffRecord>,
    adminInfo: undefined as GovAuthRecord | undefined,
    showActiveInfo: false,
    activateInfo: '',
    answering: submitGuard(),
    activities: [] as GovActivityRecord[],
    myActivities: [] as GovActivityRecord[],
    fundMallList: [] as FundShopRecord[],
    funMallTotal: 0,

    /** Reads everything anew. */
    init(): void {
      // Must come before the reads below, as they join the round that is current when they start.
      reading.end()
      void read<Record<string, string> | null>(simpleConfig.govActivateInfo, {}, (invitation) => {
        // It may have been answered or taken back meanwhile.
        panel.showActiveInfo = Boolean(invitation)
        // The old text stays in `activateInfo`; only the flag hides it.
        if (!invitation) return
        const { tenant_name, number, username } = invitation
        panel.activateInfo = `请确认是否加入${tenant_name}\n工号 ${number}，姓名 ${username}`
      })
      void read(simpleConfig.govInfo, {}, takeStaffRecord, showFailure)
      // Three are shown; a fourth tells that there are more.
      const firstRows = { page: 1, size: 4 }
      readList('activities', simpleConfig.govActivityList, firstRows, showFailure)
      readList('myActivities', simpleConfig.govActivityJoinList, firstRows, showFailure)
      void checkManager()
      void getFundMall()
    },

    /** 1 accepts the invitation, -1 refuses it. */
    join(status: 1 | -1): void {
      panel.showActiveInfo = false
      // What was asked before doesn't know of it, and would bring the question again.
      reading.end()
      void panel.answering.run(
        async () => {
          const answer = await request.request({ url: simpleConfig.govActivate, data: { status } })
          void showToast(await wordsOf(answer), 'none', 3000)
          // Ending the round also dropped the answers of all other sections, so everything is read
          // again, now with the invitation answered.
          panel.init()
        },
        showFailure,
        () => panel.init(),
      )
    },
  })

  async function read<Answer>(
    url: string,
    data: object,
    take: (answer: Answer) => void,
    failed: (reason: unknown) => void = console.log,
  ): Promise<void> {
    // Taken before the request is sent: joining after the wait would make an old answer count for
    // the newer round.
    const isLatest = reading.join()
    try {
      const answer = await request.read<Answer>(url, { ...data })
      if (isLatest()) take(answer)
    } catch (reason) {
      // By default a failure is only logged, and the section keeps what it had. An error thrown
      // inside `take` ends up here too.
      if (isLatest()) failed(reason)
    }
  }

  // The parts of the panel that are plain lists; `statistic` is a single object and can't be
  // filled from `listOf`.
  type List = 'activities' | 'myActivities' | Exclude<keyof ReturnType<typeof nothing>, 'statistic'>

  function readList(name: List, url: string, data: object, failed?: (reason: unknown) => void) {
    void read(url, data, (answer) => Object.assign(panel, { [name]: listOf(answer) }), failed)
  }

  /** Who has left the organisation keeps no key to its pages. */
  function takeStaffRecord(record: GovStaffRecord | null): void {
    panel.employee = Boolean(record)
    panel.govUserInfo = record ? { ...record, logo: logoOf(record) } : {}
    if (!record) {
      storage.remove('gov_user_info')
      // A fresh set of empty values. `activities`, `myActivities` and `fundMallList` are not among
      // them and stay.
      return void Object.assign(panel, nothing())
    }
    storage.set('gov_user_info', panel.govUserInfo)
    const { tenant_id } = record
    // This read and those below need the `tenant_id`, so they start only now. They join the same
    // round, and a new `init` drops them as well.
    void read<{ swiper?: Banner[] }>(simpleConfig.govBaseData, { tenant_id }, (answer) => {
      panel.swiperData = answer?.swiper ?? []
    })
    void read<TeamStatistic | null>(simpleConfig.govStatistic, { tenant_id }, (answer) => {
      // An empty answer keeps the former figures, whereas the banners above are emptied by one.
      panel.statistic = answer ?? panel.statistic
    })
    const someFriendships = { page: 1, size: 5, tenant_id }
    readList('friendshipActivities', simpleConfig.govFriendShipActivityList, someFriendships)
    readList('voteList', simpleConfig.govVoteList, { tenant_id, status: 1 })
    readList('trendyPlayList', simpleConfig.govTidePlayList, { tenant_id })
    readList('venuesList', `${api.host}/v1/venue/page`, { page: 1, gov_id: tenant_id })
  }

  /**
   * A manager is who runs an approved organisation and is let into its back office. Without an answer it stays
   * as it was.
   */
  async function checkManager(): Promise<void> {
    // Doesn't go through `read`, as there are two waits: the round is checked after both, and a
    // failure has its own meaning here.
    const isLatest = reading.join()
    try {
      const application = await request.read<GovAuthRecord | null>(simpleConfig.govAuthInfo)
      // The token is asked for only once the status is approved. With no application the status
      // becomes NaN and the member is no manager.
      const isManager = Number(application?.status) === APPROVED && Boolean(await managerToken())
      if (!isLatest()) return
      panel.admin = isManager
      if (isManager) panel.adminInfo = application!
    } catch (reason) {
      // A refusal, such as a rejected token, is an answer and takes the manager's entry away; a
      // lost connection is not.
      if (isLatest() && !isUnanswered(reason)) panel.admin = false
    }
  }

  /** Venues first, then shops. */
  function getFundMall(is_shop = VENUE, found: FundShopRecord[] = [], count = 0): Promise<void> {
    const { lat, lng } = settings.defaultPoint
    // `??` keeps a stored coordinate of 0, which `||` would replace by the default point.
    const here = { latitude: storage.get('lat') ?? lat, longitude: storage.get('lng') ?? lng }
    const query = { page: 1, size: 2, ...here, is_shop }
    return read<{ total?: number } | null>(simpleConfig.govFundShopList, query, (answer) => {
      const places = listOf<FundShopRecord>(answer).map((place) => ({ ...place, is_shop }))
      // With 12 venues and 5 shops in all, the first pass shows 2 venues and a total of 12, the
      // second 4 places and 17.
      panel.fundMallList = [...found, ...places]
      panel.funMallTotal = count + Number(answer?.total ?? 0)
      // The shops are read after the venues, not beside them, so the order is fixed. If their read
      // fails, the venues remain.
      if (is_shop === VENUE) void getFundMall(SHOP, places, panel.funMallTotal)
    })
  }

  return panel
}

/**
 * Without a logo of its own, type 1 gets `company-logo.png` and any other type `office-logo.png`.
 */
const logoOf = ({ logo, type }: GovStaffRecord) =>
  logo || `${settings.website}/gov/${Number(type) === COMPANY ? 'company' : 'office'}-logo.png`
