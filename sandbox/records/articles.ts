import type { ArticleRecord } from '../../src/domains/news/article.ts'
import { cities, type City, cityOf } from './cities.ts'
import { Collection, type Kept } from './collection.ts'
import { photo, type Scene } from './pictures.ts'
import { moment, Seeded } from './seeded.ts'
import { table } from './table.ts'

/** A text for readers: the city's sports news, or an article of the platform. */
export interface Article extends Kept<ArticleRecord, 'imgs' | 'like_count' | 'is_like'> {
  create_time: string
  /** The web page that it was taken from; empty without one. */
  source_url: string
  liked_by: number[]
  collected_by: number[]
  category_id: number
  /** The city it is written for; empty for the whole platform. */
  city_code: string
}

const NEWS = `
running|半程马拉松赛道公布，终点设在海滨公园|起跑区分为六个区，赛道全程封闭，沿途设十二个补给点。|/documents/schedule/2
pool|蓝湾游泳馆延长夜场，市民可游到九点半|夜场新增四条训练泳道，并开放免费储物柜。
school|十二所学校运动场本周末向市民开放|实名预约后凭二维码入校，田径场和篮球场免费使用。
badminton|业余羽毛球联赛收官，翎动俱乐部夺冠|决赛打满三局，胜负只差两分。
cycling|环岛骑行道完成修缮，夜间照明同步开启|全长八十六公里，沿途新建五处驿站。
stadium|市体育中心冬季课程开放报名|成人与儿童班型共四十二个，部分课程可使用运动基金。`

/** What other cities read, with their name for the star. */
const CITY_NEWS = `
park|*新增三处口袋公园健身点|健身点配有智能步道和太阳能充电座，全天开放。
running|*城市路跑开始预报名|赛道沿江布置，分五公里和十公里两组，名额一千五百个。
badminton|*职工羽毛球联赛下周开打|二十四支队伍参赛，决赛日向市民开放观赛。`

const ARTICLES = `
gym|久坐一族的十分钟拉伸|从颈部开始，每个动作保持三十秒，感到轻微牵拉即可。
running|跑步时为什么会岔气|放慢速度，改用腹式呼吸，通常一两分钟就能缓解。
sea|第一次下海前要知道的五件事|看懂离岸流、结伴同行、量力而为，比装备更重要。
yoga|睡前瑜伽：让身体先安静下来|不追求幅度，跟着呼吸走，做完直接睡觉。
park|带孩子运动，先陪他玩|规则越简单，孩子越愿意继续。`

/** The articles of a table. */
function written(name: string, texts: string, city_code = '') {
  const seeded = new Seeded(name)
  return table(texts).map(([scene, title, text, source_url = ''], index) => ({
    title,
    image: photo(scene as Scene, 900 + index),
    author: '',
    content: `<p>${text}</p><p><img src="${photo(scene as Scene, 930 + index)}"></p><p>更多详情请关注澜翎运动后续报道。</p>`,
    create_time: moment(-index, '09:20'),
    source_url,
    views: seeded.between(300, 9000),
    liked_by: [],
    collected_by: [],
    likes: seeded.between(8, 260),
    category_id: (index % 3) + 1,
    city_code,
  }))
}

const cityNews = ({ value, label }: City) =>
  written(`news ${value}`, CITY_NEWS.replaceAll('*', label), value)

export const news = new Collection<Article>(() => {
  const home = cityOf()
  const others = cities.filter((city) => city !== home)
  return [...written('news', NEWS, home.value), ...others.flatMap(cityNews)]
})
export const articles = new Collection<Article>(() => written('articles', ARTICLES))
