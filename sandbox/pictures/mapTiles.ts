import { svg } from './svg.ts'

export const drawMapTile = (_path: string) =>
  svg(256, 256, '<rect width="256" height="256" fill="#f5f3ee"/>')
