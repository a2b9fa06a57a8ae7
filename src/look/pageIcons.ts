import type { IconName } from './icons'

const pictures = new Map<string, string>()

/** The build lets each file that names icons bring their drawings along. */
export function addIcons(drawings: Record<string, string>): void {
  for (const [name, drawing] of Object.entries(drawings)) pictures.set(name, drawing)
}

/** What is drawn in the icon's box of 24 by 24. */
export const iconDrawing = (name: IconName): string => pictures.get(name) ?? ''

export const isIcon = (name: string): name is IconName => pictures.has(name)
