import { createHash } from 'node:crypto'
import type { MiniProgramEntry } from '../../src/packageE/mpmpplatforms/parts/miniProgram.ts'
import { day } from './seeded.ts'

interface MiniProgram extends MiniProgramEntry {
  version: string
  /** No longer offered; who has it still sees it. */
  withdrawn?: true
}

export const miniPrograms: MiniProgram[] = [
  {
    uniappid: '__UNI__A1B2C3D',
    name: '场馆管家',
    pic: '/pictures/venue.png',
    updatetime: day(-12),
    version: '1.4.0',
  },
  {
    uniappid: '__UNI__E4F5A6B',
    name: '赛事裁判台',
    pic: '/pictures/competition.png',
    updatetime: day(-40),
    version: '2.0.1',
  },
  {
    uniappid: '__UNI__C7D8E9F',
    name: '健步走挑战',
    pic: '/pictures/walk.png',
    updatetime: day(-300),
    version: '1.0.0',
    withdrawn: true,
  },
]

/** Where coaches, instructors and clubs do their work; no list offers them. */
export const officePrograms = ['100000000197', '100000000198', '100000000199']

const content = Buffer.from('Stands in for the package of every mini-program.')

/** What the object store gives out as a mini-program's package. */
export const miniProgramPackage = {
  key: 'seed/mini-program.wgt',
  file: { type: 'application/octet-stream', content },
  sha256: createHash('sha256').update(content).digest('hex'),
}
