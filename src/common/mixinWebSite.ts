import settings from '@settings'
import { defineComponent } from 'vue'
import { pageAddress, type PageQuery } from '@/runtime/address'
import { shareToMessenger, type ShareScene } from '@/runtime/messenger'
import {
  type AnyComponent,
  closePage,
  currentPage,
  goBack,
  isInFront,
  openPages,
  pageOf,
  relaunch,
  replacePage,
} from '@/runtime/pages'
import { showToast } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'
import { ImagePreview } from './tool/media'
import { MP_ENV } from './constants'
import { config } from './config'
import { formatDate, formatDateString, formatTime } from '@/values/dates'
import { followInvitation } from './tool/invitation'
import { showLikeToast } from './tool/likeToast'
import { topages, toReplcePage } from './tool/navigate'
import { permission } from './permission'
import { imagesCompressionByImageslim, imagesCompressionByImageView2 } from './tool/pictures'
import { answerOf, dataOf } from './answers'
import { request } from './request'
import { getQueryString, parseUrlQuery } from '@/values/urlQuery'
import { ifKnown, writePeriod } from '@/values/writers'
import { storedUserInfo, type UserInfo } from './userInfo'

const likeTexts = [
  '点赞多多，更有可能被推荐哦',
  '谢谢你的鼓励哦',
  '你点赞的样子好美',
  '点赞是一种感觉',
  '点赞成功，感谢你的支持',
  '爱点赞的都颜值高',
  '你猜下次点赞会有什么',
  '给你比个心',
]

export interface OpenChatOptions {
  isGroup?: boolean
  serviceName?: string
  serviceFrom?: string
  medical?: string | number
  studentId?: string | number
  reportId?: string | number
  myMedical?: string | number
  /** What the user may send into the chat with one tap. */
  share?: Record<string, unknown>
  /** Replaces the current page. */
  redirect?: boolean
}

/** What every page and component of the app can call. */
export const sharedMethods = {
  /** Whether an Android permission is granted; asks for it unless it is only checked. */
  async touchPermission(name: string, onlyCheck = true): Promise<boolean> {
    if (permission.os() !== 'android') return true
    if (await permission.checkAndroidPermission(name)) return true
    return !onlyCheck && (await permission.requestAndroidPermission(name)) === 1
  },

  checkClipboard: followInvitation,

  /** Whether the caller's page is still there and nothing lies on it: what comes late asks first. */
  isOnTop(this: AnyComponent): boolean {
    return isInFront(this)
  },

  /** Opens a page, unless the caller's own has been left or covered meanwhile. */
  navigateTo(this: AnyComponent, url: string, needLogin = false): void {
    if (isInFront(this)) topages(url, needLogin)
  },

  /** As `navigateTo`, in place of the caller's page. */
  replaceWith(this: AnyComponent, url: string, needLogin = false): void {
    if (isInFront(this)) toReplcePage(url, needLogin)
  },

  /** Closes the caller's page, also where another one covers it; the only one gives way to the home tab. */
  goBack(this: AnyComponent): void {
    const page = pageOf(this)
    if (page && page !== currentPage()) return closePage(page)
    void (openPages().length > 1 ? goBack() : relaunch('/pages/index/index'))
  },

  navigateBack(this: AnyComponent): void {
    if (isInFront(this)) void goBack()
  },

  /** Where a sheet goes that is to cover the tab bar: `<van-popup :teleport="sheetLayer()">`. */
  sheetLayer(this: AnyComponent): HTMLElement {
    return pageOf(this)?.sheets ?? document.body
  },

  /** Pictures turn only while their page is seen: `<van-swipe :autoplay="whileSeen(4000)">`. */
  whileSeen(this: AnyComponent, time: number): number {
    return pageOf(this)?.shown === false ? 0 : time
  },

  parseUrlQuery,
  getQueryString,
  formatDate,
  formatDateString,
  formatTime,
  ifKnown,
  writePeriod,
  imagesCompressionByImageView2,
  imagesCompressionByImageslim,

  __ImagePreview__: ImagePreview,

  openTimeLine(userId: number | string): void {
    topages(pageAddress('/packageE/timeline', { id: userId }), true)
  },

  openChat(
    conversationId: number | string,
    remoteUserId: number | string,
    options: OpenChatOptions = {},
  ): void {
    const { redirect, medical, studentId, reportId, myMedical, share, ...service } = options
    const address = pageAddress('/packageD/onetoonetalk/onetoonetalk', {
      conversationId,
      remoteUserId,
      ...onlySet(service),
      ...(medical ? onlySet({ medical, studentId, reportId, myMedical }) : {}),
      ...onlySet({ share }),
    })
    if (redirect) toReplcePage(address, true)
    else topages(address, true)
  },

  /** Shares a page to the messenger as a mini-program card: the current one without a `path`. */
  async share(
    title: string,
    imageUrl: string,
    path = '',
    scene: ShareScene = 'session',
  ): Promise<void> {
    try {
      await shareToMessenger(scene, {
        title,
        imageUrl,
        href: settings.officialSite,
        miniProgram: {
          id: settings.messengerMiniProgramId,
          path: path || currentPage()!.address,
          type: MP_ENV,
          webUrl: `${settings.officialSite}/index/page/download.html`,
        },
      })
    } catch (error) {
      console.log('分享失败', error)
    }
  },

  /**
   * Publishes a post and opens it in place of the caller's page, unless that has been left or covered. Rejects
   * with a reason for `showFailure`.
   */
  async shareToDynamic(this: AnyComponent, post: Record<string, unknown>): Promise<void> {
    const url = `${config.host}/dynamic/Dynamic_Detail/ReleaseDynamic`
    const answer = answerOf(await request.post<number>(url, { ...post }))
    const id = dataOf(answer)
    void showToast(answer.msg, 'success')
    const address = pageAddress('/packageB/dynamic/detail', { id })
    if (isInFront(this)) await replacePage(address)
  },
}

function onlySet(values: Record<string, unknown>): Record<string, unknown> {
  return Object.fromEntries(Object.entries(values).filter(([, value]) => value))
}

/** What each page has for itself; `definePage` gives it to the page. */
export const pageMixin = defineComponent({
  data() {
    return {
      /** True between the page's show and hide. */
      pageVisible: false,
      website: settings.website,
      userInfo: {} as Partial<UserInfo>,
      like_toast: likeTexts,
      /** The query that the page was opened with. Templates cannot read a member of this name. */
      arguments: {} as PageQuery,
    }
  },
  load(query: PageQuery) {
    this.arguments = query
    this.userInfo = storedUserInfo()
  },
  show() {
    this.pageVisible = true
    // Who opened the page as a visitor may have logged in above it.
    const member = storedUserInfo()
    if (member.id && !this.userInfo.id) this.userInfo = member
    void followInvitation()
  },
  hide() {
    this.pageVisible = false
  },
  mounted() {
    this.userInfo = storedUserInfo()
    const stored = storage.get<{ name: string }[]>('likeToastList')
    if (stored?.length) this.like_toast = stored.map(({ name }) => name)
  },
  methods: {
    /** Thanks for a like, at most three times a day. */
    getLikeToast(): void {
      showLikeToast(this.like_toast)
    },
  },
})

/** What the mixin adds to a page's `this`. */
export interface PageMembers {
  pageVisible: boolean
  website: string
  userInfo: Partial<UserInfo>
  like_toast: string[]
  arguments: PageQuery
  getLikeToast(): void
}
