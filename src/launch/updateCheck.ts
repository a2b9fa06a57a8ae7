import settings from '@settings'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { installAppPackage, matchesDigest } from '@/runtime/appPackage'
import { downloadFile } from '@/runtime/http'
import { mayInterrupt } from '@/runtime/interruption'
import { openPage } from '@/runtime/pages'
import { showToast } from '@/runtime/prompts'
import { pushClientId } from '@/runtime/push'
import { storage } from '@/runtime/storage'
import { app, installedAppId, systemInfo } from '@/runtime/system'

/** What the update service says of the current release; the upgrade page shows the rest of it. */
export interface Release {
  version: string
  url: string
  /** Install it without asking. */
  is_silently?: boolean
  title?: string
  contents?: string
  /** Without it the app cannot be used. */
  is_force?: boolean
  /** The package's SHA-256 as hex digits. */
  sha256?: string
}

/** Where the upgrade page finds the release that it offers. */
export const RELEASE_KEY = `upgrade${settings.appId}`

/** Installs a silent update, or shows the page that offers a new release. */
export async function checkForUpdate(): Promise<void> {
  const installed = await installedAppId()
  if (installed && installed !== settings.appId) {
    return void showToast('软件APPID不一致', 'none', 5000)
  }
  const { data: answer } = await request.request<Release>({
    url: config.checkAppUpdate,
    method: 'POST',
    data: { appid: settings.appId, version: app.versionCode },
  })
  const release: Release | undefined = answer?.code === 1 ? answer.data : undefined
  if (!release?.version || release.version === app.version) {
    console.log('版本相同，不更新')
  } else if (release.is_silently) {
    await installSilently(release)
  } else {
    await offer(release)
  }
}

async function installSilently({ url, sha256 }: Release): Promise<void> {
  const start = Date.now()
  const { statusCode, tempFilePath } = await downloadFile({ url })
  if (statusCode !== 200) return
  const installed = await installVerified(tempFilePath, sha256)
  const result = installed ? '热更新安装成功' : '热更新安装失败'
  await updateNotify(result, { lastVersion: app.version, start })
}

/** Only a package that the update service vouches for is installed. */
async function installVerified(filePath: string, sha256?: string): Promise<boolean> {
  try {
    if (!(await matchesDigest(filePath, sha256))) return false
    await installAppPackage(filePath)
    return true
  } catch {
    return false
  }
}

async function offer(release: Release): Promise<void> {
  await mayInterrupt()
  storage.set(RELEASE_KEY, release)
  await openPage(`/packageA/upgrade-popup?local_storage_key=${RELEASE_KEY}`).catch(
    (error: unknown) => {
      console.error('更新弹框跳转失败', error)
      storage.remove(RELEASE_KEY)
    },
  )
}

/** Tells the update service how an installation went. */
async function updateNotify(
  result: string,
  { lastVersion, start }: { lastVersion: string; start: number },
): Promise<void> {
  const system = systemInfo()
  await request.request({
    url: config.updateNotify,
    method: 'POST',
    data: {
      pre_version: lastVersion,
      version: app.version,
      appid: settings.appId,
      platform: system.platform,
      device_info: {
        brand: system.brand,
        type: system.deviceType,
        model: system.model,
        os: system.osName,
        osVersion: system.osVersion,
        appVersion: app.version,
      },
      result,
      duration: Date.now() - start,
      device_sn: pushClientId(),
    },
  })
}
