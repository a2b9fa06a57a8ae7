/*
 * Pages through the guides of a venue as the visitor sees them, and records a member's vote on
 * whether a guide helped.
 */
import { answers } from '../../answers.ts'
import { guidesOf, voteOn } from '../../records/venues/venueGuides.ts'
import { venueOf } from '../../records/venues/venues.ts'

export default answers({
  new: {
    '/v1/venue/guide/page': (call) =>
      call.page(guidesOf(venueOf(call.text('venue_id', '请选择场馆')).id, call.visitor)),
    '/v1/venue/guide/satisfied': (call) =>
      voteOn(
        call.text('id', '请选择指引'),
        call.member,
        call.number('satisfied', '请选择是否找到'),
      ),
  },
})
