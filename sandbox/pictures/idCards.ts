import { svg } from './svg.ts'

const label = (x: number, y: number, content: string) =>
  `<text x="${x}" y="${y}" font-size="13" fill="#5b86ad">${content}</text>`

const title = (y: number, size: number, content: string) =>
  `<text x="132" y="${y}" font-size="${size}" fill="#2b3440">${content}</text>`

/** Stands for what the card's holder has written there. */
const bar = (x: number, y: number, width: number) =>
  `<rect x="${x}" y="${y - 11}" width="${width}" height="11" rx="5.5" fill="#b9cde0"/>`

const card = (...content: string[]) =>
  svg(
    428,
    270,
    '<linearGradient id="paper" x2="1" y2="1"><stop stop-color="#eef5fb"/><stop offset="1" stop-color="#d9e7f3"/></linearGradient>',
    '<rect width="428" height="270" rx="16" fill="url(#paper)"/>',
    '<path d="M0 190c80-50 150 30 230-10s130-50 198-20v94a16 16 0 0 1-16 16H16a16 16 0 0 1-16-16z" fill="#fff" opacity=".45"/>',
    `<g font-family="system-ui, 'Noto Sans CJK SC', sans-serif">`,
    ...content,
    '</g>',
  )

/** A paper without a name: what a form asks for. */
export const blankPaper = () =>
  card(bar(76, 60, 130), bar(76, 100, 276), bar(76, 140, 276), bar(76, 180, 190))

/** The side of a sample identity card with the portrait. */
export const portraitSide = () =>
  card(
    label(28, 52, '姓名'),
    bar(76, 53, 76),
    label(28, 86, '性别'),
    bar(76, 86, 24),
    label(124, 86, '民族'),
    bar(164, 86, 28),
    label(28, 120, '出生'),
    bar(76, 120, 120),
    label(28, 154, '住址'),
    bar(76, 154, 170),
    bar(76, 176, 110),
    label(28, 232, '公民身份号码'),
    bar(128, 233, 230),
    '<rect x="290" y="40" width="108" height="138" rx="8" fill="#c8d9e8"/>',
    '<circle cx="344" cy="92" r="25" fill="#8fabc6"/>',
    '<path d="M300 178c0-34 18-52 44-52s44 18 44 52z" fill="#8fabc6"/>',
  )

/** The side with the emblem, the issuer and the time of validity. */
export const emblemSide = () =>
  card(
    '<circle cx="70" cy="70" r="34" fill="#d8473f"/>',
    '<path d="m70 48 5.4 15.2 16.1.4-12.8 9.8 4.6 15.5L70 79.7l-13.3 9.2 4.6-15.5-12.8-9.8 16.1-.4z" fill="#f6cf62"/>',
    title(66, 22, '中华人民共和国'),
    title(102, 26, '居 民 身 份 证'),
    label(84, 190, '签发机关'),
    bar(158, 190, 130),
    label(84, 226, '有效期限'),
    bar(158, 226, 180),
  )
