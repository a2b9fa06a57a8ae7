import { svg } from './svg.ts'

export const drawSeedFile = (_path: string) =>
  svg(800, 600, '<rect width="800" height="600" fill="#bfe3f2"/>')
