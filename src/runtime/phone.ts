import { writeClipboard } from './clipboard.ts'
import { showDialog, showToast } from './prompts.ts'
import { isPhone } from './system.ts'

/** A person of the phone's address book. */
export interface Contact {
  displayName: string
  phoneNumbers: string[]
}

interface ContactPicker {
  select(
    properties: ['name', 'tel'],
    options: { multiple: boolean },
  ): Promise<{ name?: string[]; tel?: string[] }[]>
}

/** Opens the dialler with a number; the user places the call there. */
export function callPhone(number: string): void {
  openInPhone(`tel:${encodeURIComponent(number)}`, '拨打电话', number)
}

/** Opens the message composer with one recipient and a text. */
export function composeMessage(number: string, text: string): void {
  // An iPhone looks for the text after "&", others after "?".
  const link = `sms:${encodeURIComponent(number)}?&body=${encodeURIComponent(text)}`
  openInPhone(link, '发送短信', number)
}

const contactPicker = () => (navigator as { contacts?: ContactPicker }).contacts

/** Whether the device lets apps ask for people of its address book. */
export const canChooseContacts = () => Boolean(contactPicker())

/** Lets the user hand over people of the address book. */
export async function chooseContacts(): Promise<Contact[]> {
  const people = (await contactPicker()?.select(['name', 'tel'], { multiple: true })) ?? []
  return people.map(({ name, tel }) => ({ displayName: name?.[0] ?? '', phoneNumbers: tel ?? [] }))
}

/** A device that is no phone offers the number to be copied instead. */
function openInPhone(link: string, action: string, number: string): void {
  if (isPhone || /Android|iPhone/.test(navigator.userAgent)) location.href = link
  else void offerNumber(action, number)
}

async function offerNumber(action: string, number: string): Promise<void> {
  const copy = await showDialog({
    title: `此设备不能${action}`,
    content: number,
    confirmText: '复制号码',
  })
  if (copy) await writeClipboard(number).catch(() => showToast('复制失败，请重试'))
}
