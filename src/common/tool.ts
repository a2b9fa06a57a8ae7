import settings from '@settings'
import { hasMessenger, openCustomerServiceChat, requestMessengerCode } from '@/runtime/messenger'
import { goBack } from '@/runtime/pages'
import { hideLoading, showToast, type ToastIcon } from '@/runtime/prompts'
import { scanCode } from '@/runtime/camera/scanner'
import { loadOnTap } from '@/runtime/loadOnTap'
import { storage } from '@/runtime/storage'
import { systemInfo } from '@/runtime/system'
import { confirm } from './tool/prompts'
import { toswiper } from './tool/banner'
import { config } from './config'
import { getDistance } from '@/values/distances'
import { parseQueryString } from '@/values/urlQuery'
import { packApiHideParams } from './request/hideParams'
import * as location from './tool/location'
import { ContinuePay, getpayid } from './tool/mallPayment'
import { topages, toReplcePage } from './tool/navigate'
import { request } from './request'
import { getcountDownFun, has_space } from './tool_time'
import { storedUserInfo } from './userInfo'

const toastIcons: Record<number, ToastIcon> = { 1: 'none', 2: 'success', 3: 'error' }

/** The helper object that every page reaches as `$tool`. */
export const tool = {
  topages,
  toReplcePage,
  parseQueryString,
  packApiHideParams,
  ContinuePay,
  getpayid,
  toswiper,
  getcountDownFun,
  has_space,
  getDistance,
  ...location,

  /** Opens an embedded mini-program; resolves true once the platform has answered, and rejects where it does not. */
  async tozqmp(appid: string, path?: string): Promise<boolean> {
    const launcher = await loadOnTap(() => import('./tool/miniProgramLaunch'))
    if (!launcher) throw false
    return launcher.tozqmp(appid, path)
  },

  /** Scans a QR code and opens what it names. */
  async scan(): Promise<void> {
    try {
      const text = await scanCode()
      const router = await loadOnTap(() => import('./tool/scanRouter'))
      await router?.routeScannedText(text)
    } catch (error) {
      console.log('扫码未完成', error)
    }
  },

  confirm,

  /** Shows a text for 3 s; kind 1 has no icon, 2 the one of success, 3 the one of an error. */
  showtoast(text: string, kind = 1): void {
    void showToast(text, toastIcons[kind], 3000)
  },

  /** One page of the home feed. */
  async getreinfolistdata(page: number) {
    const { data: answer } = await request.request({
      url: `${config.host}/index/information_flow/IndexInformationFlow`,
      method: 'POST',
      data: {
        type: 1,
        page,
        lat: storage.get('lat'),
        lng: storage.get('lng'),
        zqid: storedUserInfo().id ?? 0,
      },
    })
    return answer?.data
  },

  /** Binds the messenger account to the member. */
  async bindweixin() {
    const code = await requestMessengerCode()
      .catch((error: unknown) => {
        void showToast('登录失败', 'none', 5000)
        throw error
      })
      .finally(hideLoading)
    return request
      .request({ url: `${config.host}/v1/user/account/bindWx`, method: 'POST', data: { code } })
      .catch((error: unknown) => {
        void showToast('网络错误,请刷新重试。', 'error')
        throw error
      })
  },

  /** Opens the chat with the platform's customer service at the messenger. */
  async openEnterpriseWX(): Promise<void> {
    const confirmed = await tool.confirm({
      title: '联系官方微信客服',
      msg: '正在打开微信连接澜翎运动官方微信客服',
    })
    if (!confirmed) return
    if (!hasMessenger()) return void showToast('当前环境不支持微信操作', 'error')
    await openCustomerServiceChat(settings.customerService).catch(console.log)
  },

  create_idarr: <Id>(records: { id: Id }[]): Id[] => records.map(({ id }) => id),

  GetDeviceData() {
    const { platform, deviceId } = systemInfo()
    return { type: 'app', platform, deviceId }
  },

  toback: (): void => void goBack().catch(console.log),
}
