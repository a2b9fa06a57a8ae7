import { canChooseContacts, chooseContacts, composeMessage, type Contact } from '@/runtime/phone'
import { showToast } from '@/runtime/prompts'
import { Wrapper } from '../Wrapper'

/** The people that the user hands over; none where that fails. */
export async function AddressBook(): Promise<Contact[]> {
  if (!canChooseContacts()) {
    Wrapper.$alert({ msg: 'Get address book failed: 此设备不支持读取通讯录' })
    return []
  }
  try {
    return await chooseContacts()
  } catch {
    void showToast('获取联系人失败', 'none', 2000)
    return []
  }
}

/** Opens the message composer with an invitation to the app, or with a text of the caller's. */
export function SendMessage({ tel, content }: { tel: string; content?: string }): void {
  const { CompanyName } = Wrapper
  const invitation = `我是您的好友，特别邀请您加入${CompanyName}，在这里让你的生活再美好。`
  composeMessage(tel, content || invitation)
}
