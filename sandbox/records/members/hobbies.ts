/** Names with the picture that stands for them. */
const HOBBIES = {
  跑步: 'running',
  羽毛球: 'badminton',
  篮球: 'basketball',
  游泳: 'swimming',
  瑜伽: 'yoga',
  骑行: 'cycling',
  足球: 'football',
  乒乓球: 'table-tennis',
  徒步: 'mountain-walk',
  健身: 'equipment',
  网球: 'tennis',
  排球: 'volleyball',
  攀岩: 'climbing',
  轮滑: 'skating',
  帆船: 'sailing',
  飞盘: 'frisbee',
  太极拳: 'taichi',
  广场舞: 'dance',
}

interface Hobby {
  id: number
  name: string
  image: string
}

/**
 * Ids count from 1 in the order above, so 羽毛球 is 2. New hobbies belong at the end: members keep
 * the id with the name, and an insert would shift the later ids.
 */
export const hobbies: Hobby[] = Object.entries(HOBBIES).map(([name, picture], index) => ({
  id: index + 1,
  name,
  image: `/pictures/sport/${picture}.png`,
}))
