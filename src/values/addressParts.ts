export interface AddressParts {
  province: string
  city: string
  district: string
}

/**
 * The first three regions that a Chinese address names. A municipality counts as a province, so
 * that its district stands under `city`; what the address does not name stays empty.
 */
export function splitAddress(address: string): AddressParts {
  const [province = '', city = '', district = ''] =
    address.match(/.+?(?:省|市|自治区|自治州|县|区)/g) ?? []
  return { province, city, district }
}
