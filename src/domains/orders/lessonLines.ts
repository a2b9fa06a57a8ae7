import { OLDER_ORDER_TYPE, type OrderRecord } from './record'

type Lessons = Pick<OrderRecord, 'type' | 'shopdetailtype' | 'payinfo' | 'completion'>

/** When and where a class takes place. */
export const classLines = ({
  evrytime,
  close_time,
  venueinfo,
  stock,
}: NonNullable<Lessons['payinfo']>): string[] => [
  `课时${evrytime}分丨${close_time}时上课`,
  `${venueinfo?.name ?? ''}丨限${stock}人`,
]

/** What a course of the older kind consists of. */
export function lessonLines({ type, shopdetailtype, payinfo = {}, completion }: Lessons): string[] {
  if (type !== OLDER_ORDER_TYPE.course) return []
  const { sumnum, evrytime } = payinfo
  if (shopdetailtype === 1) return [`${sumnum}节课/剩${completion}节丨每节 ${evrytime} 分`]
  return shopdetailtype === 2 ? classLines(payinfo) : []
}
