import { reactive } from 'vue'
import { config } from '@/common/config'
import { recordOf } from '@/common/answers'
import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { submitGuard, type SubmitGuard } from '@/pageKit/submitGuard'

/** One day of an unbroken streak. */
interface SignDayRecord {
  days: number
  /** What a check-in on that day pays. */
  coin: number
  signin_state: number | boolean
}

interface CheckInState {
  /** The days of the current streak, from 0 to 7. */
  continuousDays: number
  scoreList: SignDayRecord[]
}

/** Shown until the back end has told its own. */
const USUAL_COINS = [5, 10, 10, 10, 20, 20, 50]

const usualState = (): CheckInState => ({
  continuousDays: 0,
  scoreList: USUAL_COINS.map((coin, index) => ({ days: index + 1, coin, signin_state: 0 })),
})

/** What the next check-in pays; after a full streak it starts over. */
export const todaysReward = ({ continuousDays, scoreList }: CheckInState): number =>
  scoreList[continuousDays % scoreList.length]?.coin ?? 0

export interface CheckIn {
  info: CheckInState
  is_signin: boolean
  signing: SubmitGuard
  reload(): Promise<void>
  /** Checks in; resolves whether the new state has arrived. */
  signIn(): Promise<boolean>
}

/** The member's daily check-in for the `data` of a page. */
export function dailyCheckIn(): CheckIn {
  const sign: CheckIn = reactive({
    info: usualState(),
    is_signin: false,
    signing: submitGuard(),

    async reload() {
      await Promise.all([getSinginfo(), getSignInit()])
    },
    async signIn() {
      if (sign.is_signin) return false
      let isShown = false
      await sign.signing.run(
        {
          values: '',
          send: () => request.send(config.Signin),
          made: async () => Boolean(await request.read(config.checkSign)),
          accepted: async () => {
            sign.is_signin = true
            isShown = await getSignInit()
            sign.signing.free()
          },
          unknown: '没有收到签到结果，请刷新后查看',
        },
        showFailure,
      )
      return isShown
    },
  })

  async function getSinginfo(): Promise<void> {
    const isSigned = await read<boolean>(config.checkSign)
    if (isSigned !== undefined) sign.is_signin = Boolean(isSigned)
  }

  async function getSignInit(): Promise<boolean> {
    const state = recordOf<Partial<CheckInState>>(await read(config.SignInit))
    if (state) sign.info = { ...usualState(), ...state }
    return Boolean(state)
  }

  return sign
}

const read = <Data>(url: string) =>
  request.read<Data>(url).catch((reason: unknown) => {
    console.log('签到信息未加载', reason)
    return undefined
  })
