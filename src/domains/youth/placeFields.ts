interface RegionFields {
  province?: string
  city?: string
  district?: string
  province_code?: string
  city_code?: string
  district_code?: string
}

/**
 * What a form takes from the region or the place that a field reports: the region with its codes, and of a
 * place its address and position. A place's name is none of the form's own names.
 */
export function placeFields(reported: object): Record<string, unknown> {
  const {
    name: _name,
    other: _other,
    region: _region,
    ...fields
  } = reported as Record<string, unknown>
  return fields
}

/** The region of a form, for the field that shows it and starts there. */
export function regionValue(form: RegionFields) {
  const { province = '', city = '', district = '', ...others } = form
  const { province_code, city_code, district_code } = others
  return { area: province + city + district, province_code, city_code, district_code }
}
