import { ifKnown } from '@/values/writers'
import { OLDER_ORDER_TYPE, type OrderRecord } from './record'

type Lessons = Pick<OrderRecord, 'type' | 'shopdetailtype' | 'payinfo' | 'completion'>

const lineOf = (facts: (string | undefined)[]) => facts.filter(Boolean).join('丨')

/** When and where a class takes place. */
export const classLines = ({
  evrytime,
  close_time,
  venueinfo,
  stock,
}: NonNullable<Lessons['payinfo']>): string[] =>
  [
    lineOf([ifKnown`课时${evrytime}分`, ifKnown`${close_time}时上课`]),
    lineOf([venueinfo?.name, ifKnown`限${stock}人`]),
  ].filter(Boolean)

/** How many lessons were bought and are left, and how long they are. */
export const packageLines = ({ payinfo, completion }: Omit<Lessons, 'type'>): string[] => {
  const lessons = [ifKnown`${payinfo?.sumnum}节课`, ifKnown`剩${completion}节`]
  const line = lineOf([lessons.filter(Boolean).join('/'), ifKnown`每节 ${payinfo?.evrytime} 分`])
  return line ? [line] : []
}

/** What a course of the older kind consists of. */
export function lessonLines(order: Lessons): string[] {
  const { type, shopdetailtype, payinfo = {} } = order
  if (type !== OLDER_ORDER_TYPE.course) return []
  if (shopdetailtype === 1) return packageLines(order)
  return shopdetailtype === 2 ? classLines(payinfo) : []
}
