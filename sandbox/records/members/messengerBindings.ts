import { randomUUID } from 'node:crypto'
import { Collection, onReset } from '../collection.ts'
import { type Member, members } from './members.ts'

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

/** Who logs in with the messenger: testers have one account there, and its latest binding counts. */
export function memberAtMessenger(): Member | undefined {
  const binding = bindings.all.at(-1)
  return binding && members.get(binding.member_id)
}

const tickets = new Set<string>()
onReset(() => tickets.clear())

/** Proves later that the messenger has let somebody in who has no phone number yet. */
export function grantTicket(): string {
  const ticket = randomUUID()
  tickets.add(ticket)
  return ticket
}

export const isTicket = (ticket: unknown) => tickets.has(String(ticket))
