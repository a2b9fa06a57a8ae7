import type { Call } from '../../call.ts'
import { cityOfDistrict } from '../regions.ts'
import { sportsNamed, type SportName } from '../sports.ts'
import { hoursOf, smartGymFacts, type Venue } from './venues.ts'

/** The sports that a venue offers, by its number. */
const SPORTS: Record<number, SportName[]> = {
  1: ['羽毛球', '篮球', '乒乓球', '游泳'],
  2: ['游泳'],
  3: ['羽毛球'],
  4: ['健身', '瑜伽'],
  5: ['篮球', '足球', '跑步'],
  6: ['篮球', '排球'],
  7: ['健身', '跑步'],
  8: ['乒乓球', '瑜伽'],
  9: ['帆船'],
  10: ['篮球'],
  11: ['游泳', '健身'],
  13: ['篮球', '跑步'],
  14: ['篮球', '足球', '跑步'],
  15: ['健身', '跑步'],
  16: ['健身', '跑步'],
}

export const sportsOf = ({ id }: Venue) => sportsNamed(...(SPORTS[id] ?? []))

export const offersSport = (venue: Venue, sport: number) =>
  sportsOf(venue).some(({ id }) => id === sport)

/** The sports with a venue of their own category. */
export const venueSports = sportsNamed('羽毛球', '篮球', '足球', '游泳', '乒乓球', '健身', '瑜伽')

export const isVenueIn = (call: Call) => (venue: Venue) =>
  cityOfDistrict(venue.district_code) === call.city

const BEST = 4.6

export const isRecommended = ({ score }: Venue) => score >= BEST

/** A venue as the newer lists answer it, with its distance in kilometres. */
export function venueRow(venue: Venue, distance: number) {
  const { id, name, thumbnail, type, status, address, score, lat, lng } = venue
  return {
    id,
    name,
    thumbnail,
    type,
    status,
    score,
    latitude: lat,
    longitude: lng,
    business_time: hoursOf(venue),
    worktime: hoursOf(venue),
    contact_tel: venue.contact_tel,
    ...smartGymFacts(venue),
    distance,
    address,
    is_recommend: Number(isRecommended(venue)),
  }
}
