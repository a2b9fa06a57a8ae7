import type { LoosePoint } from './coordinates'

/** A name plate over a marker; "BYCLICK" shows it after a tap on the marker. */
export interface MapCallout {
  content: string
  display?: 'ALWAYS' | 'BYCLICK'
  color?: string
  bgColor?: string
  fontSize?: number
  padding?: number
  borderRadius?: number
  borderWidth?: number
  borderColor?: string
}

export interface MapMarker extends LoosePoint {
  id: number | string
  iconPath: string
  /** Size of the icon in px. */
  width: number
  height: number
  title?: string
  /** Degrees clockwise. */
  rotate?: number
  /** The part of the icon that lies on the point; its foot when absent. */
  anchor?: 'foot' | 'centre'
  /** How long the marker takes to a new place, in ms. */
  moveTime?: number
  callout?: MapCallout
}

export interface MapLine {
  points: LoosePoint[]
  color?: string
  width?: number
  dottedLine?: boolean
  /** Shows the direction along the line. */
  arrowLine?: boolean
  /** A picture that points up, in place of the plain arrow. */
  arrowIconPath?: string
  /** It begins where the line before it ends, and its arrows keep their distance to that one's. */
  goesOn?: boolean
}

export interface MapCircle extends LoosePoint {
  /** Metres. */
  radius: number
  color?: string
  fillColor?: string
}
