/*
 * Turns calls about a venue into back-end requests, with the endpoints taken from `ApiInfo`. Reads
 * go through the inherited `Find` and `FindOne`, and writes through `PostData`. Methods that take
 * a `VenueQuery` or `CardCourseQuery` pick out the fields they send, while those that take plain
 * `Fields` hand on whatever the caller gives. Two methods also change the answer before returning
 * it: `CourseCard` drops unusable cards, and `MembersSaidList` adds picture lists to replies.
 * Callers share the one instance exported at the end.
 */
import { ApiInfo } from '@/common/apiInfo'
import { CardType } from './memberCards'
import { isUsableCard } from './usableCard'
import { ServiceBase, type Fields } from './ServiceBase'

type Id = number | string

/**
 * One shape serves many lists, but a method sends only the fields it names; setting `keyword` for
 * `CardList`, for example, has no effect.
 */
interface VenueQuery {
  id?: Id
  page?: number
  size?: number
  type?: Id
  date?: string
  keyword?: string
  is_recommend?: unknown
}

interface CardCourseQuery {
  venue_id?: Id
  card_id?: Id
}

/** A member card as a course accepts it. */
interface CourseCard {
  id: number
  type: number
  name: string
  expiration_date?: string
  /** Uses left on a count card. */
  times?: number
  amount?: number
  balance?: number
}

interface CourseCards {
  /** The member's own cards. */
  card_list?: CourseCard[]
  /** Cards on sale that the course accepts. */
  need_vip_cards?: Fields[]
}

interface Reply extends Fields {
  images?: unknown
  /**
   * Set by `readImages`, and absent when `images` is not text or cannot be parsed.
   */
  imageList?: string[]
}

interface MessagePage {
  list?: { children?: Reply[] }[]
}

const { Payment, Venue } = ApiInfo

/**
 * The codes are kept by label here, and the reverse table is built from this one, so a new card
 * type needs adding only once.
 */
const CardTypeMapDesc = {
  充值卡: CardType.recharge,
  时效卡: CardType.timed,
  次卡: CardType.count,
}
const CourseTypeMapDesc = { 私教: 1, 团课: 2, 小班课: 3 }

/**
 * Turns { 私教: 1 } into { 1: '私教' }. Codes must be unique within a table, because a later label
 * would replace an earlier one with the same code.
 */
const invert = (codes: Record<string, number>): Record<number, string> =>
  Object.fromEntries(Object.entries(codes).map(([name, code]) => [code, name]))

/** Pictures of a reply arrive as JSON text. */
function readImages(reply: Reply): void {
  if (typeof reply.images !== 'string') return
  try {
    reply.imageList = JSON.parse(reply.images)
  } catch {
    // One unreadable reply must not fail the whole page, so it is logged and left without
    // `imageList`.
    console.warn('The pictures of a reply cannot be read', reply.images)
  }
}

/** A venue's courses, member cards, news, coaches, messages and site orders. */
class VenueServiceClass extends ServiceBase {
  readonly CardTypeMap = invert(CardTypeMapDesc)
  readonly CardTypeMapDesc = CardTypeMapDesc
  readonly CourseTypeMap = invert(CourseTypeMapDesc)
  readonly CourseTypeMapDesc = CourseTypeMapDesc

  /**
   * These members are arrow functions held in fields, so `this` stays bound when one is passed as
   * a callback. `CourseCard` and `MembersSaidList` are ordinary methods and must be called on the
   * instance.
   */
  Detail = (id: Id) => this.FindOne(Venue.Detail, { id })
  VenueCourse = (venue_id: Id) => this.Find(Venue.VenueCourse, { venue_id })
  Style = ({ venue_id, page }: { venue_id?: Id; page?: number }) =>
    this.Find(Venue.Style, { venue_id, page })
  /**
   * The query's `id` is the venue's and is sent as `venue_id`.
   */
  AnnounceList = ({ id, page, size }: VenueQuery) =>
    this.Find(Venue.AnnounceList, { venue_id: id, page, size })
  AnnounceDetail = (id: Id) => this.FindOne(Venue.AnnounceDetail, { id })
  InstructorList = ({ id, page, size }: VenueQuery) =>
    this.Find(Venue.InstructorList, { venue_id: id, page, size })
  DeleteVenueInstructor = (id: Id, i_id: Id) =>
    this.PostData(Venue.DeleteVenueInstructor, { id, i_id })

  PrivateClass = ({ id, page, size, is_recommend }: VenueQuery) =>
    this.Find(Venue.PrivateClass, { venue_id: id, page, size, is_recommend })
  PrivateClassDetail = (course_id: Id) => this.FindOne(Venue.PrivateClassDetail, { course_id })

