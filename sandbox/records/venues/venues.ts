/*
 * Turns a table of text into the venues that the other records refer to, and shapes them for
 * answers. Rows carry no number of their own, though sites, sports and tickets name a venue by
 * one, so the order of the rows matters. Some facts are kept apart under a venue's name, and
 * figures the table lacks come from a generator seeded with that name. Lookups go through venueOf;
 * venueRecord and venueItem are views that add a distance.
 */
import { type VenueRecord, VenueType } from '../../../src/domains/venues/venueRecord.ts'
import type { Announcement as AnnouncementRecord } from '../../../src/packageA/gym/parts/detail/venue.ts'
import { metresBetween, type Point } from '../../distance.ts'
import { refuse } from '../../answers.ts'
import { Collection, type KeptOnly } from '../collection.ts'
import { avatar, photo, type Scene } from '../pictures.ts'
import { districtNamed } from '../regions.ts'
import { day, moment, Seeded } from '../seeded.ts'
import { table } from '../table.ts'

export { VenueType }

const PAUSED = 2
const PAUSED_VENUES = ['城北门球公园']

export const isPaused = ({ status }: Venue) => status === PAUSED

/** The managers of smart gyms; one gym has none, and it has set no hours. */
const MANAGERS: Record<string, string> = {
  望海社区智慧健身房: '小海',
  东港社区智慧健身房: '阿东',
}

/** What only smart gyms tell of themselves. */
export const smartGymFacts = ({ name, type }: Venue) =>
  type === VenueType.smartGym && {
    env_device: true,
    contact_name: MANAGERS[name],
    contact_avatar: MANAGERS[name] && avatar(name.length, 1),
  }

/** Opening hours as a venue has set them. */
export const hoursOf = ({ worktime }: Venue) =>
  worktime.end_time === '24:00' ? undefined : worktime

/**
 * The coordinates come from Point, so a venue can itself be passed where a distance is measured.
 */
export interface Venue
  extends
    Point,
    KeptOnly<
      VenueRecord,
      'id' | 'name' | 'type' | 'status' | 'thumbnail' | 'worktime' | 'address' | 'contact_tel'
    > {
  imgs: string[]
  score: number
  /** Floor area in square metres. */
  area: number
  district_code: string
  district_name: string
  landmark: string
  company_name: string
  description: string
  equipmentservice: { icon: string; name: string }[]
  /** Money that the venue has earned and not yet withdrawn, in yuan. */
  balance: number
  /** The member who runs it. */
  owner_id: number
}

/**
 * name|type|scene|district|address|latitude and longitude|landmark|hours|area|description.
 * PAUSED_VENUES, MANAGERS and the holiday list of the entry check match the exact name, so a
 * renamed row must be renamed there too. A row put in the middle shifts the pictures, balance and
 * owner of those after it.
 */
const VENUES = `
澄屿市体育中心|1|stadium|临港区|海天大道 618号|30.0052 122.1968|市民广场地铁口|08:00-22:00|26800|综合场馆，设羽毛球、篮球、乒乓球场地和 50 米标准泳池。
蓝湾游泳馆|1|pool|临港区|翁山路 216号|30.0022 122.1478|蓝湾小区东门|06:30-21:30|4200|恒温 27 ℃，八条泳道，另有儿童浅水区和桑拿房。
翎动羽毛球馆|1|badminton|临港区|新桥路 75号|30.0192 122.1142|新桥菜场对面|09:00-23:00|2600|十二片塑胶场地，进口灯光，提供穿线与陪练。
海岸线健身工作室|1|gym|临港区|千岛路 152号|29.9922 122.1915|云帆购物中心旁|07:00-22:00|960|小而精的私教与团课工作室，课程按水平分级。
澄屿中学运动场|5|school|临港区|环城南路 66号|30.0088 122.1152|澄屿中学西门|18:00-21:00|15200|放学后与周末向市民开放，田径场与篮球场免费。
海鸥小学运动场|5|school|临港区|昌国路 128号|30.0205 122.1005|海鸥小学南门|18:00-20:30|6800|周末和节假日开放，需提前实名预约。
望海社区智慧健身房|3|gym|临港区|解放路 12号|30.0164 122.1066|望海楼广场北侧|06:00-22:30|420|刷脸入场，自助使用，跑步机可在线预约。
市民文体活动中心|1|table-tennis|临港区|市府路 9号|29.9892 122.2052|市民广场内|08:30-21:00|3800|社区活动中心，乒乓球、舞蹈房和瑜伽教室全年开放。
帆影水上运动基地|1|sea|临港区|滨海路 199号|29.9782 122.2246|滨海路沙滩东侧|09:00-18:00|5600|帆船、桨板与皮划艇体验，教练全程陪同。
甬江体育馆|1|basketball|鄞州区|江东北路 88号|29.8746 121.5686|三江口东岸|08:00-22:00|12400|六片室内篮球场和一座攀岩厅，周末常有联赛。
月湖游泳健身中心|1|pool|海曙区|镇明路 35号|29.8652 121.5452|月湖公园南门|06:30-21:30|3900|二十五米短池和器械区，晨练时段半价。
城北门球公园|1|park|临港区|北珠路 31号|30.0284 122.1089|城北水库旁|07:00-18:00|3100|四片人工草门球场，维护期间暂停开放。
滨海小学运动场|5|school|临港区|滨港路 58号|30.0048 122.2102|滨海小学北门|08:00-20:00|5400|仅在寒暑假向市民开放。
临港三中运动场|5|school|临港区|临城街道海宇道 20号|29.9871 122.1996|临港三中东门|06:00-21:30|12800|早晚向市民开放，田径场有夜间照明。
东港社区智慧健身房|3|gym|临港区|海莲路 58号|29.9736 122.2318|东港邻里中心二楼|05:30-23:00|560|二十四台器械，落地窗外就是海，跑步机可在线预约。
翁山公园智慧健身房|3|gym|临港区|环城东路 6号|30.0121 122.1187|翁山公园南门|00:00-24:00|310|公园里的小健身房，全天无人值守。`

