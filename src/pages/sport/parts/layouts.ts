/** The pages that the tab can hold. */
export const SportModule = {
  personal: 1,
  school: 2,
  organisation: 3,
  schoolTip: 4,
  organisationTip: 5,
} as const

export type SportModuleId = (typeof SportModule)[keyof typeof SportModule]

export interface SportModuleEntry {
  name: string
  id: SportModuleId
}

const { personal, school, organisation, schoolTip, organisationTip } = SportModule
const names = {
  [personal]: '运动',
  [school]: '校园',
  [organisation]: '政企',
  [schoolTip]: '校园',
  [organisationTip]: '政企',
}

/** The module that an invitation stands in for; every other one is its own subject. */
export function subjectOf(id: number): number {
  if (id === schoolTip) return school
  return id === organisationTip ? organisation : id
}

const layout = (...ids: SportModuleId[]): SportModuleEntry[] =>
  ids.map((id) => ({ name: names[id], id }))

/** The seven ways the bar can look. */
export const modules = [
  layout(personal, schoolTip, organisationTip),
  layout(personal, school),
  layout(personal, organisation),
  layout(personal, school, organisation),
  layout(personal, schoolTip),
  layout(personal, organisationTip),
  layout(personal),
]

interface Belonging {
  school: boolean
  organisation: boolean
  /** Which invitations the member has closed. */
  schoolTipClosed: boolean
  organisationTipClosed: boolean
}

/** The number of the layout for a member; the invitations are for those who belong nowhere. */
export function layoutFor(member: Belonging): number {
  if (member.school && member.organisation) return 3
  if (member.organisation) return 2
  if (member.school) return 1
  if (member.schoolTipClosed) return member.organisationTipClosed ? 6 : 5
  return member.organisationTipClosed ? 4 : 0
}
