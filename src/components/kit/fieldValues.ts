import type { Region } from '@/pageKit/RegionPicker.vue'

export interface FieldOption {
  label?: string
  text?: string
  name?: string
  value?: unknown
}

/** What a field shows for the value that its form holds. */
export function shownValue(value: unknown, options: FieldOption[] = []): string {
  const option = options.find((one) => String(one.value) === String(value ?? ''))
  const label = option?.label ?? option?.text
  if (label) return label
  if (Array.isArray(value)) return value.join(',')
  if (value && typeof value === 'object') {
    const { labels, area, address } = value as Record<string, unknown>
    return String(Array.isArray(labels) ? labels.join(',') : (area ?? address ?? ''))
  }
  return String(value ?? '')
}

const sixDigits = (code = '') => code.padEnd(6, '0')

/** A chosen region as forms send it. */
export function regionRecord(region: Region[], hideArea = false) {
  const [province, city, district] = region
  return {
    region,
    area: region.map(({ label }) => label).join(''),
    province: province?.label ?? '',
    province_code: sixDigits(province?.value),
    city: city?.label ?? '',
    city_code: city ? sixDigits(city.value) : '',
    ...(!hideArea && { district: district?.label ?? '', district_code: district?.value ?? '' }),
  }
}

/** The labels that a text names; a label that is only part of a longer one is not meant. */
export function labelsIn(text: string, labels: string[]): string[] {
  let rest = text
  const named = new Set<string>()
  for (const label of labels.toSorted((one, other) => other.length - one.length)) {
    if (!label || !rest.includes(label)) continue
    named.add(label)
    rest = rest.replaceAll(label, '\n')
  }
  return labels.filter((label) => named.has(label))
}
