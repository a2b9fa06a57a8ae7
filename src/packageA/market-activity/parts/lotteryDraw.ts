import { reactive } from 'vue'
import { listOf, recordOf } from '@/common/answers'
import { lostAnswers } from '@/pageKit/lostAnswers'
import { locate } from '@/runtime/map/location'
import { MarketActivityService } from '@/service'
import { GetDistance } from '@/values/distances'
import {
  AddressType,
  type LotteryGood,
  type LotteryRecord,
  LotteryType,
  sortGoods,
} from './lottery'
import { lotteryKey, type LotteryGiftRecord } from './lotteryGift'

const GRID_CELLS = 9

/** A lottery, known by its tag or by its own number, and the draws that the member has of it. */
export function lotteryDraw(lotteryId: string, lid?: string) {
  const drawOnce = lostAnswers()
  let userLocation = { latitude: 0, longitude: 0 }

  const draw = reactive({
    lotteryId,
    lottery: undefined as LotteryRecord | undefined,
    leftTimes: 0,
    userLeftTimeInited: false,

    get lotteryType(): number {
      return draw.lottery?.type ?? 0
    },
    get trueId(): number {
      return draw.lottery?.id ?? -1
    },
    /** The prizes in their order; on a grid with the cell that starts the draw. */
    get goodList(): LotteryGood[] {
      return sortGoods(draw.lottery?.goods_list ?? [], draw.lotteryType)
    },
    get table(): LotteryGood[] {
      const isGrid = draw.lotteryType === LotteryType.grid
      return isGrid ? draw.goodList.slice(0, GRID_CELLS) : draw.goodList
    },

    async readLottery(): Promise<LotteryRecord | undefined> {
      const lottery = { ...lotteryKey(lotteryId, lid), doNotTip: true }
      return recordOf<LotteryRecord>(await MarketActivityService.lotteryLately(lottery))
    },
    async getLeftTimes(): Promise<void> {
      const query = { lottery_id: draw.trueId, doNotTip: true }
      const answer = await MarketActivityService.lotteryLeftTimes(query)
      draw.leftTimes = Number(recordOf<{ data: number }>(answer)?.data ?? answer)
      draw.userLeftTimeInited = true
    },

    /** Draws for a child, or for the member with 0, or takes the gift; resolves the number of what was won. */
    async getLotteryResult(member_child_id: number, gift?: LotteryGood): Promise<string> {
      const lottery_id = draw.trueId
      const values = { lottery_id, ...(await place()), member_child_id, doNotTip: true }
      const answer = await drawOnce({
        values: [lottery_id, gift?.id],
        send: () =>
          gift
            ? MarketActivityService.lotteryGet({ ...values, lottery_good_id: gift.id })
            : MarketActivityService.lotteryStart(values),
        made: newestPrize,
        unknown: '没有收到抽奖结果，请在抽奖记录中查看',
      })
      return String(recordOf<LotteryGiftRecord>(answer)?.lottery_good_id ?? '')
    },
  })

  /** Where the member is, and whether that is where the lottery is held: 0 for yes. */
  async function place() {
    const { address_type, position_range, latitude, longitude } = draw.lottery!
    if (address_type === AddressType.none) return { location: 0, ...userLocation }
    const fix = await locate().catch(() => undefined)
    if (fix) userLocation = { latitude: fix.latitude, longitude: fix.longitude }
    const isThere =
      address_type === AddressType.known ||
      (fix && GetDistance({ latitude, longitude }, fix) < Number(position_range))
    return { location: fix && isThere ? 0 : 1, ...userLocation }
  }

  async function newestPrize(): Promise<LotteryGiftRecord | undefined> {
    const lottery = { ...lotteryKey(lotteryId, draw.trueId), doNotTip: true }
    return listOf<LotteryGiftRecord>(await MarketActivityService.lotteryGift(lottery))[0]
  }

  return draw
}
