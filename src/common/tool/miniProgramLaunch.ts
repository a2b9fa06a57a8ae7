import { config } from '../config'
import { requireLogin } from './navigate'
import { request } from '../request'
import { storedUserInfo } from '../userInfo'
import { matchesDigest } from '@/runtime/digest'
import { downloadFile } from '@/runtime/http'
import { miniPrograms } from '@/runtime/miniPrograms'
import { hideLoading, showLoading, showToast } from '@/runtime/prompts'

interface MiniProgram {
  /** The current package's version name. */
  version: string
  address: string
  /** The package's SHA-256 as hex digits. */
  sha256?: string
}

/**
 * Opens an embedded mini-program. Resolves true once the platform has answered, before the
 * mini-program is open; does not settle while the login is missing.
 */
export async function tozqmp(appid: string, path?: string): Promise<boolean> {
  if (!requireLogin()) {
    hideLoading()
    return new Promise(() => {})
  }
  const data = { appid, type: 5, zqid: storedUserInfo().id }
  const response = await request
    .request<MiniProgram>({ url: `${config.host}/platform/app/mpDetail`, data })
    .catch(() => {
      hideLoading()
      void showToast('网络错误！', 'none', 3000)
      throw false
    })
  if (response.data?.code === 1) {
    showLoading('正在打开小程序')
    void openCurrent(appid, response.data.data, path)
  } else {
    void showToast('小程序不存在或下架了', 'none', 3000)
  }
  return true
}

async function openCurrent(appid: string, program: MiniProgram, path?: string): Promise<void> {
  try {
    if ((await miniPrograms.installedVersion(appid)) !== program.version) {
      await install(appid, program)
    }
    await miniPrograms.open(appid, path)
    hideLoading()
  } catch (error) {
    hideLoading()
    console.log('启动失败: ', error)
    void showToast(error instanceof Error ? error.message : '小程序打开失败')
  }
}

/** Only the package that the platform vouches for is installed. */
async function install(appid: string, { address, sha256 }: MiniProgram): Promise<void> {
  const { statusCode, tempFilePath } = await downloadFile({ url: address })
  if (statusCode !== 200) throw new Error('小程序下载失败')
  if (!(await matchesDigest(tempFilePath, sha256))) throw new Error('小程序安装包校验失败')
  await miniPrograms.install(appid, tempFilePath)
}