  GroupClass = ({ id, date, is_recommend }: VenueQuery) =>
    this.Find(Venue.GroupClass, { venue_id: id, date, is_recommend })
  /**
   * The form is handed on uncopied, so defaults filled in on the way, such as `times: 1`, show up
   * in the caller's object.
   */
  CourseGroupClassAppointment = (form: Fields) => this.PostData(Venue.GroupClassAppointment, form)
  CourseGroupClassSubmit = (form: Fields) => this.PostData(Venue.GroupClassSubmit, form)
  CourseGroupClassPay = (form: Fields) => this.PostData(Venue.GroupClassPay, form)
  CourseGroupClassPayStatus = (form: Fields) => this.PostData(Venue.GroupClassPayStatus, form)

  /**
   * The copy keeps such defaults out of the caller's filter, which may be reused for another
   * query.
   */
  CourseClass = (filter: Fields = {}) => this.Find(Venue.CourseClass, { ...filter })
  CourseClassDetail = (course_id: Id) => this.FindOne(Venue.CourseClassDetail, { course_id })
  CourseDetail = (course_id: Id) => this.FindOne(Venue.CourseDetail, { course_id })
  CourseClassAppointment = (form: Fields) => this.PostData(Venue.CourseClassAppointment, form)
  CourseClassPay = (form: Fields) => this.PostData(Payment.PayInfoByVenueCourse, form)

  /**
   * Here the venue goes out as `id`, not as `venue_id` as in the lists above.
   */
  CardList = ({ id, type, page = 1, size = 20, is_recommend }: VenueQuery = {}) =>
    this.Find(Venue.CardList, { id, type, page, size, is_recommend })
  /**
   * Neither page nor size is read here or in the two methods below, so paging values from a caller
   * are not sent.
   */
  CardByGroupCourse = ({ venue_id, card_id }: CardCourseQuery = {}) =>
    this.Find(Venue.CardByGroupCourse, { venue_id, card_id })
  CardByPersonalCourse = ({ venue_id, card_id }: CardCourseQuery = {}) =>
    this.Find(Venue.CardByPersonalCourse, { venue_id, card_id })
  getGradeByCard = ({ venue_id, card_id }: CardCourseQuery = {}) =>
    this.Find(Venue.getGradeByCard, { venue_id, card_id })

  MemberList = ({ id, keyword }: VenueQuery) =>
    this.Find(Venue.MemberList, { venue_id: id, keyword })
  /**
   * Uses the same endpoint as `MemberList`, but asks for page 1 with 20 entries unless told
   * otherwise; `MemberList` sends no paging at all.
   */
  MembersList = ({ page = 1, size = 20, id, keyword }: VenueQuery) =>
    this.Find(Venue.MemberList, { page, size, venue_id: id, keyword })
  MembersSaidAdd = (form: Fields) => this.PostData(Venue.MembersSaidAdd, form)
  MembersSaidLike = (form: Fields) => this.PostData(Venue.MembersSaidLike, form)
  MembersSaidDelete = (form: Fields) => this.PostData(Venue.MembersSaidDelete, form)

  RecentlyOrder = (query: Fields) => this.FindOne(Venue.RecentlyOrder, query)
  OrderDetail = (id: Id) => this.FindOne(Venue.OrderDetail, { id })
  GetSiteDate = (query: Fields) => this.FindOne(Venue.GetSiteDate, query)
  SubmitVenueOrder = (form: Fields) => this.PostData(Venue.SubmitVenueOrder, form)
  UserVenueOrderPay = (form: Fields) => this.PostData(Venue.UserVenueOrderPay, form)
  GetDeviceTotal = () => this.FindOne(Venue.DeviceTotal)

  /** The cards that pay for a course: the member's usable ones, and those on sale. */
  async CourseCard({ id, type = 1 }: VenueQuery = {}): Promise<CourseCards> {
    // `id` is the course's here, not the venue's.
    const answer = await this.FindOne<CourseCards>(Venue.Cards, { course_id: id, type })
    // A missing answer, or one without own cards, goes back as it came, so callers must allow for
    // an absent `card_list`.
    if (!answer?.card_list?.length) return answer
    // Only the member's own cards are filtered; `need_vip_cards` stays untouched.
    answer.card_list = answer.card_list.filter((card) =>
      isUsableCard(card.type, card.expiration_date, card.times),
    )
    return answer
  }

  async MembersSaidList({ page, size, id }: VenueQuery): Promise<MessagePage> {
    const answer = await this.Find<MessagePage>(Venue.MembersSaidList, { page, size, venue_id: id })
    // Messages without `children` add nothing to the flat list. The replies in it are the answer's
    // own objects, so `readImages` changes them in place and the answer can be returned directly.
    answer?.list?.flatMap(({ children }) => children ?? []).forEach(readImages)
    return answer
  }
}

export const VenueService = new VenueServiceClass()
