import settings from '@settings'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { waitToInterrupt } from '@/runtime/interruption'
import { openPage } from '@/runtime/pages'
import { showToast } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'
import { app, installedAppId, isPhone } from '@/runtime/system'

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

/** Installs a silent update, or shows the page that offers a new release. A browser gets new files by itself. */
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
    if (isPhone) await (await import('./silentUpdate')).installSilently(release)
  } else {
    await offer(release)
  }
}

async function offer(release: Release): Promise<void> {
  await waitToInterrupt()
  storage.set(RELEASE_KEY, release)
  await openPage(`/packageA/upgrade-popup?local_storage_key=${RELEASE_KEY}`).catch(
    (error: unknown) => {
      console.error('更新弹框跳转失败', error)
      storage.remove(RELEASE_KEY)
    },
  )
}
