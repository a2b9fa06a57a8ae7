/*
 * Fills the order collection with earlier orders and gives an after-sale to mall orders that wait
 * for a review. Dates are counted from the present day, so the orders keep their age whenever the
 * rows are made. A helper turns an offer and its age in days into a row; offers draw on seeded
 * venues, coaches, schools and goods, found by fixed ids or by position. Youth, older and lesson
 * seeds join the same list. Loading the module is enough, since both startWith calls run then.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { coachCards } from '../instructors/coachOffers.ts'
import { lessonSeedOrders } from '../instructors/lessonSeedOrders.ts'
import type { NewRow } from '../collection.ts'
import { AfterSaleKind, afterSales, AfterSaleStatus } from './afterSales.ts'
import { type Order, orders, OrderStatus } from './orders.ts'
import { mallGoods } from './mallGoods.ts'
import { olderOnlyOrders, olderSeedOrders } from './olderOrders.ts'
import { SeedParcel } from './parcels.ts'
import { photo } from '../pictures.ts'
import { day, moment } from '../seeded.ts'
import { visitSlot } from '../schools/schoolOrders.ts'
import { schoolSites } from '../schools/schoolSites.ts'
import { venueCoaches } from '../venues/venueCoaches.ts'
import { privateCourses } from '../venues/venueCourses.ts'
import { venueOf } from '../venues/venues.ts'
import { venueTickets } from '../venues/venueTickets.ts'
import { youthSeedOrders } from '../youth/seedOrders.ts'

/** Earlier orders, in the states that the order pages tell apart; most are the demo member's. */
function seedOrders(): NewRow<Order>[] {
  // Makes a row for an order placed so many days ago. With 3 days, the number is the type, that
  // day's date without dashes and 1003, and the time lies 259,200 seconds back. Status 5 is
  // cancelled and gets no payment; the others count as paid by PayType 2, wxpay. The offer is
  // spread last, so it can replace any default, such as remark or member_id.
  const order = (
    { value: type }: { value: number },
    status: number,
    days: number,
    offer: Pick<Order, 'title' | 'image' | 'price' | 'goodsInfo'> & Partial<Order>,
  ): NewRow<Order> => ({
    no: `${type}${day(-days).replaceAll('-', '')}${String(1000 + days)}`,
    member_id: 1,
    type,
    status,
    time: Math.floor(Date.now() / 1000) - days * 86_400,
    payTime: status === 5 ? '' : moment(-days),
    payType: status === 5 ? 0 : 2,
    remark: '',
    ...offer,
  })

  const courts = venueOf(3)
  const pool = venueOf(2)
  // Venue 2 must keep a ticket: without one, reading its price below would throw and no order
  // would be seeded.
  const ticket = venueTickets.find(({ venue_id }) => venue_id === 2)!
  // The booked date serves as the name. The order's price repeats that of its single slot, so
  // change both together.
  const site = (date: string) => ({
    title: courts.name,
    image: courts.thumbnail,
    price: 75,
    goodsInfo: {
      id: courts.id,
      venue_id: courts.id,
      venue_type: courts.type,
      type: 1,
      name: date,
      num: 1,
      cancel_hour: 2,
      order_qrcode_number: '663018204471',
      slot: [{ time_id: 919, name: '1 号场', start: '19:00', end: '20:00', price: 75 }],
    },
  })
  // Serves two orders, one ready for use and one cancelled, so both rows hold the same goodsInfo
  // object.
  const swim = {
    title: pool.name,
    image: pool.thumbnail,
    price: ticket.price,
    endtime: moment(12),
    goodsInfo: {
      id: ticket.id,
      venue_id: pool.id,
      venue_type: pool.type,
      name: ticket.name,
      image: ticket.images[0],
      num: 1,
      effective_day: ticket.effective_day,
      use_mins: ticket.use_mins,
      order_qrcode_number: '663018209920',
    },
  }
  // Taken by position: reordering the mall's goods changes what these orders contain.
  const [bottle, towel, shirt] = mallGoods.all
  // The price is for all pieces, as olderRecords divides it by num again. The address matters
  // beyond display: orders that have one use the status names for goods, and receiveOrder refuses
  // those without.
  const goods = ({ id, name, images, price }: (typeof mallGoods.all)[number], num: number) => ({
    title: '澜翎运动旗舰店',
    image: images[0],
    price: price * num,
    goodsInfo: { id, name, image: images[0], num },
    addressInfo: {
      name: '林晓翎',
      phone: '13800000001',
      provincename: '浙江省',
      cityname: '澄屿市',
      areaname: '临港区',
      moreaddress: '滨海路 88 号 3 幢 602 室',
    },
  })
  // Visits start at the current full hour and last two. At 9 o'clock that gives 09:00 to 11:00; at
  // 22 the end would be 24, so clock returns 23:59 and the visit stays within its day.
  const hour = new Date().getHours()
  const clock = (value: number) => (value < 24 ? `${String(value).padStart(2, '0')}:00` : '23:59')
  const school = venueOf(5)
  // The same period fills both the order's times and its slot, which keeps the two in step. The
  // door code is built from the site: site 2 gives 663018210020.
  const visit = (date: string, site_id: number, contacts: number[]) => {
    const site = schoolSites.get(site_id)!
    const period = { start_time: clock(hour), end_time: clock(hour + 2), price: site.price }
    return {
      title: school.name,
      image: school.thumbnail,
      price: site.price,
      goodsInfo: {
        id: site.id,
        name: date,
        type_name: site.type_name,
        image: school.thumbnail,
        venue_id: school.id,
        venue_type: school.type,
        type: 2,
        num: contacts.length,
        day: date,
        start_time: period.start_time,
        end_time: period.end_time,
        slot: [visitSlot(site, period, site.nums[0])],
        site_name: site.nums[0] ?? '',
        sports_id: site.type_id,
        contacts,
        order_qrcode_number: `6630182${String(1000 + site_id)}0`,
      },
    }
  }
  // The trainer is found through the lesson, so the two match even when another lesson is chosen.
  // These ids must exist in their collections.
  const lesson = privateCourses.get(2)!
  const trainer = venueCoaches.get(lesson.coach_id)!
  const coach = venueCoaches.get(1)!
  const lessons = coachCards.get(1)!
  // The bare numbers are OrderStatus values. A row with status 0 and an age of a day or more would
  // not stay unpaid: the first reading that brings it up to date cancels it, as the time to pay is
  // an hour at most.
  return [
    order(ORDER_TYPE.VENUE_SITE, 1, 0, site(day(2))),
    order(ORDER_TYPE.VENUE_TICKET, 2, 3, swim),
    order(ORDER_TYPE.VENUE_SITE, 4, 16, site(day(-15))),
    order(ORDER_TYPE.VENUE_TICKET, 5, 20, swim),
    order(ORDER_TYPE.INTO_SCHOOL, 1, 0, visit(day(), 1, [1, 3])),
    order(ORDER_TYPE.INTO_SCHOOL, 1, 0, visit(day(1), 2, [1])),
    order(ORDER_TYPE.INTO_SCHOOL, 2, 6, visit(day(-6), 3, [1])),
    order(ORDER_TYPE.VENUE_PERSONAL, 2, 5, {
      title: pool.name,
      image: pool.thumbnail,
      price: lesson.price,
      goodsInfo: {
        id: lesson.id,
        name: lesson.name,
        image: lesson.thumbnail,
        venue_id: pool.id,
        venue_type: pool.type,
        num: 1,
        time: `${day(-4)} 18:00`,
        coach_id: trainer.id,
        coach_avatar: trainer.avatar,
        coach_username: trainer.name,
      },
    }),
    order(ORDER_TYPE.MALL, 1, 1, goods(bottle, 1)),
    order(ORDER_TYPE.MALL, 3, 9, goods(towel, 2)),
    ...youthSeedOrders().map(({ kind, status, daysAgo, offer }) =>
      order(kind, status, daysAgo, offer),
    ),
    order(ORDER_TYPE.MALL, 2, 4, {
      ...goods(shirt, 1),
      remark: '请放在门卫处',
      deliverytime: moment(-3),
      parcel_id: SeedParcel.underWay,
    }),
    order(ORDER_TYPE.INSTRUCTOR_CARD, 2, 11, {
      title: coach.name,
      image: coach.avatar,
      price: lessons.price,
      goodsInfo: {
        id: lessons.id,
        name: lessons.name,
        image: lessons.image,
        num: 1,
        coach_id: coach.id,
        coach_member_id: coach.member_id,
      },
    }),
    order(ORDER_TYPE.MARATHON, 1, 25, {
      title: '澄屿线上马拉松',
      image: photo('running', 690),
      price: 49,
      goodsInfo: { id: 2, name: '迷你跑 5 公里', num: 1 },
    }),
    ...olderSeedOrders(),
    order(ORDER_TYPE.MARATHON, 1, 26, {
      title: '澄屿线上半程马拉松',
      image: photo('running', 860),
      price: 69,
      goodsInfo: { id: 1, name: '半程 21.1 公里', num: 1 },
    }),
    ...lessonSeedOrders().map(({ kind, offer }) => order(kind, 1, 12, offer)),
    ...olderOnlyOrders(),
  ]
}

// The after-sales that follow find their orders by kind and status, not by id. The towels match
// through status 3; give them another and they lose their after-sale, while any further mall order
// in review gains one. The towels were ordered 9 days ago, the refund was asked for at 8.5 days
// and withdrawn at 8.4, which is 2 hours and 24 minutes later.
orders.startWith(seedOrders)

/** The towels were to be refunded, until their buyer thought better of it. */
afterSales.startWith(() =>
  orders
    .filter(({ type, status }) => type === ORDER_TYPE.MALL.value && status === OrderStatus.review)
    .map(({ id: order_id, member_id, price }) => ({
      order_id,
      member_id,
      refundtype: AfterSaleKind.refund,
      status: AfterSaleStatus.refundCancelled,
      price,
      reasonname: '不想要了',
      userremark: '',
      createtime: moment(-8.5),
      canceltime: moment(-8.4),
    })),
)
