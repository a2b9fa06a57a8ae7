/** The specifications of a project: what one can choose, and the rows on sale. */
export interface CompetitionSkuRecord {
  /** "1:3": "性别:男", a property and a value by their keys and by their names. */
  props_list: Record<string, string>
  sku_list: SkuRow[]
}

export interface SkuRow {
  sku_id: number
  /** The keys of its values: "1:3;2:7". */
  properties: string
  price: number
}

export interface PropertyGroup {
  key: string
  /** The property's name. */
  value: string
  children: PropertyValue[]
}

export interface PropertyValue {
  /** With its property: "1:3". */
  id: string
  pKey: string
  key: string
  value: string
}

/** What was chosen; without a row that fits, `sku_id` is '' and `info` has nothing. */
export interface ChosenSku {
  sku_id: number | ''
  /** The names of the values: "女/A组". */
  name: string
  /** The keys of the values: "4,7". */
  ids: string
  info: Partial<SkuRow>
}

const isWhole = (key: string) => /^\d+$/.test(key)

/** The properties in the order of their keys; those without a number come last. */
export function propertyGroups(properties: Record<string, string> = {}): PropertyGroup[] {
  const groups = new Map<string, PropertyGroup>()
  for (const [id, text] of Object.entries(properties)) {
    const [pKey = '', key = ''] = id.split(':')
    const [name = '', value = ''] = text.split(':')
    const group = groups.get(pKey) ?? { key: pKey, value: name, children: [] }
    groups.set(pKey, group)
    group.children.push({ id, pKey, key, value })
  }
  const all = [...groups.values()]
  return [
    ...all
      .filter(({ key }) => isWhole(key))
      .sort((one, other) => Number(one.key) - Number(other.key)),
    ...all.filter(({ key }) => !isWhole(key)),
  ]
}

/** The specification with exactly these values, one of each property in their order. */
export function chooseSku(chosen: PropertyValue[], rows: SkuRow[]): ChosenSku {
  const properties = chosen.map(({ id }) => id).join(';')
  const info = rows.find((row) => row.properties === properties)
  return {
    sku_id: info?.sku_id ?? '',
    name: chosen.map(({ value }) => value).join('/'),
    ids: chosen.map(({ key }) => key).join(','),
    info: info ?? {},
  }
}
