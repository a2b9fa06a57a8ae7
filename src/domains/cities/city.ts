/** A city of the platform, as the choice of a city announces it. */
export interface CityItem {
  /** Its six-digit code. */
  value: string
  label: string
  /** The initial of its name, in either case. */
  first?: string
  /** Whether it has settled on the platform. */
  is_ai?: boolean
  name?: string
}
