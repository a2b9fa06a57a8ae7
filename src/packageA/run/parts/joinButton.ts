import type { MarathonActivityRecord } from '@/domains/races/marathon'

/** What a tap on the button does. */
type JoinAct = 'wait' | 'pay' | 'enrol' | 'run'

export interface JoinButton {
  label: string
  /** Without one it only tells how things stand. */
  act?: JoinAct
}

const [UNPAID, PAID] = [0, 1]
const [SOON, SIGN_UP, CLOSED, RUNNING] = [1, 2, 3, 4]

function signUp(order?: number): JoinButton {
  if (order === PAID) return { label: '已报名，等待开赛', act: 'wait' }
  if (order === UNPAID) return { label: '去支付', act: 'pay' }
  return { label: '马上报名', act: 'enrol' }
}

/** The button at the foot of a marathon's page; none where there is nothing to say. */
export function joinButton({
  status,
  order,
}: Pick<MarathonActivityRecord, 'status' | 'order'>): JoinButton | undefined {
  if (status === 0) return undefined
  if (status < 0) return { label: '活动已结束' }
  if (status === SOON) return { label: '未开始报名' }
  if (status === SIGN_UP) return signUp(order?.status)
  if (order?.status !== PAID) return undefined
  if (status === CLOSED) return { label: '报名结束，等待活动开始' }
  return status === RUNNING ? { label: '开始运动', act: 'run' } : { label: '活动已结束' }
}
