import type { HealthProfile } from '../../../src/domains/health/profile.ts'
import { Collection } from '../collection.ts'
import { type Member, members } from '../members/members.ts'

/** What a member says about body and habits; its id is the member's. */
interface StoredProfile extends Required<Omit<HealthProfile, 'bmi'>> {
  id: number
}

export const healthProfiles = new Collection<StoredProfile>(() =>
  [
    { id: 1, height: 165, weight: 56, sportaim: 2, sporttimeid: 3 },
    { id: 2, height: 176, weight: 78, sportaim: 6, sporttimeid: 4 },
  ].map((profile) => {
    const { sex, birthday } = members.get(profile.id)!
    return { ...profile, sex, birthday }
  }),
)

export const bmiOf = (weight: number, height: number) =>
  Number((weight / (height / 100) ** 2).toFixed(1))

/** The profile as the app reads it; nothing for members who have not filled it in. */
export function healthProfileOf(member: Member): HealthProfile | undefined {
  const profile = healthProfiles.get(member.id)
  if (!profile) return undefined
  const { id: _member, ...answers } = profile
  return { ...answers, bmi: bmiOf(answers.weight, answers.height) }
}

export function saveHealthProfile(profile: StoredProfile): void {
  healthProfiles.remove(profile.id)
  healthProfiles.add(profile)
}
