// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { emptyVenue, venueFault, type VenueInfo } from './venueApplication'
import { idsOf, venueOffers } from './venueOffers'

/**
 * The address, position and description stay empty, as no check asks for them. `has_field` is 0 on
 * purpose: it is falsy but a valid answer, unlike the -1 of an empty form.
 */
const complete: VenueInfo = {
  ...emptyVenue(),
  venue_name: '海风羽毛球馆',
  company: '海风体育',
  max_number: '80',
  area: '640',
  contact: '林晓翎',
  phone_number: '13800000001',
  venue_type: 3,
  province_code: '330000',
  location: '新桥路 91号',
  has_field: 0,
}

/** Each row leaves out one thing more; what is named is always the first in the list. */
it('names what a venue lacks, in the order of the checks', () => {
  // The rows run from the last check to the first. Since the lacks add up, each message shows that
  // its check comes before those of the rows above. The landline number is filled in and so fails
  // only the check for mobile numbers, while a lone space counts as nothing entered.
  const order: [Partial<VenueInfo>, string][] = [
    [{ has_field: -1 }, '请选择用户入场是否需要预定场地'],
    [{ location: '' }, '请输入场馆详细地址'],
    [{ province_code: '' }, '请选择服务区域'],
    [{ venue_type: '' }, '请选择场馆类型'],
    [{ phone_number: '0580-2020202' }, '请输入正确的联系电话'],
    [{ phone_number: ' ' }, '请输入联系方式'],
    [{ contact: '' }, '请输入联系人'],
    [{ area: '' }, '请输入占地面积'],
    [{ max_number: '' }, '请输入可容纳人数'],
    [{ company: '' }, '请输入公司名称'],
    [{ venue_name: '' }, '请输入场馆名称'],
  ]
  expect(venueFault(complete, 1)).toBeUndefined()
  expect(venueFault({ ...complete, phone_number: '+86-13800000001' }, 1)).toBeUndefined()
  let info = complete
  for (const [lacking, message] of order) {
    info = { ...info, ...lacking }
    expect(venueFault(info, 1)).toBe(message)
  }
  // By now every field in the list is missing, and the pictures are still named first.
  expect(venueFault(info, 0)).toBe('请上传图片')
})

it('finds the options that a stored application names', () => {
  const options = ['停车场', '淋浴', '空调'].map((name, index) => ({ id: index + 1, name }))
  // The ids follow the options, not the names asked for, and a name without an option is dropped.
  expect(idsOf(options, ['空调', '停车场', '桑拿'])).toEqual([1, 3])
})

it('erases no stored facilities while the options are missing', () => {
  // `read` was not called, so there are no options to turn names into ids. An empty list would be
  // sent as a choice of nothing; a correction therefore has no such keys at all.
  expect(venueOffers().lists(false)).toEqual({})
  expect(venueOffers().lists(true)).toEqual({ facility_list: [], service_list: [] })
})
