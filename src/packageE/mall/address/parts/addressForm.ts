import type { AddressRecord } from '@/domains/addresses/deliveryAddress'
import { Validator } from '@/common/Validator'
import { isIncludedEmoji } from '@/values/texts'

const LONGEST_NAME = 25
const SHORTEST_STREET = 5
const LONGEST_STREET = 100

/** The first mistake in an address, as the member reads it. */
export function addressMistake(form: Partial<AddressRecord>): string | undefined {
  const { consignee = '', mobile = '', address = '' } = form
  if (!consignee.trim()) return '收货姓名不能为空'
  if (isIncludedEmoji(consignee)) return '收货姓名不能包含表情符'
  if (consignee.length > LONGEST_NAME) return '收货姓名不能超出25个字符'
  if (!String(mobile).trim()) return '手机号码不能为空'
  if (!Validator.$isMobilePhone(mobile)) return '请输入合法手机号'
  if (!form.provincename && !form.province_name) return '请选择地区'
  if (!address.trim()) return '请输入详细地址'
  if (isIncludedEmoji(address)) return '详细地址不能包含表情符'
  if (address.length < SHORTEST_STREET) return '详细地址过于简单'
  if (address.length > LONGEST_STREET) return '详细地址不能超出100个字符'
  return undefined
}
