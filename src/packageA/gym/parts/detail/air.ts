/** A reading's grades: each counts above its lower bound, up to and with the upper one. */
type Bands = [above: number, upTo: number, grade: string][]

export type Reading = 'TEMP' | 'CO2' | 'PM25' | 'VOC'

const bands: Record<Reading, Bands> = {
  TEMP: [
    [-Infinity, 10, '寒冷'],
    [10, 18, '微凉'],
    [18, 25, '适宜'],
    [25, 33, '微热'],
    [33, Infinity, '较热'],
  ],
  CO2: [
    [350, 450, '一般'],
    [450, 1000, '清新'],
    [1000, 20_000, '浑浊'],
    [20_000, Infinity, '缺氧'],
  ],
  PM25: [
    [0, 35, '优'],
    [35, 75, '良'],
    [75, 115, '轻度'],
    [115, 150, '中度'],
    [150, 250, '重度'],
    [250, Infinity, '严重'],
  ],
  VOC: [
    [0, 0.08, '正常'],
    [0.08, 0.4, '轻度'],
    [0.4, 0.8, '重度'],
    [0.8, Infinity, '严重'],
  ],
}

/** The grade of an indoor reading; what cannot be read counts as normal. */
export function getEnvDesc(kind: Reading, value: unknown): string {
  const measured = typeof value === 'string' && !value.trim() ? NaN : Number(value ?? NaN)
  return bands[kind].find(([above, upTo]) => measured > above && measured <= upTo)?.[2] ?? '正常'
}
