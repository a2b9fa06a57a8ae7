import { svg } from './svg.ts'

const KINDS = ['', '活动', '挑战', '马拉松', '赛事', '青少年']

/** Says of what kind something in the calendar is. */
export const kindTag = (kind: number) =>
  svg(
    132,
    56,
    '<path d="M0 0h132v32a24 24 0 0 1-24 24H0z" fill="#d44300"/>',
    `<text x="64" y="38" fill="#fff" font-size="28" text-anchor="middle">${KINDS[kind] ?? ''}</text>`,
  )
