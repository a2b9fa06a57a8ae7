/*
 * Turns a small text table into the collection of youth training bases, one record per row. The
 * cells are taken by position, so a row must keep the column order named above the table; lists,
 * numbers and coordinates are parsed from their text on the way.
 */
import type { TeenBaseRecord } from '../../../src/service/teenagers/records.ts'
import { Collection } from '../collection.ts'
import { photo, type Scene } from '../pictures.ts'
import { regionNames } from '../regions.ts'
import { table } from '../table.ts'

interface Base extends TeenBaseRecord {
  district_code: string
}

/** name|scene|sports|grade|district|address|position|hours|contact|introduction */
const BASES = `
澄屿市青少年水上训练基地|sea|帆船,游泳|4.9|330902|滨海路199号|29.9782,122.2246|09:00-18:00|梁乐水|全市唯一的国家级青少年水上项目训练基地，拥有二十条小帆船。
体育中心篮球训练基地|basketball|篮球|4.7|330902|海天大道618号|30.0052,122.1968|08:30-21:00|秦砚秋|六片室内木地板球场，市少年队的主训练场。
蓝湾游泳训练基地|pool|游泳|4.6|330902|翁山路216号|30.0022,122.1478|06:30-21:30|周海生|标准五十米池与浅水教学池，水温常年二十八度。
澄屿中学足球训练基地|football|足球|4.4|330902|环城南路66号|30.0088,122.1152|16:00-20:30|罗海燕|十一人制人工草坪，周末向全市学生开放。
望潮乒乓球训练基地|table-tennis|乒乓球|4.5|330903|灯塔路1号|29.9478,122.3015|09:00-20:00|王建国|二十四张球台，每年承办三次等级赛。
长岗山攀岩训练基地|hills|攀岩|4.3|330902|长岗山路1号|30.0305,122.1268|09:00-17:00|石岩|自然岩壁与人工岩馆结合，分六个难度。
衢屿轮滑训练基地|park|轮滑|4.1|330921|岛心路18号|30.2494,122.2013|15:00-20:00|风小驰|两百米标准赛道，护具免费借用。
翎动羽毛球训练基地|badminton|羽毛球,网球|4.8|330902|新桥路75号|30.0192,122.1142|08:00-22:00|陈予飞|国家二级以上教练执教，分级考核合作单位。`

export const bases = new Collection<Base>(() =>
  table(BASES).map((cells, index) => {
    const [name, scene, sports, grade, district_code, address, position, hours, contact, text] =
      cells
    // The cell holds latitude first, then longitude.
    const [latitude, longitude] = position!.split(',').map(Number)
    // Each base takes three consecutive picture numbers: 800 to 802 for the first, 803 to 805 for
    // the second. The description's tags are written as entities, so they have to be decoded
    // before they work as markup.
    return {
      base_name: name!,
      imgs: [0, 1, 2].map((number) => photo(scene as Scene, 800 + index * 3 + number)),
      grade: Number(grade),
      address: address!,
      district_code: district_code!,
      ...regionNames(district_code!),
      latitude: latitude!,
      longitude: longitude!,
      program: sports!.split(','),
      business_time: hours!,
      contact_name: contact!,
      contact_phone: `0580-20266${10 + index}`,
      description: `&lt;p&gt;${text}&lt;/p&gt;&lt;p&gt;参观与试训请提前一天电话预约。&lt;/p&gt;`,
    }
  }),
)
