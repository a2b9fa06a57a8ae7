/*
 * Answers what the home tab asks for: its first screen of banners and districts, a search for
 * venues, and the lists of matches, offers, plays, notices and leading members. A handler reads
 * the call's parameters and city, filters shared records and maps what remains to rows. The
 * banners are built here from fixed ids, pictures and addresses, and a few addresses take an id or
 * a name from the records. Nothing here changes a record, so the handlers can be called in any
 * order.
 */
import settings from '../../settings/local.ts'
import { newsCategories } from '../../src/domains/news/record.ts'
import { answers } from '../answers.ts'
import type { Call } from '../call.ts'
import { metresBetween } from '../distance.ts'
import { cityOf } from '../records/cities.ts'
import { regionTree } from '../records/regions.ts'
import { competitions } from '../records/competitions.ts'
import { memberCard, members } from '../records/members/members.ts'
import { isMourning } from '../records/mourning.ts'
import { seededKit } from '../records/orders/raceKits.ts'
import { photo } from '../records/pictures.ts'
import { trendyPlays, trendyRecord, trendyState, TrendyState } from '../records/trendyPlays.ts'
import { flashSaleRecord, flashSales } from '../records/marketing/flashSales.ts'
import { groupBuyRecord, groupBuys } from '../records/marketing/groupBuys.ts'
import { rebateRecord, rebates } from '../records/marketing/rebates.ts'
import { venueCards } from '../records/venues/venueCards.ts'
import { isVenueIn, venueRow } from '../records/venues/venueRows.ts'
import { venueOf, venues } from '../records/venues/venues.ts'

/** What a banner's address names. */
const BannerType = { page: 2, tab: 3, web: 4 }

/**
 * The type defaults to a page of the app, so a tab or a web address has to be passed with its own
 * type. Ids 8 and 9 occur both in swiperlist and in actionswiperlist, so an id tells banners apart
 * only within one list.
 */
const banner = (id: number, pic: string, url: string, type = BannerType.page) => ({
  id,
  pic,
  type,
  url,
})

/** What leads to the home city's own offers. */
const homeBanners = () => [
  banner(1, photo('running', 501), '/packageA/activity/competition-detail?id=2'),
  banner(2, photo('sea', 502), '/packageA/activity/trendy-detail?id=2'),
  banner(3, photo('pool', 503), '/packageA/gym/detail?id=2'),
  banner(8, photo('gym', 508), '/packageA/gym/ticket/ticket-list'),
  banner(9, photo('football', 509), '/packageA/live/index'),
]

/** Pages of the member and of the news to which no other page leads. */
const furtherBanners = [
  ...newsCategories.map(({ id, name }) =>
    banner(
      30 + id,
      `/pictures/banner/home_news_${id}.png`,
      `/packageB/news/list?type=${id}&newsTitle=${name}`,
    ),
  ),
  banner(34, '/pictures/banner/home_mail.png', '/packageB/zqmail/zqmail'),
  banner(35, '/pictures/banner/home_blacklist.png', '/packageE/setting/blacklist/blacklist'),
]

/** What leads into the mall. */
const mallBanners = [
  banner(
    11,
    photo('goods', 511),
    '/packageE/mall/classificationlist/classificationlist?id=1&title=运动装备',
  ),
  banner(12, photo('goods', 512), '/packageE/mall/HeartCard/HeartCard'),
  banner(13, photo('goods', 513), '/packageE/orderlist/orderlist'),
  banner(14, photo('goods', 514), '/packageE/mall/refundlist/refundlist'),
]

/** The forms on which one applies in a single step. */
const formBanners = [
  banner(25, photo('city', 525), '/packageC/gov/settle-gov-school-enterprise?type=2'),
  banner(26, photo('stadium', 526), '/packageE/settled/supplier/supplier'),
  banner(27, photo('sea', 527), '/packageE/settled/association/association'),
  banner(28, photo('badminton', 528), '/packageE/settled/venue/venue'),
  banner(29, photo('city', 529), '/packageE/settled/rent/rent'),
  banner(30, photo('running', 530), '/packageE/authentication/sporter/sporter'),
]

