import { reactive } from 'vue'
import { recordOf } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { storedUserInfo, type UserInfo } from '@/common/userInfo'
import type { RealNameRecord } from '@/components/authIdentity.vue'
import { firstFault } from '@/domains/applications/checks'
import { bus } from '@/runtime/bus'

/** An identity card, by the names under which `authIdentity` reports its values. */
export interface IdentityCard {
  idName: string
  idNum: string
  idPic1: string
  idPic2: string
}

export interface Applicant {
  /** The member's record, as it is stored now. */
  member: Partial<UserInfo>
  /** The verified identity, for `authIdentity` to start with. */
  identity: RealNameRecord | undefined
  /** What stands in the form. */
  card: IdentityCard
  /**
   * Reads both again, for the page's `show`. What the member has corrected on the card stays, unless the
   * verified identity has changed.
   */
  refresh(): Promise<void>
}

const emptyCard: IdentityCard = { idName: '', idNum: '', idPic1: '', idPic2: '' }

export function applicant(): Applicant {
  const one: Applicant = reactive({
    member: {},
    identity: undefined,
    card: { ...emptyCard },
    async refresh() {
      one.member = storedUserInfo()
      if (!one.member.id) return
      // Until a first identity has come, all that stands in the form is the member's own.
      const before = one.identity ? { ...one.card } : emptyCard
      const answer = await request.request({ url: config.GetRealName }).catch(() => undefined)
      const found = answer?.data?.code === 1 ? answer.data.data : undefined
      const identity = recordOf<RealNameRecord>(found)
      if (!identity || JSON.stringify(identity) === JSON.stringify(one.identity)) return
      one.identity = identity
      bus.emit('updateIdentity', withTyped(identity, before, one.card))
    },
  })
  return one
}

/** What has been typed or photographed before the verified identity came stays. */
function withTyped(
  identity: RealNameRecord,
  before: IdentityCard,
  now: IdentityCard,
): RealNameRecord {
  const newer = (name: keyof IdentityCard, found?: string) =>
    now[name] === before[name] && found ? found : now[name]
  const [front, back] = identity.auth_imgs ?? []
  return {
    ...identity,
    real_name: newer('idName', identity.real_name),
    auth_card: newer('idNum', identity.auth_card),
    auth_imgs: [newer('idPic1', front), newer('idPic2', back)],
  }
}

const sexNames: Record<number, string> = { 1: '男', 2: '女' }

/** How a member's sex is called; empty while it is not set. */
export const sexName = (sex: unknown) => sexNames[Number(sex)] ?? ''

/** What keeps an applicant from going on from the step about themselves. */
export const applicantFault = ({ member, card }: Pick<Applicant, 'member' | 'card'>) =>
  firstFault(
    [member.id, '您未拉取澜翎账号'],
    [member.sex, '您未拉取您的性别信息'],
    [member.birthday, '您未拉取您的生日信息'],
    [member.mobile, '您未拉取您的手机号码信息'],
    [card.idPic1, '请上传身份证头像页'],
    [card.idPic2, '请上传身份证国徽页'],
    [card.idNum, '请输入身份证号码'],
    [card.idName, '请输入身份证姓名'],
  )
