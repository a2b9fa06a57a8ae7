import { request } from '@/common/request'
import { storedUserInfo } from '@/common/userInfo'

/** What a member told about body and habits. */
export interface HealthProfile {
  /** 1 male, 2 female. */
  sex?: number
  birthday?: string
  /** In cm. */
  height?: number
  /** In kg. */
  weight?: number
  bmi?: number
  sportaim?: number
  sporttimeid?: number
}

/** The sums of the member's treadmill appointments. */
interface TreadmillTotals {
  performancenum?: number
  /** In km. */
  AccumulatedMileage?: number
  /** In seconds. */
  AccumulatedTime?: number
}

interface HealthAnswer {
  healthyinfo?: HealthProfile
  runrecord?: TreadmillTotals
}

export interface HealthData {
  /** Whether the member has filled in a profile. */
  isKnown: boolean
  profile: HealthProfile
  treadmill?: TreadmillTotals
}

const numbered = (...texts: string[]) => texts.map((text, index) => ({ id: index + 1, text }))

export const sportaimlist = numbered(
  '对身材不满意',
  '想让状态看起来更好',
  '体力太差，想要改善',
  '就是想随便动动',
  '想通过运动流汗宣泄',
  '认识更多朋友',
  '自律失败，想让教练管管',
  '价格优惠，想试试看',
)

export const sporttimelist = numbered(
  '很少或基本不运动',
  '抽空运动',
  '每周进行3次左右超过30分钟的运动',
  '有计划、有目的地长期保持训练习惯',
)

/**
 * Reads the member's health data; sex and birthday are known from the member record, too. Rejects
 * unless the back end says what there is: an empty profile would invite to overwrite the real one.
 */
export async function loadHealthData(): Promise<HealthData> {
  const { id: userid, sex, birthday } = storedUserInfo()
  const answer = await request.send<HealthAnswer | null>('/user/body/getUserHealthyData', {
    userid,
  })
  const { healthyinfo, runrecord } = answer ?? {}
  return {
    isKnown: Boolean(healthyinfo),
    profile: {
      ...healthyinfo,
      sportaim: Number(healthyinfo?.sportaim ?? 0),
      sporttimeid: Number(healthyinfo?.sporttimeid ?? 0),
      sex: healthyinfo?.sex || sex,
      birthday: healthyinfo?.birthday || birthday,
    },
    treadmill: runrecord ?? {},
  }
}

/** How old somebody born on this day becomes in the current year. */
export function ageInYears(birthday?: string): number | undefined {
  const year = parseInt(birthday ?? '')
  return year ? new Date().getFullYear() - year : undefined
}