const EQUIPMENT: [string, string][] = [
  ['parking', '免费停车'],
  ['shower', '淋浴'],
  ['locker', '储物柜'],
  ['wifi', '无线网络'],
  ['water', '饮水机'],
  ['rest', '休息区'],
]

export const venues = new Collection<Venue>(() =>
  table(VENUES).map((cells, index) => {
    const [name, type, scene, district, address, position, landmark, hours, area, text] = cells
    // The draws run in the order of the fields below: score, telephone, equipment. One put in
    // between changes the later ones; moving the row doesn't, as the seed is the name.
    const seeded = new Seeded(`venue ${name}`)
    const [lat, lng] = position.split(' ').map(Number)
    const [start_time, end_time] = hours.split('-')
    // Ten numbers are set aside per row: the third row, index 2, uses 21, 22 and 23, and 21 is
    // also its thumbnail.
    const picture = (number: number) => photo(scene as Scene, index * 10 + number)
    // The index also sets money and owner: the fourth row, index 3, starts with 3860.5 + 3 * 420 =
    // 5120.5 yuan and belongs to member 1, as the owners run 1, 2, 3 and round again.
    return {
      name: name,
      type: Number(type),
      status: PAUSED_VENUES.includes(name) ? PAUSED : 1,
      thumbnail: picture(1),
      imgs: [1, 2, 3].map(picture),
      score: seeded.between(43, 50) / 10,
      worktime: { start_time, end_time },
      area: Number(area),
      district_code: districtNamed(district).value,
      district_name: district,
      address: address,
      landmark: landmark,
      lat: lat,
      lng: lng,
      contact_tel: `0580-20${seeded.between(10_000, 99_999)}`,
      company_name: `${name}运营有限公司`,
      description: text,
      equipmentservice: seeded
        .some(EQUIPMENT, 4)
        .map(([icon, label]) => ({ icon: `/pictures/equipment/${icon}.png`, name: label })),
      balance: 3860.5 + index * 420,
      owner_id: (index % 3) + 1,
    }
  }),
)

const MONDAY = 1

/** Schools keep their grounds to themselves on Mondays. */
export const isClosedOn = ({ type }: Venue, date: string) =>
  type === VenueType.school && new Date(`${date}T00:00`).getDay() === MONDAY

/**
 * Callers can use the result unchecked, since an unknown number ends in a refusal and not in
 * undefined.
 */
export const venueOf = (id: number | string): Venue => venues.get(id) ?? refuse('没有找到该场馆')

/** The venue as lists and details show it, with its distance from a point in metres. */
export function venueRecord(one: Venue, from?: Point) {
  // Takes balance and owner_id out of the answer. The rest is spread first and worktime set after
  // it, so hours that end at 24:00 come out undefined.
  const { lat, lng, balance: _balance, owner_id: _owner, ...venue } = one
  // Without a point to measure from this is undefined, not 0, which would put the venue on the
  // spot.
  const distance = from ? Math.round(metresBetween(from, { lat, lng })) : undefined
  return {
    ...venue,
    ...smartGymFacts(one),
    worktime: hoursOf(one),
    latitude: lat,
    longitude: lng,
    distance,
  }
}

/** The venue as the information flow shows it. */
export function venueItem(venue: Venue, from: Point) {
  const { id, name, thumbnail, type, score, worktime, address } = venue
  const distance = Math.round(metresBetween(from, venue))
  return { infotype: 2, id, name, thumbnail, type, score, worktime, address, distance }
}

interface Announcement extends AnnouncementRecord {
  id: number
  venue_id: number
}

const ANNOUNCEMENTS = `
夏季延长开放通知|即日起至八月底，周五、周六延长开放一小时，末场入场时间为闭馆前 90 分钟。
泳池换水与设备检修|本周三 6:00 至 12:00 进行水质更换和设备检修，期间暂停入场，已订场次自动顺延。
场地预约取消规则调整|开场前两小时可在订单中自行取消，款项原路退回；两小时内请联系前台。`

/**
 * Venue 1 gets two notices, venue 2 three and venue 3 one. The newest is as many days old as the
 * venue's number, the others nine days more each: 2, 11 and 20 days for venue 2.
 */
export const announcements = new Collection<Announcement>(() =>
  venues.all.flatMap(({ id }) =>
    table(ANNOUNCEMENTS)
      .slice(0, 1 + (id % 3))
      .map(([title, content], index) => ({
        venue_id: id,
        title: title,
        content: content,
        create_time: moment(-index * 9 - id, '10:00'),
      })),
  ),
)

/** Pictures and films that a venue shows of itself. */
export const showcase = (venue: Venue) =>
  venue.imgs.map((image, index) => ({
    id: venue.id * 10 + index,
    title: ['场馆环境', '课堂瞬间', '会员活动'][index],
    image,
    create_time: day(-7 * index - 1),
  }))
