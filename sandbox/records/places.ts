/*
 * Turns a small text table into Place records once, when the module loads; importers share the
 * resulting array.
 */
import type { Point } from '../distance.ts'

export interface Place extends Point {
  id: string
  title: string
  district: string
  street: string
  number: string
  category: string
}

/** Well-known places of the home city; the map shows their names. */
const PLACES = `
澄屿市体育中心|临港区 海天大道 618号|体育场馆|30.0052 122.1968
海滨公园|临港区 滨海路 88号|公园|29.9868 122.2124
望海楼广场|临港区 解放路 1号|广场|30.0164 122.1066
市民广场|临港区 市府路 9号|广场|29.9892 122.2052
长岗山森林公园|临港区 长岗山路 1号|公园|30.0305 122.1268
东港湿地公园|临港区 湖滨路 20号|公园|30.0118 122.1682
澄屿大学|临港区 学海路 1号|大学|30.0258 122.1852
澄屿中学|临港区 环城南路 66号|中学|30.0088 122.1152
海鸥小学|临港区 昌国路 128号|小学|30.0205 122.1005
客运码头|临港区 滨海路 2号|码头|29.9958 122.1012
临港汽车站|临港区 环城东路 300号|汽车站|30.0132 122.1302
蓝湾游泳馆|临港区 翁山路 216号|游泳馆|30.0022 122.1478
翎动羽毛球馆|临港区 新桥路 75号|羽毛球馆|30.0192 122.1142
海岸线健身工作室|临港区 千岛路 152号|健身中心|29.9922 122.1915
帆影水上运动基地|临港区 滨海路 199号|水上运动|29.9782 122.2246
云帆购物中心|临港区 千岛路 199号|购物中心|29.9965 122.1992
市人民医院|临港区 人民北路 52号|医院|30.0232 122.1092
望潮塔|望潮区 灯塔路 1号|风景名胜|29.9478 122.3015`

export const places: Place[] = PLACES.trim()
  .split('\n')
  .map((line, index) => {
    // Columns are split at "|", and the address at single spaces into district, street and number,
    // so a further space inside a street name would shift the parts.
    const [title = '', address = '', category = '', position = ''] = line.split('|')
    const [district = '', street = '', number = ''] = address.split(' ')
    const [lat = 0, lng = 0] = position.split(' ').map(Number)
    // Ids follow the row order from 10001, so a row inserted in the middle renumbers those after
    // it. Latitude stands before longitude in the table.
    return { id: String(10_001 + index), title, district, street, number, category, lat, lng }
  })
