import type { Competitor } from '@/service/teenagers/records'

const DIGITS = '零一二三四五六七八九'
const UNITS = ['', '十', '百', '千']

/** A place in words: "第三名", "第十二名". */
export function placeText(place: number): string {
  const digits = [...String(place)].map(Number)
  const number = digits
    .map((digit, index) => DIGITS[digit]! + (digit ? UNITS[digits.length - 1 - index] : ''))
    .join('')
    .replace(/零+/g, '零')
    .replace(/零$/, '')
    .replace(/^一十/, '十')
  return `第${number}名`
}

/** A class by the names of its values: "甲组/男子" of "组别:甲组;性别:男子". */
export const className = (skuname?: string) =>
  (skuname ?? '')
    .split(';')
    .map((part) => part.split(':')[1])
    .filter(Boolean)
    .join('/')

const TEAMS = 2

/** Who competes: a player or a team. */
export function nameAndPicture({ player_info, team_info }: Competitor, peopleType: number) {
  return peopleType === TEAMS
    ? { name: team_info?.team_default_name, picture: team_info?.team_avatar }
    : { name: player_info?.player_name, picture: player_info?.player_avatar }
}

/** How a project is decided. */
export const ProjectKind = { ranking: 1, versus: 2 } as const
