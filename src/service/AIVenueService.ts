import { ApiInfo } from '@/common/apiInfo'
import { ServiceBase, type Fields } from './ServiceBase'

const { air: airQuality, ...others } = ApiInfo.AIVenue
const entries = { airQuality, ...others }

type Operation = <Data = unknown>(fields?: Fields) => Promise<Data>

/** All others are sent as a POST. */
const READINGS = ['treadmillOrderList', 'vendingMachineGoodsList']

const service = new ServiceBase()

const operations = Object.entries(entries).map(([name, entry]) => [
  name,
  (fields?: Fields) =>
    READINGS.includes(name) ? service.Find(entry, fields) : service.Post(entry, fields),
])

/**
 * Faces at the gates, treadmills, machines and body tests of smart venues. An operation for each entry of
 * the catalogue: `AIVenueService.waterMachineDetail<WaterMachineRecord>({ id })`.
 */
export const AIVenueService = Object.assign(
  service,
  Object.fromEntries(operations) as Record<keyof typeof entries, Operation>,
)
