import type { ApiEntry } from '@/common/apiInfo/types'
import type { Fields } from './ServiceBase'
import { Wrapper } from './Wrapper'

/** Reads an entry through the state store; resolves what the store then keeps under the name. */
export async function findKept(apiInfo: ApiEntry, stateName: string, params?: Fields) {
  await Wrapper.$onGetApi({ apiInfo, stateName, params })
  return Wrapper.$getStoreValue(stateName)
}
