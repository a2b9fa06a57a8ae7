import { Activity } from './activity'
import { AIVenue } from './aiVenue'
import { Base } from './base'
import { business } from './business'
import { Club } from './club'
import { Competition } from './competition'
import { Home } from './home'
import { Mall } from './mall'
import { MarketActivity } from './marketActivity'
import { Match } from './match'
import { MatchNew } from './matchNew'
import { Message } from './message'
import { Mine } from './mine'
import { MotionCircle } from './motionCircle'
import { Payment } from './payment'
import { SocialInstructor } from './socialInstructor'
import { Teenagers } from './teenagers'
import { Venue } from './venue'

/** Every endpoint that the services reach, with the fields that a call may carry. */
export const ApiInfo = {
  Base,
  Home,
  Club,
  MotionCircle,
  Mine,
  Competition,
  Payment,
  Activity,
  Match,
  MatchNew,
  Teenagers,
  Message,
  Venue,
  SocialInstructor,
  MarketActivity,
  business,
  AIVenue,
  Mall,
}
