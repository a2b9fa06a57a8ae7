import settings from '@settings'
import { config } from '@/common/config'
import { shareToMessenger, type ShareScene } from '@/runtime/messenger'
import {
  shareServices,
  shareWithSystem,
  type ShareService,
  type SystemShare,
} from '@/runtime/sharing'
import { platform } from '@/runtime/system'
import { Wrapper } from '../Wrapper'
import { CompressImage, DownloadFile } from '@/common/tool/media'
import { deviceResult, type DeviceResult } from '@/values/deviceResult'

interface MessengerShareOptions {
  /** A page of the share web site, or the name of a route. */
  href?: string
  urlName?: string
  params?: Record<string, unknown>
  title?: string
  summary?: string
  imageUrl?: string
  /** Shares a video card in place of a link. */
  mediaUrl?: string
}

const TITLE_LENGTH = 100
const SUMMARY_LENGTH = 200

/** The share web site: production has one of its own, other back ends bring theirs along. */
function shareSite(): string {
  const { productionHost, url } = settings.shareSite
  if (config.host.includes(productionHost)) return url
  return `${config.host.slice(0, config.host.lastIndexOf('/'))}/wap`
}

/** Shares to the messenger, and links to the share web site. */
export class ShareHelper {
  readonly shareWebSiteUrl = shareSite()
  readonly shareHref = this.shareWebSiteUrl
  readonly shareMediaUrl = this.shareWebSiteUrl
  readonly shareTitle = '澜翎运动'
  readonly shareSummary = '衔接市政资源共享，让爱运动的小青年们一起运动吧，发起、约起、赛起。'

  /** The share web site's link to a page given by its route name. */
  GenerateUrl(urlName: string, params?: Record<string, unknown>): string | undefined {
    return this.link({ urlName, params })
  }

  async WeiXinSession(options: MessengerShareOptions = {}): Promise<void> {
    const summary = options.summary || options.title || this.shareSummary
    await this.share('session', { ...options, summary })
  }

  async WeiXinTimeline(options: MessengerShareOptions = {}): Promise<void> {
    await this.share('timeline', { ...options, summary: options.summary || this.shareSummary })
  }

  /** Sharing to this messenger is not offered yet. */
  QQSession(): void {}

  /** A small local copy of a share picture; its address where there can be none. */
  async processImageUrl(url: string): Promise<string> {
    if (platform === 'ios') return url
    const [loaded, path] = await DownloadFile(url, 0)
    return loaded ? CompressImage(path) : url
  }

  private link({ href, urlName, params }: MessengerShareOptions): string | undefined {
    const path = href || (urlName && (Wrapper.urlItem[urlName]?.path ?? urlName))
    if (!path) return undefined
    const query = Wrapper.ConvertObjectToUrlQuery(params)
    return `${this.shareWebSiteUrl}/#${path}${query ? `?${query}` : ''}`
  }

  private async share(
    scene: ShareScene,
    options: MessengerShareOptions & { summary: string },
  ): Promise<void> {
    const request = {
      href: this.link(options) ?? this.shareHref,
      title: (options.title || this.shareTitle).slice(0, TITLE_LENGTH),
      summary: options.summary.slice(0, SUMMARY_LENGTH),
      imageUrl: await this.processImageUrl(options.imageUrl || settings.sharePicture),
      mediaUrl: options.mediaUrl,
    }
    shareToMessenger(scene, request).then(
      () => Wrapper.$toast('分享成功'),
      (error: unknown) => console.log('分享失败', error),
    )
  }
}

/** Opens the phone's share sheet with a text and a link. */
export const ShareWithSystem = ({
  content = '澄屿体育',
  href = settings.officialSite,
}: { type?: string; content?: string; href?: string } = {}) =>
  Plus_SendWithSystem({ text: content, url: href })

export const Plus_SendWithSystem = (message: SystemShare) => deviceResult(shareWithSystem(message))

/** What the phone can share to, asked for once. */
export async function Plus_GetServices(this: {
  ServiceList?: ShareService[]
}): Promise<DeviceResult<ShareService[]>> {
  if (this.ServiceList) return [true, this.ServiceList]
  const result = await deviceResult(shareServices())
  if (result[0]) this.ServiceList = result[1]
  else Wrapper.$alert({ msg: `获取分享服务列表失败： ${result[1]}` })
  return result
}
