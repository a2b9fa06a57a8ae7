/*
 * Lists the places where the sports fund can be spent, taken either from the seeded shops or from
 * the venues. Both kinds share one path: they are sorted by their distance from the caller's point
 * and then cut down to the fields that the app reads.
 */
import type { FundShopRecord } from '../../../src/domains/organisations/records.ts'
import { metresBetween, nearestFirst, type Point } from '../../distance.ts'
import { Collection, type KeptOnly } from '../collection.ts'
import { photo } from '../pictures.ts'
import { type Venue, venues, VenueType } from '../venues/venues.ts'

/** A shop for sports goods that takes the sports fund. */
type FundShop = Point & KeptOnly<FundShopRecord, 'id' | 'name' | 'thumbnail' | 'address_name'>

const fundShops = new Collection<FundShop>(() => [
  {
    name: '澜翎运动装备店',
    thumbnail: photo('running', 1130),
    address_name: '临港区千岛路 160号',
    lat: 29.9928,
    lng: 122.1921,
  },
  {
    name: '环岛骑行用品',
    thumbnail: photo('cycling', 1131),
    address_name: '临港区翁山路 88号',
    lat: 30.0031,
    lng: 122.1502,
  },
])

/** Where the sports fund can be spent, the nearest first: venues, or shops for sports goods. */
export function fundPlaces(sellsGoods: boolean, from: Point) {
  // Only ordinary venues qualify; other types are left out.
  const found = sellsGoods
    ? fundShops.all
    : venues.filter(({ type }) => type === VenueType.ordinary)
  // Metres become kilometres, so 1500 is sent as 1.5. Having a score marks a place as a venue,
  // which decides the name of its address field.
  return nearestFirst<FundShop | Venue>(found, from).map((place) => ({
    id: place.id,
    name: place.name,
    thumbnail: place.thumbnail,
    latitude: place.lat,
    longitude: place.lng,
    distance: metresBetween(from, place) / 1000,
    ...('score' in place
      ? { score: place.score, address: place.address }
      : { address_name: place.address_name }),
  }))
}
