import { svg } from './svg.ts'

/** The way of a marathon along a shore. */
export const routeMap = () =>
  svg(
    640,
    360,
    '<path d="M0 0h640v360H0z" fill="#dff0d8"/>',
    '<path d="M0 250c120-40 210 30 330 0s190-70 310-30v140H0z" fill="#a9d3ea"/>',
    '<path d="M0 90h640M170 0v240M420 0v250M0 170l640-60" stroke="#fff" stroke-width="12"/>',
    '<path d="M90 200c70-50 130 20 220-8s130-70 210-40 20-90-60-100-150 40-230 20-180 20-140 128z"',
    ' fill="none" stroke="#ef8252" stroke-width="9" stroke-linejoin="round"/>',
    '<circle cx="90" cy="200" r="15" fill="#1fa56b" stroke="#fff" stroke-width="5"/>',
  )

/** Some streets, so pale that dark text can lie over them. */
export const paleMap = () =>
  svg(
    702,
    160,
    '<path d="M0 0h702v160H0z" fill="#f1f4ee"/>',
    '<path d="M420 0h190l-40 70H440z" fill="#e0eedb"/>',
    '<path d="M0 120q140-40 260 0t250 0 192-10v50H0z" fill="#dcebf5"/>',
    '<path d="M0 52l702-26M150 0l40 130M330 0l20 130M560 0l-50 130" stroke="#fff" stroke-width="12"/>',
  )
