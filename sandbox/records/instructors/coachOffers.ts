import { Collection } from '../collection.ts'
import { photo, type Scene } from '../pictures.ts'
import { table } from '../table.ts'

/** What a coach sells on the own page: a small class, or a card for private lessons. */
export interface CoachOffer {
  id: number
  coach_id: number
  image: string
  name: string
  description: string
  price: number
  /** Lessons of a card; 0: as many as its holder likes. */
  times: number
}

const offers = (text: string) =>
  new Collection<CoachOffer>(() =>
    table(text).map(([coach, name, scene, price, times, description], index) => ({
      coach_id: Number(coach),
      name,
      description,
      price: Number(price),
      times: Number(times),
      image: photo(scene as Scene, 400 + index),
    })),
  )

/** coach|name|scene|price|lessons|description */
export const coachClasses = offers(`
1|少儿足球启蒙班|football|880|10|6 至 9 岁，每周六上午，十二人以内
1|成人体能小班课|stadium|560|8|下班后的四十五分钟，六人成班
2|羽毛球基础小班课|badminton|680|8|握拍、步法、高远球，四人一片场地
5|周末流瑜伽小班|yoga|720|8|八人以内，提供瑜伽垫`)

export const coachCards = offers(`
1|足球一对一|football|1680|10|
1|体能训练月卡|gym|1200|0|
2|羽毛球私教十次卡|badminton|1580|10|
3|自由泳私教八次卡|pool|1960|8|
5|瑜伽私教十次卡|yoga|2480|10|`)
