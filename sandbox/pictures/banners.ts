/*
 * Builds coloured pictures with a title as SVG strings, from wide banners and tall posters to
 * headings and plain grounds. A tone names a pair of colours that goes to slope with an id, and
 * the fills then refer to that id. The wide ones share panel, which returns only the inner markup,
 * so the same drawing can fill a whole picture or half of one.
 */
import { Seeded } from '../records/seeded.ts'
import { figure, type PoseName } from './figures.ts'
import { slope, words } from './marks.ts'
import { svg } from './svg.ts'

export const TONES = {
  orange: ['#ff9a5a', '#f4511e'],
  blue: ['#5aa9f8', '#2563d9'],
  teal: ['#3fc6b4', '#0c8c8a'],
  purple: ['#9b84f0', '#6246cf'],
  gold: ['#ffcf5c', '#ef9a1c'],
  rose: ['#ff8ba0', '#dd3f63'],
  green: ['#7cc97a', '#2f9a57'],
  slate: ['#7b8ba5', '#3f4c66'],
} as const satisfies Record<string, [string, string]>

export type Tone = keyof typeof TONES

const bands = (width: number, height: number) =>
  `<circle cx="${width * 0.84}" cy="${height * 0.5}" r="${height * 0.72}" fill="#fff" opacity=".13"/>` +
  `<circle cx="${width * 0.84}" cy="${height * 0.5}" r="${height * 0.46}" fill="#fff" opacity=".15"/>` +
  `<path d="M0 ${height}L${width * 0.5} 0H${width * 0.62}L${width * 0.12} ${height}z" fill="#fff" opacity=".07"/>`

export interface Banner {
  title: string
  text?: string
  tone: Tone
  pose: PoseName
  /**
   * Width first. Without it, banner takes 702 by 200 and poster 600 by 800, while twinBanner
   * replaces it with 342 by 220.
   */
  size?: [width: number, height: number]
}

function panel({ title, text = '', tone, pose, size = [702, 200] }: Banner) {
  const [width, height] = size
  // The smaller of a share of the height and the size at which the letters, counted as squares,
  // fill 56% of the width. At 702 by 200 a title of 8 letters gets 44 and one of 12 about 32.8. An
  // empty text divides by zero, which gives Infinity, so the height decides.
  const letters = (text: string, highest: number) =>
    Math.min(height * highest, (width * 0.56) / text.length)
  // The id carries the tone, so that two panels of different tones can stand in one picture.
  return (
    slope(`tone-${tone}`, TONES[tone]) +
    `<rect width="${width}" height="${height}" rx="18" fill="url(#tone-${tone})"/>` +
    bands(width, height) +
    figure(pose, width * 0.83, height * 0.92, height / 220, new Seeded(title)) +
    words(title, 32, height * 0.47, letters(title, 0.22)) +
    words(text, 32, height * 0.72, letters(text, 0.14), 'fill="#fff" opacity=".88"')
  )
}

/** A wide picture that invites to something. */
export const banner = (content: Banner) => {
  // This default must equal the one in panel, which gets the content unchanged and works out the
  // size again.
  const [width, height] = content.size ?? [702, 200]
  return svg(width, height, panel(content))
}

/** A high picture for a whole step or invitation. */
export function poster({ title, text = '', tone, pose, size = [600, 800] }: Banner): string {
  const [width, height] = size
  const middle = 'text-anchor="middle"'
  return svg(
    width,
    height,
    slope('poster', TONES[tone]),
    `<rect width="${width}" height="${height}" rx="24" fill="url(#poster)"/>`,
    `<circle cx="${width / 2}" cy="${height * 0.64}" r="${width * 0.42}" fill="#fff" opacity=".14"/>`,
    `<circle cx="${width / 2}" cy="${height * 0.64}" r="${width * 0.3}" fill="#fff" opacity=".14"/>`,
    figure(pose, width / 2, height * 0.86, width / 210, new Seeded(title)),
    words(title, width / 2, height * 0.16, 54, `fill="#fff" ${middle}`),
    words(text, width / 2, height * 0.24, 30, `fill="#fff" opacity=".88" ${middle}`),
  )
}

/** A heading that the app shows as a picture. */
export const heading = (title: string) =>
  svg(title.length * 34 + 8, 48, words(title, 4, 37, 34, 'fill="#24262a"'))

/** Two banners side by side. */
export const twinBanner = (left: Banner, right: Banner) =>
  svg(
    702,
    220,
    panel({ ...left, size: [342, 220] }),
    `<g transform="translate(360)">${panel({ ...right, size: [342, 220] })}</g>`,
  )

/** A calm coloured ground for texts that the app lays over it. */
export const backdrop = (tone: Tone, width = 702, height = 320) =>
  svg(
    width,
    height,
    slope('ground', TONES[tone]),
    `<rect width="${width}" height="${height}" fill="url(#ground)"/>`,
    bands(width, height),
  )
