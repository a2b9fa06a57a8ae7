/** What somebody writes who wants to do business with the platform. */
export interface CooperationRequest {
  /** 0 while no kind of cooperation is chosen. */
  type_id: number
  name: string
  phone: string
  company_name: string
  des: string
}

export const isComplete = ({ type_id, name, phone, des }: CooperationRequest) =>
  Boolean(type_id && name && phone && des)

export function nameFault(name: string): string | undefined {
  if ([...name].length > 20) return '姓名必须小于20个字符！'
  return /^[\u4E00-\u9FA5\u00B7]*$/.test(name) ? undefined : '姓名只能包含汉字和 · '
}

export const phoneFault = (phone: string) =>
  !phone || /^1[3-9]\d{9}$/.test(phone) ? undefined : '请输入正确的手机号码'
