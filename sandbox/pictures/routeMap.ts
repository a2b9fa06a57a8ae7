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
