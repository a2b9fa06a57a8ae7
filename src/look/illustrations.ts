import collect from './illustrations/collect.svg?no-inline'
import coupon from './illustrations/coupon.svg?no-inline'
import empty from './illustrations/empty.svg'
import failed from './illustrations/failed.svg'
import loading from './illustrations/loading.svg'
import trendyplay from './illustrations/trendyplay.svg?no-inline'
import wallet from './illustrations/wallet.svg?no-inline'

/**
 * Addresses of the pictures that the app draws itself. Those that many pages need are there without a network;
 * where another does not come, `empty` takes its place.
 */
export const illustrations = { collect, coupon, empty, failed, loading, trendyplay, wallet }