/** The form on which a leader enters a team. */
function teamForm(): string {
  // The assertion relies on competition 1 being in the records; without it the destructuring
  // throws and the whole first screen fails, since firstScreen builds this address on each call.
  const { id, name } = competitions.get(1)!
  return `/packageA/activity/competition-signup?match_id=${id}&name=${name}`
}

/** All that a venue offers at a lower price. */
function promotionTabs(): string {
  // Id and name come from the same venue record, so the title handed to the page cannot drift from
  // the venue it opens.
  const { id, name } = venueOf(1)
  return `/packageA/market-activity/activity?id=${id}&name=${name}`
}

/**
 * Puts the first screen together from the fixed banner groups and from what depends on the call:
 * the home city's banners appear only when the chosen city is the one cityOf() gives without an
 * argument.
 */
function firstScreen(call: Call) {
  // Takes the first region of the tree and flattens its grandchildren into one list. If it had two
  // children with six and five children of their own, this would give eleven entries, of which
  // area below shows the first eight. A missing level ends in an empty list instead of an error.
  const districts = regionTree[0]?.children?.flatMap(({ children = [] }) => children) ?? []
  return {
    mourning: isMourning(),
    loginbic: '',
    swiperlist: [
      ...(call.city === cityOf().value ? homeBanners() : []),
      banner(6, photo('park', 506), '/pages/community/new', BannerType.tab),
      banner(7, photo('stadium', 507), `${settings.officialSite}/events`, BannerType.web),
      ...furtherBanners,
    ],
    actionswiperlist: [
      banner(4, photo('cycling', 504), '/packageA/activity-enroll?id=4'),
      banner(17, photo('running', 517), '/packageA/activity-list?id=1'),
      banner(18, photo('city', 518), '/packageB/ActivityList/ActivityList'),
      banner(5, photo('badminton', 505), '/packageA/activity/competition-detail?id=1'),
      banner(19, photo('stadium', 519), promotionTabs()),
      banner(20, photo('goods', 520), '/packageA/market-activity/lotteryRecommend'),
      banner(15, photo('table-tennis', 515), teamForm()),
      banner(23, photo('basketball', 523), '/packageA/challenge/challenge'),
      banner(24, photo('football', 524), '/packageA/challenge/create'),
      banner(
        16,
        photo('badminton', 516),
        '/packageA/activity/competition-player-list-mine?match_id=1',
      ),
      banner(8, photo('park', 508), '/packageE/entrancearea/signin/signin'),
      banner(21, photo('tennis', 521), '/packageA/matching/matchrecord/matchrecord'),
      banner(22, photo('badminton', 522), '/packageE/ticketcollection/ticketcollection?id=1'),
      banner(31, photo('stadium', 531), '/packageE/ticketcollection/ticketcollection?id=2'),
      banner(9, photo('gym', 509), '/packageE/entrancearea/Kabaw/history?type=1'),
      ...mallBanners,
      ...formBanners,
      banner(10, photo('running', 510), `/packageE/entrancearea/activity/detail?id=${seededKit()}`),
    ],
    area: districts.slice(0, 8).map(({ value, label }) => ({ id: Number(value), name: label })),
  }
}

/** What a venue of the chosen city offers. */
const atVenueIn = (call: Call) => (offer: { venue_id: number }) =>
  isVenueIn(call)(venueOf(offer.venue_id))

/**
 * Filters the plays of the chosen city and leaves out withdrawn ones whatever status is asked for.
 * Sport, status and both dates are optional, and an empty one filters nothing.
 */
function trendyPage(call: Call) {
  const sport = call.number('sports_id')
  // Read as text, not as a number, because "0" is a non-empty text and still filters, while the
  // number 0 would look like no status at all.
  const status = call.text('status')
  // The two dates ask for an overlap, not for containment: a play from 2030-05-01 to 2030-05-04 is
  // found with a start of 2030-05-03, because it ends on or after that day. Cutting the times to
  // ten characters makes both limits inclusive, and the comparison as text holds only for dates
  // written year first with leading zeros.
  const [from, to] = [call.text('start_time'), call.text('end_time')]
  const found = trendyPlays.filter(
    (play) =>
      play.city_code === call.city &&
      trendyState(play) !== TrendyState.withdrawn &&
      (!sport || play.sports_id === sport) &&
      (!status || trendyState(play) === Number(status)) &&
      (!from || play.end_time.slice(0, 10) >= from) &&
      (!to || play.start_time.slice(0, 10) <= to),
  )
  // The visitor goes into the record as well, so a row is built for the one who asks.
  return call.page(found.map((play) => trendyRecord(play, call.visitor)))
}

