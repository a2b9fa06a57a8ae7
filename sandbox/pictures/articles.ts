import { icon } from './icons.ts'

/** Signs of articles that the icon set lacks, drawn as its icons are: on a square of 24. */
const SIGNS: Record<string, string> = {
  towel: 'M3 4h18M6 4v16h12V4M6 14h12M6 17h12',
  shuttlecock: 'M9 16a3 3 0 0 0 6 0zM9 16 5 5l3.5 1.5L12 5l3.5 1.5L19 5l-4 11M7 10h10M12 5v11',
  'waist-bag': 'M2 8c4 3 16 3 20 0M5 11h14v3a5 5 0 0 1-5 5h-4a5 5 0 0 1-5-5zM8 14.5h8',
  mat: 'M7 9h14v9H7M7 9a4.5 4.5 0 1 0 4.5 4.5A2.5 2.5 0 1 0 7.5 15.5',
  goggles:
    'M3 11a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v1a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3zM13 11a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v1a3 3 0 0 1-3 3h-2a3 3 0 0 1-3-3zM11 11h2M3 11 1.5 9M21 11l1.5-2',
  wristbands:
    'M3 8c0-1.1 1.8-2 4-2s4 .9 4 2v7c0 1.1-1.8 2-4 2s-4-.9-4-2zM3 8c0 1.1 1.8 2 4 2s4-.9 4-2M13 10c0-1.1 1.8-2 4-2s4 .9 4 2v7c0 1.1-1.8 2-4 2s-4-.9-4-2zM13 10c0 1.1 1.8 2 4 2s4-.9 4-2',
}

/** The sign of an article, in one colour. */
export function articleSign(name: string, color: string): string {
  const path = SIGNS[name]
  if (!path) return icon(name, color)
  return `<path d="${path}" fill="none" stroke="${color}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>`
}
