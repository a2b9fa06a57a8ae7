import { icon } from './icons.ts'
import { svg } from './svg.ts'

export const drawAppPicture = (_path: string) => svg(24, 24, icon('photo', '#999'))
