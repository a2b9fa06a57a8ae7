/*
 * Derives the pictures, films, partner logos and news items of a match from its id and image.
 * Pictures, films and news appear once stateOf reports the match as running or ended; partner
 * logos are there from the start.
 */
import type { TeenMatchStyleRecord } from '../../../src/service/teenagers/records.ts'
import { Collection } from '../collection.ts'
import { photo, video } from '../pictures.ts'
import { moment } from '../seeded.ts'
import { MatchState, stateOf, type YouthMatch, youthMatches } from './matches.ts'

const HEADLINES = [
  ['开幕式精彩回顾', '上千名小运动员走进赛场，入场式上的加油声久久不停。'],
  ['看台上的爸爸妈妈', '他们举着自制的灯牌，比场上的孩子还紧张。'],
  ['第一枚奖牌诞生', '赛前还在担心鞋带的小选手，站上了最高的领奖台。'],
]

/** A match's pictures show its sport; there are none before it begins. */
const sceneOf = (match: YouthMatch, number: number) => match.image.replace(/-\d+\./, `-${number}.`)

/**
 * Relies on the state numbers rising in the order a match goes through them.
 */
const hasBegun = (match: YouthMatch) => stateOf(match) >= MatchState.running

/**
 * Ten numbers are set aside for a match and nine used, so match 2 has 540 to 548 and match 3
 * starts at 550.
 */
export const picturesOf = (match: YouthMatch): string[] =>
  hasBegun(match)
    ? Array.from({ length: 9 }, (_, index) => sceneOf(match, 520 + match.id * 10 + index))
    : []

export const filmsOf = (match: YouthMatch): string[] =>
  hasBegun(match) ? [1, 2, 3].map((index) => video(match.id * 5 + index)) : []

export const partnersOf = (match: YouthMatch) =>
  [0, 1, 2].map((index) => ({ partner_logo: photo('goods', 500 + match.id * 3 + index) }))

interface Highlight extends TeenMatchStyleRecord {
  match_id: number
}

export const highlights = new Collection<Highlight>(() =>
  youthMatches.filter(hasBegun).flatMap((match) =>
    HEADLINES.map(([headline, description], index) => {
      // Two pictures an item, six a match: the second item of match 2 gets 622 and 623. A fourth
      // and fifth item would still fit before the next match.
      const imgs = [0, 1].map((number) => sceneOf(match, 600 + match.id * 10 + index * 2 + number))
      return {
        match_id: match.id,
        title: `${match.name}：${headline}`,
        thumbnail: imgs[0]!,
        description: description!,
        source: '澄屿市青少年体育协会',
        author: '校园小记者团',
        release_time: moment(-index * 2 - 1, '18:20').slice(0, 16),
        count_times: 12 * (index + 1),
        count_likes: 48 - index * 9,
        is_like: 0,
        imgs,
        content: `<p>${description}</p><p>组委会感谢每一位志愿者与裁判员的付出。</p>`,
      }
    }),
  ),
)
