import type { ContactRecord } from '../../../src/domains/schoolGrounds/contact.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept } from '../collection.ts'
import { certificateOf } from '../members/certificates.ts'
import { type Member, members } from '../members/members.ts'

interface Contact extends Kept<ContactRecord, 'tinfo'> {
  member_id: number
}

/** The people whom a member names when booking a school's ground. */
const contacts = new Collection<Contact>(() => [
  { member_id: 1, contact_id: 1 },
  { member_id: 1, contact_id: 3 },
])

/** An identity number leaves the back end with its middle hidden. */
const maskedCard = (number: string) => number.replace(/^(.{4}).*(.{4})$/, '$1**********$2')

function verifiedPerson(id: number) {
  const member = members.get(id)
  const certificate = member && certificateOf(member)
  return certificate?.status === 1 ? certificate : undefined
}

/** A verified person with name and identity number. */
export const identityOf = (id: number) => {
  const { real_name = '', auth_card = '' } = verifiedPerson(id) ?? {}
  return { real_name, auth_card: maskedCard(auth_card) }
}

const ownContacts = ({ id }: Member) => contacts.filter(({ member_id }) => member_id === id)

export const contactRows = (member: Member) =>
  ownContacts(member)
    .toReversed()
    .map(({ id, contact_id }) => ({ id, contact_id, tinfo: identityOf(contact_id) }))

export function findPerson(mobile: string) {
  const member = members.find((one) => one.mobile === mobile) ?? refuse('该手机号未注册')
  const person = verifiedPerson(member.id) ?? refuse('该用户未完成实名认证，无法添加')
  return { contact_id: member.id, name: person.real_name }
}

/** Adds a person whose name the member knows: the first character proves it. */
export function addContact(member: Member, contact_id: number, firstCharacter: string) {
  const person = verifiedPerson(contact_id) ?? refuse('该用户未完成实名认证，无法添加')
  if ([...person.real_name][0] !== firstCharacter) refuse('姓名首字不正确')
  if (ownContacts(member).some((one) => one.contact_id === contact_id))
    refuse('该联系人已在您的列表中')
  contacts.add({ member_id: member.id, contact_id })
}

export function deleteContact(member: Member, id: number) {
  const contact = ownContacts(member).find((one) => one.id === id)
  if (!contact) return refuse('没有找到该联系人')
  contacts.remove(contact.id)
}

/** The people of a booking; each must be a contact of the buyer's. */
export function checkContacts(member: Member, ids: number[]) {
  const own = ownContacts(member).map(({ contact_id }) => contact_id)
  if (!ids.length) refuse('请至少填写一位市民信息')
  if (new Set(ids).size < ids.length) refuse('同一市民不能重复预约')
  if (ids.some((id) => !own.includes(id))) refuse('请选择您的常用联系人')
  if (ids.some((id) => !verifiedPerson(id))) refuse('有联系人的实名认证已失效')
}
