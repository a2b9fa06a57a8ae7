import collect from './illustrations/collect.svg'
import coupon from './illustrations/coupon.svg'
import empty from './illustrations/empty.svg'
import failed from './illustrations/failed.svg'
import loading from './illustrations/loading.svg'
import trendyplay from './illustrations/trendyplay.svg'
import wallet from './illustrations/wallet.svg'

/** Addresses of the pictures that the app draws itself, also without a network. */
export const illustrations = { collect, coupon, empty, failed, loading, trendyplay, wallet }
