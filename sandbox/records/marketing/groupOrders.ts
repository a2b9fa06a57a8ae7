/*
 * Connects group buys to the venue checkout: an order takes a seat in a team, and the rules in
 * groupTeams.ts decide whether it can be paid, what its payment sets off and when it is lost.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { atVenue, sellAtVenue } from '../venues/venueSelling.ts'
import { venueOf } from '../venues/venues.ts'
import { goodsRecord } from './goods.ts'
import { groupBuyOf } from './groupBuys.ts'
import { checkSeatPayable, isSeatLost, joinTeam, openTeam, seatPaid } from './groupTeams.ts'

sellAtVenue(ORDER_TYPE.GROUPBUY, {
  offer(call, member) {
    // Without a team_id the member opens a new team, which needs an offer and a team size.
    const team = call.number('team_id')
    const { price, goodsInfo } = team
      ? joinTeam(team, member)
      : openTeam(
          call.number('groupbuy_id', '请选择拼团活动'),
          call.number('groupbuy_rule_id', '请选择拼团人数'),
          member,
        )
    const offer = groupBuyOf(Number(goodsInfo.groupbuy_id))
    const { name } = goodsRecord(offer)
    return atVenue(venueOf(offer.venue_id), {
      price,
      goodsInfo: { id: offer.id, name, image: offer.thumbnail, ...goodsInfo },
    })
  },
  paid: seatPaid,
  checkPayable: checkSeatPayable,
  isLost: isSeatLost,
})
