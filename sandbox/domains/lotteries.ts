/*
 * Lets members draw prizes, see their remaining chances and winnings, and invite others to a
 * lottery. The rules for chances, draws and invitations lie with the lottery records; the handlers
 * here pick the lottery and shape the answer. Drawing, counting chances and inviting need a named
 * lottery, whereas the latest lottery and the prize list also accept a tag.
 */
import { answers } from '../answers.ts'
import type { Call } from '../call.ts'
import {
  hasEnded,
  lotteries,
  lotteryOf,
  lotteryRecord,
  lotteryTags,
} from '../records/marketing/lotteries.ts'
import {
  chancesLeft,
  countInvitation,
  drawPrize,
  prizesOf,
} from '../records/marketing/lotteryDraws.ts'

const named = (call: Call) => lotteryOf(call.number('lottery_id', '请选择抽奖活动'))

/** The latest lottery of a tag, or the one that is named; nothing when there is none. */
function latest(call: Call) {
  // A given lottery_id takes precedence, and the tag is then ignored. By tag, the last match in
  // stored order wins.
  const [id, tag] = [call.number('lottery_id'), call.number('tag_id')]
  const found = lotteries.all.findLast((one) => (id ? one.id === id : one.tag_id === tag))
  return found ? lotteryRecord(found) : {}
}

function prizes(call: Call) {
  const [id, tag] = [call.number('lottery_id'), call.number('tag_id')]
  // A prize row knows only its lottery's id, so the tag has to be looked up through the lottery,
  // which must still exist.
  const rows = prizesOf(call.member, (lottery) =>
    id ? lottery === id : lotteries.get(lottery)!.tag_id === tag,
  )
  return call.flag('is_all') ? rows : call.listPage(rows)
}

/**
 * An invitation is counted under the visitor's id, or under p_key for someone who is not signed
 * in; both become text, so they share one form.
 */
export default answers({
  main: {
    '/home/lottery/getLately': latest,
    '/home/lottery/toDraw': (call) => ({ lottery_good_id: drawPrize(call, named(call)).id }),
    '/user/lottery/getNum': (call) => {
      const lottery = named(call)
      // An ended lottery reports 0 even if the member has chances left.
      return hasEnded(lottery) ? 0 : chancesLeft(lottery, call.member)
    },
    '/user/lottery/lists': prizes,
    '/user/lottery/invite': (call) =>
      countInvitation(
        named(call),
        call.number('form_id', '缺少邀请人'),
        String(call.visitor?.id ?? call.text('p_key', '缺少访客标识')),
      ),
    '/home/lottery_tag/lists': (call) =>
      call.listPage(
        lotteryTags.filter((tag) => !call.flag('is_recommend') || tag.is_recommend),
        20,
      ),
    '/user/Order_Prize/lists': (call) =>
      call.listPage(
        prizesOf(call.member, () => true),
        20,
      ),
  },
})
