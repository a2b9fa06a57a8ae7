/*
 * Encodes a text about one school as a QR code and draws its dark modules as a single SVG path
 * over white.
 */
import QRCode from 'qrcode'
import settings from '../../settings/local.ts'
import { svg } from './svg.ts'

const SIDE = 12
const MARGIN = 4

/** The code at a school's gate, as its address or in its older form. */
export function gateCode(school: string, isOlder: boolean): string {
  const text = isOlder
    ? `VenueAdmissionTicket:${school}`
    : `${settings.officialSite}/open-mp/index.html?name=scan&id=${school}&from=gate`
  const { size, data } = QRCode.create(text, {}).modules
  // The modules come row by row in one flat array, so with size 21 position 25 is column 4 of row
  // 1, shifted by the margin to 8 and 5.
  const dots = Array.from(data, (isDark, position) => {
    const [x, y] = [(position % size) + MARGIN, Math.floor(position / size) + MARGIN]
    return isDark ? `M${x * SIDE} ${y * SIDE}h${SIDE}v${SIDE}h-${SIDE}z` : ''
  })
  const whole = (size + 2 * MARGIN) * SIDE
  return svg(
    whole,
    whole,
    '<path fill="#fff" d="M0 0h9999v9999H0z"/>',
    `<path d="${dots.join('')}"/>`,
  )
}
