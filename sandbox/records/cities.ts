/*
 * Parses a compact text table into the list of cities once, when the module loads, and finds a
 * city by its code. An unknown code still gives a city, with that code and an empty label, so
 * callers need no check for undefined.
 */
import type { CityItem } from '../../src/domains/cities/city.ts'
import settings from '../../settings/local.ts'
import type { Kept } from './collection.ts'

/** A city of the platform's list. */
export type City = Kept<CityItem, 'name'>

const CITY_LINES = `
B 110000 北京 | C 500000 重庆 | C 330900 澄屿 * | C 510100 成都 | C 320400 常州 | D 210200 大连
F 350100 福州 | G 440100 广州 | H 330100 杭州 * | H 330500 湖州 | H 340100 合肥 | J 330400 嘉兴
J 330700 金华 | J 370100 济南 | L 331100 丽水 | N 320100 南京 | N 330200 宁波 * | N 320600 南通
Q 370200 青岛 | Q 330800 衢州 | Q 350500 泉州 | S 310000 上海 | S 330600 绍兴 | S 320500 苏州
S 440300 深圳 | T 120000 天津 | T 331000 台州 * | W 330300 温州 | W 420100 武汉 | W 320200 无锡
X 350200 厦门 | X 610100 西安 | Y 321000 扬州 | Y 370600 烟台 | Z 440400 珠海 | Z 410100 郑州`

/**
 * Trimming first keeps the leading line break from yielding an empty city.
 */
export const cities: City[] = CITY_LINES.trim()
  .split(/\s*[|\n]\s*/)
  .map((line) => {
    // "C 330900 澄屿 *" gives first "C", value "330900", label "澄屿" and `is_ai` true; without the
    // star `mark` is undefined.
    const [first = '', value = '', label = '', mark] = line.split(' ')
    return { value, label, first, is_ai: mark === '*' }
  })

/** The city of a code; the home city without one. */
export const cityOf = (code = settings.defaultCityCode): City =>
  cities.find(({ value }) => value === code) ?? {
    value: code,
    label: '',
    first: '',
    is_ai: false,
  }