/** Who leads in posts, runs, badges and meet-ups; a young city has not found everybody yet. */
const EXPERTS: Record<string, number[]> = { 330900: [3, 9, 5, 12], 330200: [17, 22] }

/**
 * The position in a city's id list decides the title: for 330900 member 3 leads in posts, 9 in
 * runs, 5 in badges and 12 in meet-ups. Reordering the ids therefore swaps the titles.
 */
function experts(call: Call) {
  // A city without an entry yields an empty list, and 330200 with its two ids leaves badge_member
  // and tide_play_member undefined. Ids named in EXPERTS must exist among the members, because the
  // lookup is asserted.
  const found = (EXPERTS[call.city] ?? []).map((id) => memberCard(members.get(id)!))
  const [active_member, run_member, badge_member, tide_play_member] = found
  return { active_member, run_member, badge_member, tide_play_member }
}

/**
 * A city whose is_ai is not set has no notices. The home city has three of its own, and the others
 * get two texts made from their label.
 */
function notices(call: Call) {
  const { value, label, is_ai } = cityOf(call.city)
  if (!is_ai) return []
  const titles =
    value === cityOf().value
      ? ['周末场地预约每晚八点开放', '学校运动场开放时间有调整', '冬季课程正在报名']
      : [`${label}场馆预约已开通`, `${label}运动地图上线`]
  // Ids are the positions counted from 1, so they are unique within one city's answer only.
  return titles.map((title, index) => ({ id: index + 1, title }))
}

/**
 * The three hot lists of offers and the venue cards share atVenueIn, which looks up an offer's
 * venue and keeps the offer if that venue belongs to the call's city. Cards must also be
 * recommended, and they get the venue's name added because the app shows it with the card.
 */
export default answers({
  main: {
    '/index/index_frist/IndexFristData': firstScreen,
    '/v1/home/copywrite/lists': () =>
      ['今天也要动一动', '你的赞是最好的能量', '谢谢你，跑友'].map((name) => ({ name })),
    '/home/Venue/searchVenues': (call) => {
      // An empty keyword is contained in any name, so a search without one lists the venues of the
      // city.
      const keyword = call.text('keyword')
      const from = { lat: call.number('latitude'), lng: call.number('longitude') }
      const found = venues.filter(isVenueIn(call)).filter(({ name }) => name.includes(keyword))
      // The distance is worked out in metres and handed to the row in kilometres, so 2500 m
      // becomes 2.5.
      return call.listPage(found.map((venue) => venueRow(venue, metresBetween(from, venue) / 1000)))
    },
    '/home/index/hotMatchList': (call) =>
      call.listPage(
        competitions
          .filter(({ city_code, is_sale }) => is_sale && city_code === call.city)
          .map(({ id, name, thumbnail }) => ({ id, name, thumbnail })),
      ),
    '/home/index/hotFlashSaleList': (call) => ({
      list: flashSales.filter(atVenueIn(call)).map(flashSaleRecord),
    }),
    '/home/index/hotGroupbuyList': (call) => ({
      list: groupBuys.filter(atVenueIn(call)).map(groupBuyRecord),
    }),
    '/home/index/hotRebateList': (call) => ({
      list: rebates.filter(atVenueIn(call)).map(rebateRecord),
    }),
  },
  new: {
    '/v1/common/notice/list': notices,
    '/v1/common/swiper/clickLog': (call) => void call.number('id', '请选择图片'),
    '/v1/member/badge/title': experts,
    '/v1/tide-play/page': trendyPage,
    '/v1/venue/card/page': (call) =>
      call.page(
        venueCards
          .filter(({ is_recommend }) => is_recommend)
          .filter(atVenueIn(call))
          .map((card) => ({ ...card, venue_name: venueOf(card.venue_id).name })),
      ),
  },
})
