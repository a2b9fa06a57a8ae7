/** What a runner sets up on the phone, so that it lets the app go on in the background. */
export interface GuideItem {
  name: string
  /** Numbered steps. */
  content: string
  /** Pictures as "item/picture". */
  images: string[]
}

/**
 * The guide for one make of phone.
 */
interface BrandGuide {
  /**
   * In lower case, because guideFor lowers the phone's brand before comparing: 'HUAWEI' finds
   * 'huawei'. A key with a capital letter would never match.
   */
  key: string
  name: string
  solutions: GuideItem[]
}

/**
 * Numbers the lines from 1, one to a row: steps('a', 'b') gives '1.a' and '2.b'. The texts
 * therefore carry no numbers of their own, and a step can be inserted without renumbering the
 * rest.
 */
const steps = (...lines: string[]) => lines.map((line, index) => `${index + 1}.${line}`).join('\n')

/**
 * Pictures come last and may be left out, which gives an empty list rather than undefined. They
 * keep the order in which they are written, not that of their numbers.
 */
const item = (name: string, content: string, ...images: string[]): GuideItem => ({
  name,
  content,
  images,
})

/**
 * These names serve several brands, so a change of wording here shows in each guide that uses
 * them.
 */
const AUTO_START = '允许应用自动启动'
const LOCK = '后台进程锁定'
const SAVING = '关闭耗电保护'
/**
 * Shared by the guides where the card is pulled down to lock the app. Xiaomi's guide has steps of
 * its own, with a long press instead.
 */
const PULL_DOWN = steps('打开手机的最近任务界面', '将澜翎运动的卡片向下拉，直到出现锁定标记')

/**
 * The last guide must remain the general one: guideFor falls back to the last place, not to the
 * key 'other', so a new brand belongs before it. Its items have names but empty steps and no
 * pictures, so whoever shows a guide must cope with both. Picture numbers are written by hand and
 * do not follow when an item is moved.
 */
const guides: BrandGuide[] = [
  {
    key: 'huawei',
    name: '华为',
    solutions: [
      item(
        AUTO_START,
        steps(
          '打开手机管家，进入应用启动管理',
          '找到澜翎运动，关闭右侧的开关',
          '在弹出的手动管理中，打开自启动、关联启动和后台活动',
          '如仍然无效，请在系统设置中进入应用 > 应用启动管理，打开澜翎运动',
        ),
        '1/2',
        '1/1',
      ),
      item(LOCK, PULL_DOWN, '2/1'),
      item(
        SAVING,
        steps(
          '打开系统设置，搜索电池优化',
          '点击左上角，选择所有应用',
          '找到澜翎运动，选择不允许，点击确定',
        ),
        '3/1',
        '3/2',
        '3/3',
        '3/4',
      ),
    ],
  },
  {
    key: 'xiaomi',
    name: '小米',
    solutions: [
      item(
        '关闭省电模式',
        steps('打开设置，进入省电与电池', '关闭省电模式和超级省电'),
        '1/1',
        '1/2',
      ),
      item(
        '选择后台“无限制”',
        steps('打开设置，进入应用设置 > 应用管理', '找到澜翎运动，进入省电策略', '选择无限制'),
        '2/1',
        '2/2',
        '2/3',
        '2/4',
        '2/5',
      ),
      item(
        '允许应用自启动',
        steps('打开设置，进入应用设置 > 应用管理', '找到澜翎运动', '打开自启动'),
        '3/1',
        '3/2',
        '3/3',
        '3/4',
      ),
      item(
        LOCK,
        steps('打开手机的最近任务界面', '长按澜翎运动的卡片，点击左侧出现的锁定图标'),
        '4/1',
        '4/2',
      ),
    ],
  },
  {
    key: 'oppo',
    name: 'OPPO',
    solutions: [
      item(
        AUTO_START,
        steps(
          '打开手机管家，进入权限隐私',
          '进入自启动管理',
          '找到澜翎运动，打开右侧的开关',
          '返回后再次确认澜翎运动的开关已打开',
        ),
        '1/1',
        '1/2',
        '1/3',
      ),
      item(LOCK, PULL_DOWN, '2/1', '1/2', '1/3'),
      item(
        SAVING,
        steps(
          '打开系统设置，进入电池',
          '进入耗电保护，找到澜翎运动',
          '关闭后台冻结和检测到异常时自动优化',
        ),
        '3/1',
        '3/2',
        '3/3',
        '3/4',
      ),
    ],
  },
  {
    key: 'vivo',
    name: 'VIVO',
    solutions: [
      item(
        AUTO_START,
        steps('打开i管家，进入应用管理', '进入权限管理 > 自启动', '找到澜翎运动，打开右侧的开关'),
        '1/1',
        '1/2',
        '1/3',
        '1/4',
      ),
      item(LOCK, PULL_DOWN, '2/1'),
      item(
        SAVING,
        steps('打开设置，进入电池', '进入后台高耗电', '允许澜翎运动'),
        '3/1',
        '3/2',
        '3/3',
      ),
    ],
  },
  {
    key: 'other',
    name: '其他',
    solutions: [item(AUTO_START, ''), item(LOCK, ''), item(SAVING, '')],
  },
]

/** The guide for a phone, by the brand that it names. */
export const guideFor = (brand: string): BrandGuide =>
  guides.find(({ key }) => key === brand.toLowerCase()) ?? guides.at(-1)!
