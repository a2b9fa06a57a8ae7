/*
 * Builds three kinds of courses from text tables: private lessons, weekly team classes and small
 * groups with a fixed run of lessons. course fills in what they share and takes the venue from the
 * coach, so a course is held where its coach works. Team classes have no stored dates;
 * teamSessions works out those of a day, and teamSession finds one again from its number alone.
 * Dates of small classes count from today.
 */
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { photo, type Scene } from '../pictures.ts'
import { day } from '../seeded.ts'
import { table } from '../table.ts'
import { venueCoaches } from './venueCoaches.ts'

/** How a course can be paid: "1" money, "2" a member card. */
type PayType = '1' | '2'

interface Course {
  id: number
  venue_id: number
  coach_id: number
  name: string
  thumbnail: string
  price: number
  original_price: number
  /** Minutes of a lesson. */
  duration: number
  /** 1 to 5 stars. */
  difficulty: number
  description: string
  /**
   * The ways open to this course; one entry means that there is no choice.
   */
  pay_type: PayType[]
  is_recommend: number
  /** All places are taken at the counter. */
  is_full: boolean
}

/** Lessons with one coach, at a time of the member's choice. */
export type PrivateCourse = Course

/** A class for everyone, held on the same days of each week. */
interface TeamClass extends Course {
  /** 0 Sunday to 6 Saturday. */
  weekdays: number[]
  start: string
  end: string
  room_name: string
  buy_max: number
}

/** A class for a small group, booked for all of its lessons. */
export interface SmallClass extends Course {
  /** Places; 0: no limit. */
  buy_max: number
  /** Only members of the venue can join. */
  is_limit: number
  room_name: string
  join_start_time: string
  join_end_time: string
  begin_time: string
  /**
   * One entry for each lesson, a week apart.
   */
  times: { start_time: string; end_time: string; room_name: string; instructor_name: string }[]
}

/** coach|name|scene|price|minutes|difficulty|description */
const PRIVATE = `
2|羽毛球一对一|badminton|200|60|2|从握拍、步法到网前小球，按你的水平安排每一节课。
3|成人自由泳私教|pool|260|60|1|怕水也没关系，八节课学会换气。
4|双打战术陪练|badminton|240|90|4|轮转、封网与发接发专项，适合有两年以上球龄的球友。
5|私人瑜伽|yoga|280|60|2|改善肩颈和睡眠，课后附家庭练习。
6|减脂塑形私教|gym|300|60|3|体测后制定十二周计划，含饮食记录。
7|器械普拉提|yoga|360|55|3|核心稳定与体态调整，一人一机。
8|乒乓球基本功|table-tennis|120|60|1|正反手攻球、推挡与发球，老少皆宜。
9|帆船初体验|sea|380|120|2|认识风向和绳结，当天就能掌舵。
2|少儿羽毛球启蒙|badminton|160|60|1|用游戏练反应和步法，球拍免费借用。
3|少儿游泳启蒙|pool|180|45|1|从吹泡泡到漂浮，家长可在池边陪同。
8|少儿乒乓球兴趣课|table-tennis|90|60|1|颠球、发球与小比赛，六岁以上都能来。
9|少儿小帆船体验|sea|260|120|2|穿好救生衣，认识风，再握住舵。`

/** coach|name|scene|price|difficulty|weekdays|start-end|room|places|description */
const TEAM = `
5|流瑜伽|yoga|48|2|1,3,5|19:00-20:00|瑜伽室|16|跟随呼吸连贯练习，适合有基础的学员。
5|清晨唤醒瑜伽|yoga|38|1|0,2,4,6|07:30-08:30|瑜伽室|16|轻柔伸展，给一天一个清醒的开始。
6|燃脂搏击|gym|58|4|1,2,3,4,5|18:30-19:20|团操房|20|高强度间歇配合拳击动作，请自备拳套。
7|垫上普拉提|yoga|58|3|0,2,4,6|20:00-20:50|瑜伽室|12|唤醒深层核心，改善久坐腰背。
1|体能循环训练|stadium|45|3|0,1,2,3,4,5,6|19:30-20:30|综合训练区|24|十二个站点，四轮循环，量力而行。
2|羽毛球公开课|badminton|30|1|3,6|14:00-15:30|3 号场|12|零基础友好，球拍可免费借用。
8|社区乒乓球提高班|table-tennis|25|2|1,3,5,0|09:00-10:30|乒乓球室|10|多球训练与对打，退休球友优先。`

/** coach|name|scene|price|difficulty|lessons|places|members only|time|room|description */
const SMALL = `
2|羽毛球成人入门班|badminton|680|1|8|12|0|19:00-20:30|3 号场|八节课掌握高远球、吊球与基础步法。
3|成人蛙泳速成班|pool|880|1|10|10|0|18:30-19:30|浅水区|包教包会，结课可独立游 50 米。
6|十二周塑形小班|gym|1680|3|12|8|1|20:00-21:00|力量区|仅限本馆会员，含三次体测与饮食指导。
9|周末帆船训练营|sea|1980|3|4|6|0|09:30-11:30|1 号码头|四次出海，结业颁发初级水手证。`

