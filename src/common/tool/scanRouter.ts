/*
 * Turns the text of a scanned code into pages to open. A text whose query has a `type` is resolved
 * by that number alone; any other is compared with a table of known markers. Both ways yield a
 * list of targets, empty for an unknown code, and `topages` opens each one, with the login first
 * where the target asks for it.
 */
import { decodeText, pageAddress, readAddress } from '@/runtime/address'
import { rememberPage } from '@/runtime/pages'
import { pause } from '@/runtime/pause'
import { hideLoading, showLoading } from '@/runtime/prompts'
import { parseQueryString, type QueryValues } from '@/values/urlQuery'
import { topages } from './navigate'
import { outsideAddress } from './outsideAddress'

/**
 * Query values may be undefined, since a code can lack the parameter that its page expects.
 */
interface Target {
  path: string
  query: Record<string, string | undefined>
  needLogin?: boolean
}

/** Opens what a scanned code names, unless the user has gone elsewhere meanwhile. */
export async function routeScannedText(text: string): Promise<void> {
  let query: QueryValues
  try {
    query = parseQueryString(text)
  } catch {
    // A text that cannot be parsed as a query ends here, before the loading notice, so nothing is
    // shown or opened.
    return
  }
  // Taken before the pause, so that the check afterwards compares with the page on which the scan
  // was made.
  const isStillHere = rememberPage()
  showLoading('请稍候')
  await pause(1000)
  if (!isStillHere()) return
  hideLoading()
  for (const { path, query: values, needLogin } of query.type ? byType(query) : byForm(text)) {
    topages(pageAddress(path, values), needLogin)
  }
}

/**
 * Ids are passed on as the code gives them, under fixed paths; only type 2 lets the code name the
 * page itself.
 */
function byType(query: QueryValues): Target[] {
  const { id } = query
  switch (query.type) {
    case '1':
      return [
        { path: '/packageA/gym/ExperienceCard/ExperienceCard', query: { id }, needLogin: true },
      ]
    case '2':
      return pageTarget(decodeText(query.path ?? ''))
    case '11':
      return [
        {
          path: '/packageE/health-data',
          query: { scan_id: query.scan_id, device_id: query.device_id },
          needLogin: true,
        },
      ]
    case '12':
      return [{ path: '/packageA/gym/info', query: { id } }]
    default:
      return []
  }
}

/**
 * Whoever made the code chose this address, so it goes through `outsideAddress`: an unknown page
 * or the checkout gives no target, and query values not permitted there are dropped.
 */
function pageTarget(address: string): Target[] {
  const page = outsideAddress(address)
  return page ? [{ ...readAddress(page), needLogin: true }] : []
}

/**
 * A `leading` marker must begin the text, and all that follows it is the value. Other markers may
 * stand anywhere, as in a web link, and their value ends at the next `&`.
 */
const forms: { marker: string; leading?: boolean; open: (rest: string) => Target }[] = [
  {
    marker: 'vendingMachine:',
    leading: true,
    open: (id) => ({ path: '/packageE/ai/vendingMachineBuy', query: { id } }),
  },
  {
    marker: 'waterMachine:',
    leading: true,
    open: (id) => ({ path: '/packageE/ai/waterMachinePay', query: { id } }),
  },
  { marker: 'VenueAdmissionTicket:', leading: true, open: writeOff },
  {
    marker: 'zqActivitySign:',
    leading: true,
    open: (code) => ({
      path: '/packageA/activity/signup-confirm',
      query: { code },
      needLogin: true,
    }),
  },
  {
    marker: 'CoachId:',
    leading: true,
    open: (cid) => ({ path: '/packageA/coach/user-signin', query: { cid }, needLogin: true }),
  },
  {
    marker: 'index.html?name=lottery&id=',
    open: (id) => ({ path: '/packageA/market-activity/lottery', query: { id } }),
  },
  {
    marker: 'name=shop&id=',
    open: (id) => ({ path: '/packageA/market-activity/mini_shop_pay', query: { id } }),
  },
  { marker: '/open-mp/index.html?name=scan&id=', open: writeOff },
  {
    marker: '/open-mp/index.html?name=venue&id=',
    open: (id) => ({ path: '/packageA/gym/detail', query: { id } }),
  },
]

/**
 * Shared by two markers, a ticket prefix and a link; `scan` is the text "true" because query
 * values are strings.
 */
function writeOff(id: string): Target {
  return { path: '/packageA/school/record', query: { id, scan: 'true' }, needLogin: true }
}

/**
 * Every matching form gives a target, in the order of the table, so a new marker should not also
 * occur in texts meant for another.
 */
function byForm(text: string): Target[] {
  return forms
    .filter(({ marker, leading }) => (leading ? text.startsWith(marker) : text.includes(marker)))
    .map(({ marker, leading, open }) => {
      const rest = text.slice(text.indexOf(marker) + marker.length)
      // For "name=shop&id=12&from=a" the rest is "12&from=a", and the id becomes "12".
      return open(leading ? rest : rest.split('&')[0])
    })
}
