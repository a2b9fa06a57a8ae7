import type { Call } from './call.ts'
import { onReset } from './records/collection.ts'

/** What a record cannot be without: who and of which kind it is, and where its list goes on. */
const ESSENTIAL =
  /(?<!val|pa)ids?$|(^|_)(type|status|state|code|key|value|label|token|page|size|total)$/i

type Leave = (data: unknown) => unknown

/** What a back end may leave out of its answers. */
const gaps: Record<string, Leave> = {
  /** All plain values that a record can be without. */
  facts: withoutFacts,
  /** The records and lists that belong to a record. */
  relations: withoutRelations,
  /** All that was asked for; a login stays. */
  everything: (data) => (isRecord(data) && 'token' in data ? data : null),
}

const whole: Leave = (data) => data
let leave = whole
onReset(() => (leave = whole))

/** The data of an answer, without what the sandbox has been told to leave out. */
export const withGaps = (data: unknown) => leave(data)

/** `POST /sandbox/gaps?of=facts` */
export const leaveGaps = (call: Call) => void (leave = gaps[call.text('of')] ?? whole)

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

const isFact = (value: unknown) => typeof value !== 'object' || value === null

function mapMembers(
  record: object,
  change: (member: unknown, name: string) => unknown,
): Record<string, unknown> {
  const members = Object.entries(record).map(([name, member]) => [name, change(member, name)])
  return Object.fromEntries(members)
}

function withoutFacts(data: unknown): unknown {
  if (Array.isArray(data)) return data.map(withoutFacts)
  if (!isRecord(data)) return data
  return mapMembers(data, (member, name) => {
    if (!isFact(member)) return withoutFacts(member)
    return ESSENTIAL.test(name) ? member : null
  })
}

const factsOf = (row: unknown) =>
  isRecord(row) ? mapMembers(row, (member) => (isFact(member) ? member : null)) : row

/** The answer's own rows stay, and the records of an answer that only groups them. */
function withoutRelations(data: unknown): unknown {
  if (Array.isArray(data)) return data.map(factsOf)
  if (!isRecord(data)) return data
  const onlyGroups = Object.entries(data).every(
    ([name, member]) => !isFact(member) || ESSENTIAL.test(name),
  )
  return mapMembers(data, (member) => {
    if (Array.isArray(member) && member.every(isRecord)) return member.map(factsOf)
    return isFact(member) ? member : onlyGroups ? factsOf(member) : null
  })
}
