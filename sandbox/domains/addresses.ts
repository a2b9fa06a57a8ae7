/*
 * Serves the address book of the calling member. Requests about one address find it through named,
 * which passes the member along to ownAddress, while the list and the default read addressesOf.
 */
import { answers } from '../answers.ts'
import {
  addresses,
  addressesOf,
  addressFields,
  addressRecord,
  makeDefault,
  ownAddress,
} from '../records/addresses.ts'
import type { Call } from '../call.ts'

/**
 * The field address_id goes before id; the prompt belongs to id, which is read only if the former
 * is empty.
 */
const named = (call: Call) =>
  ownAddress(call.member, call.text('address_id') || call.text('id', '请选择收货地址'))

/** The first address is the default one, whatever the form says. */
function add(call: Call) {
  const { member } = call
  // Has to be asked before the new address is added, since afterwards the list is no longer empty.
  const isFirst = !addressesOf(member).length
  const address = addresses.add({ ...addressFields(call), member_id: member.id, is_default: 0 })
  if (isFirst || call.flag('is_default')) makeDefault(address)
  return { address_id: address.id }
}

function edit(call: Call) {
  const address = Object.assign(named(call), addressFields(call))
  // A form without the flag takes the default away from this address.
  if (call.flag('is_default')) makeDefault(address)
  else address.is_default = 0
}

export default answers({
  main: {
    '/user/address/lists': (call) => call.listPage(addressesOf(call.member).map(addressRecord)),
    '/user/address/default': (call) => addressesOf(call.member).slice(0, 1).map(addressRecord)[0],
    '/user/address/detail': (call) => addressRecord(named(call)),
    '/user/address/add': add,
    '/user/address/edit': edit,
    '/user/address/upDefault': (call) => makeDefault(named(call)),
    '/user/address/delete': (call) => void addresses.remove(named(call).id),
  },
})
