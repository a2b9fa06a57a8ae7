/*
 * Connects the request and event helpers to the Vuex store and the event bus. A request is checked
 * for a needed login, dispatched to the store's Common module, and its outcome is turned into an
 * answer or a rejection. A lost login, whether it arrives as an answer or as a failure, ends in
 * loginGone. The store is looked up in memory at each call, so its handle must be set beforehand;
 * until then the store helpers return NO_STORE instead of throwing.
 */
import type { Store } from 'vuex'
import type { ApiEntry } from '@/common/apiInfo/types'
import { bus } from '@/runtime/bus'
import { constItem } from '@/common/constants'
import { content, STORE_HANDLE } from './content'
import { navigation } from './navigation'
import { prompts } from '@/common/tool/prompts'

type Values = Record<string, unknown>

export interface StoreRequest {
  apiInfo: ApiEntry
  /** The name under which the store keeps the answer. */
  stateName?: string
  params?: Values
  data?: Values
  headers?: Record<string, string>
}

interface Failure {
  code?: number
  status?: number
  msg?: string
  message?: string
  data?: { msg?: string }
}

const NO_STORE = { msg: 'store is undefined' }
const verbs: Record<string, string> = { get: 'Get', put: 'Put', post: 'Post', delete: 'Delete' }

const handle = () => content.$getContent<Store<{ Common: Values }>>(STORE_HANDLE)

async function dispatch(action: string, payload: Values): Promise<unknown> {
  const store = handle()
  if (!store) return NO_STORE
  // A failing action is shown as an alert and resolves null, so callers get no rejection to catch.
  try {
    return await store.dispatch(`Common/${action}`, payload)
  } catch (error) {
    prompts.$alert({ msg: (error as Error)?.message })
    return null
  }
}

async function JudgeIsNeedLogin(entry?: ApiEntry): Promise<true> {
  if (!entry) throw 'apiInfo be empty'
  // Thrown before anything is dispatched. Only the stored token counts here, not one that sits in
  // the member record.
  if (entry.needLogin && !content.getToken()) throw 'need login'
  return true
}

/** Ends the login and leads to the login page; always rejects with the text shown. */
async function loginGone(text: string): Promise<never> {
  // The steps run in order: the text is shown, the store emptied, the login forgotten, then the
  // page changed. $clearStorage keeps the store handle, so requests after a new login still find
  // the store.
  await prompts.$toast(text)
  await dispatch('clearn', {})
  content.$clearStorage()
  navigation.goToLogin()
  throw text
}

/** Sends a catalogue entry through the state store, which keeps the answer. */
async function request(method: string, request: StoreRequest): Promise<unknown> {
  const store = handle()
  if (!store) return NO_STORE
  const verb = verbs[method]
  if (!verb) return { msg: 'not found' }
  await JudgeIsNeedLogin(request.apiInfo)
  // Only an explicit false silences the messages; an entry without autoAlert shows them.
  const silent = request.apiInfo.autoAlert === false
  const sent = store.dispatch(`Common/onHttp${verb}Api`, request) as Promise<Failure | undefined>
  // reject never resolves, so the checks below see only answers that the store's action resolved.
  const result = await sent.catch((failure: Failure | undefined) => reject(failure, silent))
  // Code 0 marks a refusal even though the action succeeded: the caller gets a rejection with the
  // message text, after the toast has finished unless silent.
  if (result?.code === 0) {
    if (!silent) await prompts.$toast(result.msg ?? '', 1500)
    throw result.msg
  }
  // The login notice appears for silent entries too, as loginGone does not know the flag.
  if (result?.code === 10001 || result?.code === 401) return loginGone('请您先登录账号')
  return result
}

async function reject(failure: Failure | undefined, silent: boolean): Promise<never> {
  console.log('请求失败', failure)
  prompts.loadingHide()
  if (!failure) throw 'unknown error'
  // The status counts only when code is null or undefined; { code: 500, status: 401 } is handled
  // as 500.
  const code = failure.code ?? failure.status
  if (code === 401 || code === 10001) return loginGone('请您先登录账号.')
  // These codes reject with the message text, whereas other failures below reject with the failure
  // object, so a catcher must expect both.
  if (code === 500 || code === 300) {
    const msg = failure.data?.msg ?? 'An error occurred'
    if (!silent) prompts.$alert({ msg })
    throw msg
  }
  if (!silent) await prompts.$toast(failure.msg ?? failure.message ?? '未知错误')
  throw failure
}

const { ShowModel, Navbar } = constItem.Events

export const storePath = {
  $getStoreValue: (name: string) => {
    const store = handle()
    return store ? store.state.Common[name] : NO_STORE
  },
  $setStoreValue: (stateName: string, value: unknown) =>
    dispatch('setContent', { stateName, content: value }),
  $setStoreValueByLike: (stateName: string, value: unknown) =>
    dispatch('setContentByLike', { stateName, content: value }),
  $storeClearn: () => dispatch('clearn', {}),

  $__onHttpRequest: request,
  // Passes on just these three fields; data and headers given by the caller are dropped, unlike in
  // $onPostApi.
  $onGetApi: ({ apiInfo, stateName, params }: StoreRequest) =>
    request('get', { apiInfo, stateName, params }),
  $onPostApi: (options: StoreRequest) => request('post', options),
  JudgeIsNeedLogin,

  $emit: (name: string, payload?: unknown) => bus.emit(name, payload),
  $on: (name: string, handler: (payload: unknown) => void) => bus.on(name, handler),
  $removeEvent: (name: string) => bus.clear(name),
  $alertHide: (value = 0) => bus.emit(ShowModel.OnAlertHide, value),
  $dialog: (options: Values) => bus.emit(ShowModel.OnShowDialog, options),
  $dialogHide: (isInnerClose = true) => bus.emit(ShowModel.OnShowDialogHide, { isInnerClose }),
  $navbarLeftClick: (onClick: () => void) => bus.emit(Navbar.onLeft, { onClick }),
  $navbarRight: ({ type = 'text', icon, value = 'edit', onClick }: Values) =>
    bus.emit(Navbar.onRight, { type, icon, value, onClick }),
  $navbarRightDefault: () => bus.emit(Navbar.onRight, { type: '', value: '' }),
}
