/*
 * Fills the directories of coaches and referees from two text tables with the same columns. One
 * function builds the rows of both, and each collection then moves the neutral name into the field
 * its own records use.
 */
import type { TeenCoachRecord } from '../../../src/service/teenagers/records.ts'
import { Collection } from '../collection.ts'
import { avatar, photo, type Scene, video } from '../pictures.ts'
import { table } from '../table.ts'
import { programmeId } from './programmes.ts'

/**
 * The keys are the level column of the table, so a row with any other number gets no level.
 */
export const coachLevels = { 1: '初级教练员', 2: '中级教练员', 3: '高级教练员', 4: '国家级教练员' }
export const refereeLevels = {
  1: '三级裁判员',
  2: '二级裁判员',
  3: '一级裁判员',
  4: '国家级裁判员',
}

type Levels = Record<number, string>

/** A coach or a referee of the directories. */
interface Instructor extends TeenCoachRecord {
  program_id: number
  district_code: string
}

/** name|sex|sport|scene|level|district|address|introduction */
const COACHES = `
周海生|1|游泳|pool|4|330902|蓝湾游泳馆|执教十八年，带出三名省运会冠军，擅长给怕水的孩子做启蒙。
秦砚秋|2|篮球|basketball|3|330902|澄屿市体育中心|前职业球员，注重基本功与团队意识。
罗海燕|2|足球|football|3|330902|澄屿中学球场|女足青训教练，课堂上永远先听到笑声。
王建国|1|乒乓球|table-tennis|2|330903|望潮乒乓球训练基地|三十年球龄，讲动作只用孩子听得懂的话。
陈予飞|1|羽毛球|badminton|3|330902|翎动羽毛球馆|步法训练游戏化，学员连续三年获市赛团体第一。
梁乐水|2|帆船|sea|4|330902|帆影水上运动基地|全国帆船锦标赛季军，持有水上救生证书。
石岩|1|攀岩|hills|2|330902|长岗山攀岩训练基地|安全第一，其次是勇气。
风小驰|1|轮滑|park|1|330921|衢屿轮滑训练基地|从站稳到过桩，二十节课见进步。
金允泰|1|跆拳道|gym|3|330902|望海楼道馆|黑带五段，教孩子先学会行礼。
沈一拍|2|网球|tennis|2|330902|东港湿地公园球场|红橙绿球体系认证教练。
高远|1|游泳|pool|1|330902|蓝湾游泳馆|水球队出身，带队比赛经验丰富。`

/**
 * The address cell is left empty but must keep its bars, or the introduction would slide into its
 * place.
 */
const REFEREES = `
方正平|1|篮球|basketball|4|330902||执裁全国中学生联赛十余届，赛后喜欢给小队员讲规则。
何清越|2|游泳|pool|3|330902||发令与转身检查裁判，声音清亮，判罚果断。
陈守则|1|足球|football|2|330902||校园足球联赛裁判长，倡导先提醒再出牌。
鲁明哲|1|乒乓球|table-tennis|3|330903||等级赛执裁超过三百场。
姚知度|2|羽毛球|badminton|2|330902||司线与主裁双证。
海望洋|1|帆船|sea|3|330902||起航线上的老船长，熟悉港湾每一阵风。`

/**
 * The first number keeps the pictures of the two groups apart: coaches count avatars from 200 and
 * photos from 2000, referees from 230 and 2300. More than 30 coaches would run into the referees'
 * avatars. Every fifth row has no avatar and every third, from the first on, has a film, so both
 * cases occur in the lists.
 */
const instructors = (text: string, levels: Levels, first: number) =>
  table(text).map((cells, index): Omit<Instructor, 'id'> & { name: string } => {
    const [name, sex, sport, scene, level, district_code, address, introduction] = cells
    return {
      name: name!,
      sex: Number(sex),
      avatar: index % 5 === 4 ? '' : avatar(first + index, Number(sex)),
      imgs: [0, 1].map((number) => photo(scene as Scene, first * 10 + index * 2 + number)),
      description: `<p>${introduction}</p>`,
      program_id: programmeId(sport!),
      program_name: sport!,
      level: levels[Number(level)]!,
      mobile: `138580266${10 + index}`,
      address: address!,
      district_code: district_code!,
      video_path: index % 3 === 0 ? video(first + index) : '',
    }
  })

export const coaches = new Collection<Instructor>(() =>
  instructors(COACHES, coachLevels, 200).map(({ name, ...own }) => ({ ...own, coach_name: name })),
)

export const referees = new Collection<Instructor>(() =>
  instructors(REFEREES, refereeLevels, 230).map(({ name, ...own }) => ({
    ...own,
    referee_name: name,
  })),
)
