import settings from '@settings'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { installAppPackage, isNextPackage } from '@/runtime/appPackage'
import { pushClientId } from '@/runtime/push'
import { confirmStart } from '@/runtime/startProof'
import { app, systemInfo } from '@/runtime/system'
import type { Release } from './updateCheck'

/** A release that has failed, or that is still to show at its first start that it works. */
interface Attempt {
  release: string
  /** The version that ran when it was fetched. */
  lastVersion: string
  start: number
  hasFailed?: boolean
}

/** It belongs to the phone, whoever logs out of the app or leaves their account. */
const KEPT_ATTEMPT = 'silent-update'

const lastAttempt = (): Attempt | null => JSON.parse(localStorage.getItem(KEPT_ATTEMPT) ?? 'null')

let settled: Promise<void> | undefined

/** Every start of a phone has to show that its files work, whatever the back end answers. */
export const settleStart = (): Promise<void> => (settled ??= settle())

async function settle(): Promise<void> {
  const { previousBundleId, currentBundleId } = await confirmStart()
  const attempt = lastAttempt()
  if (!attempt || attempt.hasFailed) return
  if (attempt.release === currentBundleId) localStorage.removeItem(KEPT_ATTEMPT)
  // `rollback` would say so, too, but not after the app was killed meanwhile.
  else if (attempt.release === previousBundleId) end(attempt, false)
}

/**
 * Installs a release that the update service vouches for; the next start of the app runs it. One that has
 * failed is left alone until another one is offered.
 */
export async function installSilently({ version, url, sha256 = '' }: Release): Promise<void> {
  // Until then the shell may still take a release back, or clear packages away.
  await settleStart()
  const digest = /^[\da-f]{64}$/i.test(sha256) ? sha256.toLowerCase() : undefined
  const attempt = { release: digest ?? version, lastVersion: app.version, start: Date.now() }
  const last = lastAttempt()
  if (last?.hasFailed && last.release === attempt.release) return
  if (!digest) end(attempt, false)
  else if (!(await isNextPackage(digest))) end(attempt, await installAppPackage(url, digest))
}

/** Remembers how an installation went, and tells the update service. */
function end(attempt: Attempt, hasSucceeded: boolean): void {
  localStorage.setItem(KEPT_ATTEMPT, JSON.stringify({ ...attempt, hasFailed: !hasSucceeded }))
  updateNotify(hasSucceeded ? '热更新安装成功' : '热更新安装失败', attempt).catch(
    (error: unknown) => console.log('更新结果未上报', error),
  )
}

async function updateNotify(result: string, { lastVersion, start }: Attempt): Promise<void> {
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
        appVersion: app.shellVersion,
      },
      result,
      duration: Date.now() - start,
      device_sn: pushClientId(),
    },
  })
}
