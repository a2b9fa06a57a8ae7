import { config } from '@/common/config'
import { im } from '@/common/im'
import { onLoginChange, storedToken } from '@/common/login'
import { push } from '@/common/push'
import { request } from '@/common/request'
import { askForNewLogin } from '@/common/request/loginDialog'
import { updateLocation } from '@/common/tool/location'
import { isAtLogin, isLoggedIn, LOGIN_PAGE } from '@/common/tool/navigate'
import { outsideAddress } from '@/common/tool/outsideAddress'
import { setBadge } from '@/runtime/badge'
import { bus } from '@/runtime/bus'
import { openFirstPage } from '@/runtime/firstPage'
import { frameDrawn } from '@/runtime/frameDrawn'
import { waitToInterrupt } from '@/runtime/interruption'
import { loadLazily } from '@/runtime/lazyCode'
import { networkType, watchNetwork } from '@/runtime/network'
import { lockOrientation } from '@/runtime/orientation'
import { KEPT_AFTER_LOGOUT } from '@/domains/members/formerMember'
import { dismissMember, forgetMember } from '@/runtime/memberPages'
import { currentPage, openPage, openPages } from '@/runtime/pages'
import { clearNotices } from '@/runtime/push'
import { storage } from '@/runtime/storage'
import { isPhone } from '@/runtime/system'
import { watchVisibility } from '@/runtime/visibility'
import { content, STORE_HANDLE } from '@/service/wrapper/content'
import { store } from '@/store'
import { keepFirstData } from './firstData'
import { bridgeStepCounter, uploadNextSteps } from './stepCount'

const NO_NETWORK_PAGE = '/packageB/nonetwork/nonetwork'

const logged = (what: string) => (error: unknown) => console.log(what, error)

/** In development, tests and pictures open pages with texts and records. */
export const openLinkedPage = () => openFirstPage(__DEVELOPMENT__ ? (link) => link : outsideAddress)

/** A phone runs new files only where they show that they work, and that begins before the first page is there. */
export function proveFiles(): void {
  if (!isPhone) return
  import('./silentUpdate').then(({ settleStart }) => settleStart()).catch(logged('应用文件未确认'))
}

/** Runs once, when the app starts; nothing here waits for the network. */
export function launch(): void {
  bridgeStepCounter()
  push.init()
  void lockOrientation('portrait')
  goOnLater().catch(logged('启动后的任务未完成'))
  watchNetwork((type) => {
    if (type === 'none') showLostNetwork().catch(logged('页面未打开'))
  })
  keepFirstData()
  content.$setContent(STORE_HANDLE, store)
  storage.openToAll(KEPT_AFTER_LOGOUT)
  onLoginChange((change) => {
    if (change === 'ended') loginRanOut()
    // The phone's place has gone with what the member before had stored.
    if (change === 'begun') void updateLocation()
    if (change !== 'another') return
    dismissMember()
    storage.clear([...KEPT_AFTER_LOGOUT, 'loginThenJumpUrl'])
  })
  im.commit('init')
  storage.onLate(memberCameLate)
  bus.on('screen_orientation_reset', () => void lockOrientation('portrait'))

  cameToFront()
  watchVisibility((front) => (front ? cameToFront() : wentBehind()))
}

/** It has to do with what comes later, and its code comes later, too. */
async function goOnLater(): Promise<void> {
  await frameDrawn()
  const { goOn } = await loadLazily(() => import('./afterFirstScreen'))
  await goOn()
}

/** It may be back before the member can be told. */
async function showLostNetwork(): Promise<void> {
  await waitToInterrupt()
  const isLost = (await networkType()) === 'none'
  if (isLost && `/${currentPage()?.path}` !== NO_NETWORK_PAGE) await openPage(NO_NETWORK_PAGE)
}

function loginRanOut(): void {
  forgetMember(LOGIN_PAGE.slice(1))
  void askForNewLogin()
}

/** The app started as for a visitor: the first page opens anew, unless the member has gone on from it. */
async function memberCameLate(): Promise<void> {
  if (!isLoggedIn()) return
  im.commit('init')
  await waitToInterrupt()
  const isAtStart = openPages().length === 1 || isAtLogin()
  if (isAtStart) void openLinkedPage()
}

function cameToFront(): void {
  if (storedToken()) request.get(config.appFront).catch(logged('访问未记录'))
  im.commit('updateFront', true)
  uploadNextSteps()
  setBadge(0)
  clearNotices()
}

function wentBehind(): void {
  im.commit('updateFront', false)
  uploadNextSteps()
}
