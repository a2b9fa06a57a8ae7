import { decodeText, readAddress } from '@/runtime/address'
import { isPage } from '@/runtime/findPage'
import { goBack, openPage, relaunch, replacePage } from '@/runtime/pages'
import { urlItem, type Route } from './routes'
import { prompts } from '@/common/tool/prompts'

type Values = Record<string, unknown>
type Mode = 'push' | 'replace'

/** Further route openings within this time after one are taken for double taps. */
const JUMP_TIME = 500

let isJumping = false

/** "name=value" pairs with URI-encoded values; records and numbers travel as JSON text. */
function ConvertObjectToUrlQuery(query?: Values): string | undefined {
  if (!query) return undefined
  return Object.entries(query)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => {
      const text = typeof value === 'string' ? value : JSON.stringify(value)
      return `${name}=${encodeURIComponent(text)}`
    })
    .join('&')
}

function open(address: string, mode: Mode): void {
  const opening = mode === 'push' ? openPage(address) : replacePage(address)
  opening.catch((error: unknown) => console.log('页面未打开', error))
}

function openRoute(route: Route, query: Values, mode: Mode, withQuery: boolean): void {
  if (isJumping) return console.log('等待一会儿，不能速度太快')
  isJumping = true
  setTimeout(() => (isJumping = false), JUMP_TIME)

  route.query = { ...query, _ts: Date.now() }
  const pairs = ConvertObjectToUrlQuery(route.toQuery?.(query) ?? query)
  const whole = withQuery && `query=${encodeURIComponent(JSON.stringify(route.query))}`
  const address = `${route.path}?&${[pairs, whole].filter(Boolean).join('&')}`
  if ((route.tabIndex ?? 0) > 0) void relaunch(address)
  else open(address, mode)
}

const routeNamed = (name: string) => (Object.hasOwn(urlItem, name) ? urlItem[name] : undefined)

/** The address of a page that is named by its path, with or without a query and its first slash. */
function pageNamed(target: string): string | undefined {
  const address = target.replace(/^\/?/, '/')
  return isPage(readAddress(address).path.slice(1)) ? address : undefined
}

/** Opens a route object, a page by its route name, or a page by its path. */
function toPage(
  target: string | Route,
  query: Values = {},
  mode: Mode = 'push',
  withQuery = true,
): void {
  const route = typeof target === 'string' ? routeNamed(target) : target
  const page = typeof target === 'string' && pageNamed(target)
  if (route) openRoute(route, query, mode, withQuery)
  else if (page) {
    open(page + (page.includes('?') ? '&' : '?') + ConvertObjectToUrlQuery(query), mode)
  } else if (urlItem.NotFound) {
    openRoute({ ...urlItem.NotFound, tabIndex: 0 }, query, mode, withQuery)
  }
}

const toPageReplce = (target: string | Route, query?: Values, withQuery = false) =>
  toPage(target, query, 'replace', withQuery)

const toLogin = () => toPage('Login', {}, 'push', false)

const back = (steps = 1) =>
  void goBack(steps || 1).catch((error: unknown) => console.log('没有上一页', error))

/** Undoes up to three layers of URI encoding; a value with a lone "%" stays as it is. */
const decodeThrice = (text: string) => decodeText(decodeText(decodeText(text)))

export const navigation = {
  urlItem,
  $__ToPage: toPage,
  $toPage: (target: string | Route, query?: Values) => toPage(target, query, 'push', false),
  $toPageReplce: toPageReplce,
  toPageReplce,
  toLogin,
  goToLogin: toLogin,
  $goBack: back,
  goBack: () => back(),

  ConvertObjectToUrlQuery,

  parseOptionsValue(options: Values = {}): Values {
    for (const [name, value] of Object.entries(options)) {
      if (value) options[name] = decodeThrice(String(value))
    }
    return options
  },

  parseUrlQueryString(text: string): Record<string, string> {
    const pairs = text.split('&').filter(Boolean)
    return Object.fromEntries(
      pairs.map((pair) => {
        const [name, value = ''] = pair.split('=')
        return [name, decodeText(value)]
      }),
    )
  },

  /** Leads to the login page when an answer says that the login is gone. */
  async JudgeIsOtherLogin(answer: { code: number }, showToast = false): Promise<true> {
    if (answer.code !== 10001) return true
    if (showToast) void prompts.$toast('请您先登录账号')
    await prompts.$delay(2000)
    toLogin()
    throw 'cancel'
  },
}
