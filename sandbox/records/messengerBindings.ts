/*
 * Keeps at most one messenger binding for each member: binding looks for a row first, so a repeat
 * adds nothing, and unbinding a member who has none changes nothing.
 */
import { Collection } from './collection.ts'
import type { Member } from './members.ts'

/** Which members have bound their account at the messenger. */
const bindings = new Collection<{ id: number; member_id: number }>()

const bindingOf = ({ id }: Member) => bindings.find(({ member_id }) => member_id === id)

export const isBoundToMessenger = (member: Member) => Boolean(bindingOf(member))

export function bindMessenger(member: Member) {
  if (!bindingOf(member)) bindings.add({ member_id: member.id })
}

export function unbindMessenger(member: Member) {
  const binding = bindingOf(member)
  if (binding) bindings.remove(binding.id)
}
