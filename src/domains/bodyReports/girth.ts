import type { BodyReport } from './reportPage'

type Figure = number | string

type Picture =
  'circumference_differ' | 'head_to_body_ratio' | 'leg_to_body_ratio' | 'circumference_ratio'

type Measure =
  | 'body_type'
  | 'shoulder'
  | 'waist'
  | 'hip'
  | 'hbr'
  | 'head_height'
  | 'lbr'
  | 'leg_height'
  | 'shr'
  | 'whr'

export interface GirthReportRecord extends BodyReport {
  girth?: Partial<Record<Measure, Figure>> & {
    skeleton_point_image_uris?: Partial<Record<Picture, string>>
  }
}

interface Card {
  label?: string
  key: Measure
  unit?: string
}

interface Tab {
  label: string
  cards: Card[]
  /** The cards show their difference to this measure. */
  compare?: Measure
  picture?: Picture
  note?: string
}

export const tabs: Tab[] = [
  { label: '身材类型', cards: [{ key: 'body_type' }] },
  {
    label: '腰差',
    cards: [
      { label: '肩腰差', key: 'shoulder', unit: 'cm' },
      { label: '臀腰差', key: 'hip', unit: 'cm' },
    ],
    compare: 'waist',
    picture: 'circumference_differ',
  },
  {
    label: '头身比',
    cards: [
      { label: '头身比', key: 'hbr' },
      { label: '头全高', key: 'head_height', unit: 'cm' },
    ],
    picture: 'head_to_body_ratio',
    note: '亚洲男性平均为7.18头身，亚洲女性平均为6.95头身，欧美男性平均为7.57头身，欧美女性平均为7.49头身。计算方式：头身比=身高/头全高',
  },
  {
    label: '腿身比',
    cards: [
      { label: '腿身比', key: 'lbr' },
      { label: '腿长', key: 'leg_height', unit: 'cm' },
    ],
    picture: 'leg_to_body_ratio',
    note: '亚洲男性平均为45.70，亚洲女性平均为44.90，欧美男性平均为47.68，欧美女性平均为47.34。计算方式：腿身比=腿长/身高 * 100',
  },
  {
    label: '肩臀比',
    cards: [{ label: '肩臀比', key: 'shr' }],
    picture: 'circumference_ratio',
    note: '亚洲男性理想肩臀比0.85～0.95。计算方式：肩臀比=肩宽/臀围',
  },
  {
    label: '腰臀比',
    cards: [{ label: '腰臀比', key: 'whr' }],
    note: '亚洲女性理想腰臀比0.67～0.80。计算方式：腰臀比=腰围/臀围',
  },
]

interface BodyType {
  label: string
  /** On the image host. */
  picture: string
  description: string
}

const bodyType = (label: string, picture: string, description: string): BodyType => ({
  label: `${label}型身材`,
  picture: `/ai/tcbg/${picture}`,
  description,
})

const bodyTypes: Record<string, BodyType> = {
  100: bodyType(
    '匀称',
    'body_1_6.png',
    '您的肩、腰、臀围度都很适中。坚持力量训练，可以让身形更加出众。',
  ),
  101: bodyType(
    '倒梯形',
    'body_1_2.png',
    '您拥有最理想的身形：上下身比例协调，肩宽胸阔，腰臀较窄。',
  ),
  102: bodyType('倒三角形', 'body_1_1.png', '您的肩部宽阔，腰部匀称，臀部较窄，看得出训练有素。'),
  103: bodyType('矩形', 'body_1_3.png', '您的肩、腰、臀宽度接近，肩部偏窄，腰部曲线不明显。'),
  104: bodyType('椭圆形', 'body_1_5.png', '您的身形较为圆润，腰部宽于肩和臀，体重偏高，建议控制。'),
  105: bodyType('三角形', 'body_1_4.png', '您的肩部较窄，腰臀偏厚，还需要加强锻炼。'),
  0: bodyType(
    '匀称',
    'body_2_6.jpg',
    '您的身形没有突出的特征，体格匀称。多做塑形训练，可以增添曲线。',
  ),
  1: bodyType('沙漏', 'body_2_4.png', '您的上下身像沙漏一样匀称，是令人羡慕的身材。'),
  2: bodyType('草莓', 'body_2_1.png', '您的上身较为丰满，下身较为纤细，像一颗草莓。'),
  3: bodyType('香蕉', 'body_2_5.png', '您的上下身宽度接近，像一根香蕉，身材纤细但曲线较少。'),
  4: bodyType(
    '苹果',
    'body_2_3.png',
    '您的胸、腰、臀都较为丰满，像一个苹果。多做运动，可以减去腰部脂肪。',
  ),
  5: bodyType(
    '梨子',
    'body_2_2.png',
    '您的臀部比上身丰满，像一个梨子。瑜伽等塑形运动可以紧致臀部。',
  ),
}

export const bodyTypeOf = ({ girth }: GirthReportRecord) => bodyTypes[String(girth?.body_type)]

/** How far apart two measures are, to the hundredth. */
function difference(one?: Figure, other?: Figure): Figure {
  const distance = Math.abs(Number(one ?? NaN) - Number(other ?? NaN))
  const hundredths = Number((distance * 100).toPrecision(12))
  return Number.isFinite(hundredths) ? Math.round(hundredths) / 100 : '--'
}

/** The line of a report in the list. */
export function girthTitle({ girth: { shoulder, waist, hip } = {} }: GirthReportRecord): string {
  const [atShoulder, atHip] = [shoulder, hip].map((measure) => difference(measure, waist))
  return `肩腰差: ${atShoulder} | 腰围: ${waist ?? '--'} | 臀腰差: ${atHip}`
}

/** The text of a card: its label, its figure and the unit. */
export function cardText(
  report: GirthReportRecord,
  { label, key, unit = '' }: Card,
  compare?: Measure,
) {
  const { girth = {} } = report
  if (key === 'body_type') return bodyTypeOf(report)?.label ?? ''
  const figure = compare ? difference(girth[key], girth[compare]) : (girth[key] ?? '--')
  return `${label}/${figure}${unit}`
}

/** The picture of a tab: the body type's own, or one that the device took. */
export const tabPicture = (report: GirthReportRecord, { cards, picture }: Tab, host: string) => {
  if (picture) return report.girth?.skeleton_point_image_uris?.[picture]
  const type = cards[0]!.key === 'body_type' && bodyTypeOf(report)
  return type ? host + type.picture : undefined
}