/** Most courses take both. */
const SOLE_WAYS: Record<string, PayType[]> = {
  羽毛球公开课: ['1'],
  燃脂搏击: ['2'],
  十二周塑形小班: ['2'],
}

/**
 * Matched by exact name, as are the keys of SOLE_WAYS, so renaming a course in a table means
 * renaming it here.
 */
const FULL = ['垫上普拉提', '成人蛙泳速成班']

/**
 * Callers shift the index by 0, 20 or 40 so that photo numbers don't collide between the tables.
 * The shifts are even, so in each table the first row and every second one after it are
 * recommended. A price of 38 shows an original price of round(45.6) = 46.
 */
function course(coach_id: string, name: string, scene: string, price: string, index: number) {
  return {
    coach_id: Number(coach_id),
    venue_id: venueCoaches.get(coach_id)!.venue_id,
    name,
    thumbnail: photo(scene as Scene, 200 + index),
    price: Number(price),
    original_price: Math.round(Number(price) * 1.2),
    pay_type: SOLE_WAYS[name] ?? (['1', '2'] as PayType[]),
    is_recommend: Number(index % 2 === 0),
    is_full: FULL.includes(name),
  }
}

/**
 * '18:30-19:20' gives 1160 - 1110 = 50. The end must lie on the same day as the start.
 */
const minutes = (period: string) => {
  const [start, end] = period.split('-').map((clock) => {
    const [hour, minute] = clock.split(':').map(Number)
    return hour * 60 + minute
  })
  return end - start
}

export const privateCourses = new Collection<PrivateCourse>(() =>
  table(PRIVATE).map(([coach, name, scene, price, duration, difficulty, description], index) => ({
    ...course(coach, name, scene, price, index),
    duration: Number(duration),
    difficulty: Number(difficulty),
    description,
  })),
)

export const teamClasses = new Collection<TeamClass>(() =>
  table(TEAM).map((cells, index) => {
    // The order must match the columns named above TEAM, as the cells are told apart by position
    // only.
    const [coach, name, scene, price, difficulty, weekdays, period, room, places, text] = cells
    const [start, end] = period.split('-')
    return {
      ...course(coach, name, scene, price, index + 20),
      duration: minutes(period),
      difficulty: Number(difficulty),
      description: text,
      weekdays: weekdays.split(',').map(Number),
      start,
      end,
      room_name: room,
      buy_max: Number(places),
    }
  }),
)

export const smallClasses = new Collection<SmallClass>(() =>
  table(SMALL).map((cells, index) => {
    const [coach, name, scene, price, difficulty, lessons, places, limit, period, room, text] =
      cells
    const [start, end] = period.split('-')
    // Copied into each lesson as text, so the lessons hold the name as it was when the collection
    // was built.
    const instructor_name = venueCoaches.get(coach)!.name
    return {
      ...course(coach, name, scene, price, index + 40),
      duration: minutes(period),
      difficulty: Number(difficulty),
      description: text,
      buy_max: Number(places),
      is_limit: Number(limit),
      room_name: room,
      join_start_time: `${day(-10)} 09:00:00`,
      join_end_time: `${day(6 + index)} 18:00:00`,
      begin_time: `${day(9 + index)} ${start}:00`,
      times: Array.from({ length: Number(lessons) }, (_, lesson) => {
        // The first row has index 0 and 8 lessons: they run from day 9 to day 9 + 7 * 7 = 58.
        // Joining ends on day 6 + index, three days before the first lesson.
        const date = day(9 + index + lesson * 7)
        return {
          start_time: `${date} ${start}:00`,
          end_time: `${date} ${end}:00`,
          room_name: room,
          instructor_name,
        }
      }),
    }
  }),
)

/**
 * Leaves room for the eight digits of a date below the class id: a session of class 3 is numbered
 * 3 followed by year, month and day.
 */
const DAY_FACTOR = 100_000_000

/** A team class on one day; its number holds the class and the day. */
export interface TeamSession {
  id: number
  day: string
  lesson: TeamClass
}

/**
 * The time makes Date read the day as local; a bare date would be taken as UTC and could fall on
 * another weekday.
 */
const isTaughtOn = ({ weekdays }: TeamClass, date: string) =>
  weekdays.includes(new Date(`${date}T00:00`).getDay())

/**
 * A day on which the venue teaches nothing gives an empty list.
 */
export const teamSessions = (venue_id: number, date: string): TeamSession[] =>
  teamClasses
    .filter((lesson) => lesson.venue_id === venue_id && isTaughtOn(lesson, date))
    .map((lesson) => ({
      id: lesson.id * DAY_FACTOR + Number(date.replaceAll('-', '')),
      day: date,
      lesson,
    }))

/**
 * Undoes the numbering of teamSessions: the quotient is the class, the remainder the date.
 */
export function teamSession(id: number): TeamSession {
  const lesson = teamClasses.get(Math.floor(id / DAY_FACTOR))
  const date = String(id % DAY_FACTOR).replace(/(\d{4})(\d\d)(\d\d)/, '$1-$2-$3')
  // The weekday is checked again, since the number may name a day on which the class isn't held. A
  // remainder that forms no date has no weekday and is refused as well.
  return lesson && isTaughtOn(lesson, date) ? { id, day: date, lesson } : refuse('没有找到该课程')
}
