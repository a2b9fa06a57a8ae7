import type { MatchSkuRecord } from '@/service/teenagers/records'

/** A value of a property: "1:3" is the third value of the first property. */
export interface ClassValue {
  id: string
  /** With its property: "组别:甲组". */
  name: string
}

/** A property by which a project is divided, and its values. */
export interface ClassProperty {
  id: string
  name: string
  values: ClassValue[]
}

type Classes = MatchSkuRecord['sku_list']

const afterColon = (text: string) => text.slice(text.indexOf(':') + 1)

/** The value alone: "甲组". */
export const valueName = ({ name }: ClassValue) => afterColon(name)

/** The chosen values by their ids, as the back end filters by them: "3,7". */
export const optionIds = (values: ClassValue[]) => values.map(({ id }) => afterColon(id)).join()

/** The properties in the order in which the classes name them, with the values that are known. */
export function classProperties(
  classes: Classes,
  known: MatchSkuRecord['props_list'],
): ClassProperty[] {
  const values = Object.entries(known).map(([id, name]) => ({ id, name }))
  const names = classes[0]?.properties_name ?? ''
  return names
    .split(';')
    .filter(Boolean)
    .map((part) => {
      const [id = '', , name = ''] = part.split(':')
      return { id, name, values: values.filter((value) => value.id.split(':')[0] === id) }
    })
}

/** Whether an open class has a value together with those chosen of the other properties. */
export function leadsToClass(value: ClassValue, others: ClassValue[], classes: Classes): boolean {
  return classes.some(({ status, properties }) => {
    const pairs = properties.split(';')
    return Number(status) && [value, ...others].every(({ id }) => pairs.includes(id))
  })
}
