/*
 * Seeds the packages of lessons from a short table and shapes them into list rows. What the table
 * leaves out, such as dates and sales, is worked out from a package's price and its place in the
 * table.
 */
import type { ClubPackageRecord } from '../../src/packageB/club/parts/ClubPackageRequest.ts'
import { Collection } from './collection.ts'
import { photo, type Scene } from './pictures.ts'
import { day } from './seeded.ts'

/** A package of lessons that a club sells. */
interface ClubPackage extends ClubPackageRecord {
  club_id: number
  price: number
  orign_price: number
}

/**
 * Club id, name, scene, lessons, price, teacher, place.
 */
const PACKAGES: [number, string, Scene, number, number, string, string][] = [
  [2, '羽毛球零基础 8 课时', 'badminton', 8, 480, '桃桃', '翎动羽毛球馆 3 号场'],
  [2, '双打战术进阶', 'badminton', 6, 540, '老船长阿海', '翎动羽毛球馆 1 号场'],
  [4, '成人自由泳速成班', 'pool', 10, 880, '郑教练', '蓝湾游泳馆浅水区'],
  [5, '投篮动作纠正小班', 'basketball', 6, 360, '陈教练', '市体育中心 2 号馆'],
  [11, '青少年帆船启蒙周末营', 'sea', 4, 1280, '周船长', '帆影水上运动基地'],
]

/**
 * The first package, at 480, gets an original price of 600 and 4 sales; its sign-up ends at
 * `day(10)`, before the start at `day(14)`. Each later one moves both by 1 and has 3 more sales.
 */
export const clubPackages = new Collection<ClubPackage>(() =>
  PACKAGES.map(([club_id, name, scene, class_hour, price, instructor_name, place], index) => ({
    club_id,
    name,
    thumbnail: photo(scene, 120 + index),
    class_hour,
    price,
    orign_price: Math.round(price * 1.25),
    buy_count: 4 + index * 3,
    buy_max: 20,
    join_start_time: day(-14),
    join_end_time: day(10 + index),
    start_time: day(14 + index),
    instructor_name,
    place,
    description: `小班教学，共 ${class_hour} 课时。请自备运动服装，器材由俱乐部提供。`,
  })),
)

export const packageRow = (item: ClubPackage) => ({
  id: item.id,
  club_id: item.club_id,
  img: item.thumbnail,
  name: item.name,
  price: item.price,
  time: item.class_hour,
  buy_count: item.buy_count,
  buy_max: item.buy_max,
})
