export interface Sport {
  id: number
  name: string
  icon: string
}

/** Names with the picture that stands for them. */
const SPORTS = {
  篮球: 'basketball',
  足球: 'football',
  羽毛球: 'badminton',
  乒乓球: 'table-tennis',
  网球: 'tennis',
  排球: 'volleyball',
  游泳: 'swimming',
  跑步: 'running',
  健身: 'gym',
  瑜伽: 'yoga',
  骑行: 'cycling',
  台球: 'billiards',
  攀岩: 'climbing',
  轮滑: 'skating',
  太极拳: 'taichi',
  广场舞: 'dance',
  跆拳道: 'karate',
  帆船: 'sailing',
  飞盘: 'frisbee',
  匹克球: 'pickleball',
}

export type SportName = keyof typeof SPORTS

export const sports: Sport[] = Object.entries(SPORTS).map(([name, picture], index) => ({
  id: index + 1,
  name,
  icon: `/pictures/sport/${picture}.png`,
}))

export const sportsNamed = (...names: SportName[]): Sport[] =>
  names.map((name) => sports.find((sport) => sport.name === name)!)

/** Sports that can be played at a trendy event. */
export const trendySports = sportsNamed('飞盘', '匹克球', '帆船', '攀岩', '骑行', '轮滑')

/** Sports with an association of their own. */
export const associationSports = sports.filter(({ name }) => !['健身', '跆拳道'].includes(name))

/** Sports that social instructors teach. */
export const instructorSports = sportsNamed(
  '太极拳',
  '广场舞',
  '羽毛球',
  '乒乓球',
  '游泳',
  '跑步',
  '瑜伽',
  '健身',
)
