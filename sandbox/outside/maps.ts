/*
 * Answers the map queries of two vendors from the sandbox's own places and districts. Each path
 * leads to a function from call to answer, wrapped so that the key is checked first; jsonService
 * sends whatever comes back. The vendors differ in coordinate order, so an answer must read its
 * position with the matching helper before it measures distances. Weather is the one answer that
 * uses no position.
 */
import settings from '../../settings/local.ts'
import type { Call } from '../call.ts'
import { metresBetween, nearestFirst, type Point } from '../distance.ts'
import { type Place, places } from '../records/places.ts'
import { HOME_DISTRICTS } from '../records/regions.ts'
import { jsonService } from './service.ts'

const PROVINCE = '浙江省'
const CITY = '澄屿市'
const SUCCESS = { status: '1', info: 'OK', infocode: '10000' }

/** The first vendor writes the longitude first, the second one the latitude. */
const longitudeFirst = (call: Call): Point => {
  // "120.5,30.2" gives lng 120.5 and lat 30.2. An empty location ends as 0,0, while text that is
  // no number becomes NaN, since the defaults replace only undefined.
  const [lng = 0, lat = 0] = call.text('location').split(',').map(Number)
  return { lat, lng }
}
const latitudeFirst = (call: Call): Point => {
  const [lat = 0, lng = 0] = call.text('location').split(',').map(Number)
  return { lat, lng }
}

/**
 * A wrong key is refused in the body only: jsonService still sends status 200.
 */
const withKey = (key: string, refusal: object, answer: (call: Call) => object) => (call: Call) =>
  call.text('key') === key ? answer(call) : refusal

function reverseGeocode(call: Call) {
  const point = longitudeFirst(call)
  const district = nearestFirst(HOME_DISTRICTS, point)[0]!
  // The place must share the district, or the street could belong to a neighbouring one; with none
  // there, the address ends at the district.
  const near = nearestFirst(places, point).find((place) => place.district === district.label)
  const { street = '', number = '' } = near ?? {}
  return {
    ...SUCCESS,
    regeocode: {
      formatted_address: [PROVINCE, CITY, district.label, street, number].join(''),
      addressComponent: {
        province: PROVINCE,
        city: CITY,
        district: district.label,
        adcode: district.value,
        street,
        number,
      },
    },
  }
}

const placeRow = ({ id, title, category, district, street, number, lat, lng }: Place) => ({
  id,
  name: title,
  type: category,
  location: `${lng},${lat}`,
  pname: PROVINCE,
  cityname: CITY,
  adname: district,
  address: street + number,
})

function placesAround(call: Call) {
  const point = longitudeFirst(call)
  // A radius of 0 counts as none given and becomes 5000.
  const radius = call.number('radius') || 5000
  const near = nearestFirst(places, point).filter((place) => metresBetween(place, point) <= radius)
  return { ...SUCCESS, count: String(near.length), pois: near.map(placeRow) }
}

function searchPlaces(call: Call) {
  const word = call.text('keywords')
  // Searches the joined row, so province and city match too: an empty word or "浙江" finds every
  // place.
  const found = places.filter((place) => Object.values(placeRow(place)).join('').includes(word))
  const pois = nearestFirst(found, longitudeFirst(call)).map(placeRow)
  return { ...SUCCESS, count: String(pois.length), pois }
}

const liveWeather = () => ({
  ...SUCCESS,
  lives: [
    {
      province: PROVINCE,
      city: CITY,
      adcode: settings.defaultCityCode,
      weather: '晴',
      temperature: '22',
      winddirection: '东南',
      windpower: '≤3',
      humidity: '64',
    },
  ],
})

function nearbyPlaces(call: Call) {
  const point = latitudeFirst(call)
  const pois = nearestFirst(places, point).map((place) => ({
    id: place.id,
    title: place.title,
    address: [PROVINCE, CITY, place.district, place.street, place.number].join(''),
    category: place.category,
    location: { lat: place.lat, lng: place.lng },
    _distance: Math.round(metresBetween(place, point)),
  }))
  // Cutting after the sort leaves the ten nearest.
  return { status: 0, message: 'Success', result: { location: point, pois: pois.slice(0, 10) } }
}

const forFirstVendor = (answer: (call: Call) => object) =>
  withKey(
    settings.mapReverseGeocoder.key,
    { status: '0', info: 'INVALID_USER_KEY', infocode: '10001' },
    answer,
  )

/** The vendor that names a position, finds places and knows the weather. */
export const firstMapVendor = jsonService({
  '/v3/geocode/regeo': forFirstVendor(reverseGeocode),
  '/v3/place/around': forFirstVendor(placesAround),
  '/v3/place/text': forFirstVendor(searchPlaces),
  '/v3/weather/weatherInfo': forFirstVendor(liveWeather),
})

/** The vendor that lists the places near a position. */
export const secondMapVendor = jsonService({
  '/ws/geocoder/v1/': withKey(
    settings.mapGeocoder.key,
    { status: 311, message: 'key格式错误' },
    nearbyPlaces,
  ),
})
