/*
 * Lists the goods of a vending machine and shows a shower together with its venue.
 */
import { answers, refuse } from '../../answers.ts'
import { goodsIn, showers } from '../../records/venues/machines.ts'
import { venueOf } from '../../records/venues/venues.ts'

/** The vending machines and showers of smart gyms. */
export default answers({
  main: {
    '/business/vending/goodslist': (call) => goodsIn(call.number('vending_id', '请选择售货机')),
    '/business/water/detail': (call) => {
      const shower = showers.get(call.number('id', '请选择淋浴间'))
      if (!shower) return refuse('没有找到该淋浴间')
      // Taking runs out under an unused name keeps it out of the answer; venue_id moves into the
      // nested venue.
      const { runs: _runs, venue_id, ...answer } = shower
      const { name: venue_name, thumbnail: image } = venueOf(venue_id)
      return { ...answer, venue: { venue_id, venue_name, image } }
    },
  },
})
