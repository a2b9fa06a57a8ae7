import { LiveUpdate } from '@capawesome/capacitor-live-update'
import { wellWritten } from './wellWritten.ts'

/** No error page is so large, and no package so small, in bytes. */
const LARGEST_ERROR_PAGE = 200_000
/** What a phone says of a package that it has refused. */
const BAD_PACKAGE = /checksum|index\.html|zip (headers|file)|ZIPFoundation/i

/** Whether the next start of the app takes this package. */
export const isNextPackage = async (digest: string): Promise<boolean> =>
  (await LiveUpdate.getNextBundle()).bundleId === digest

/**
 * Gets a package of the app's own files and sets it for the next start of the app; false when it is not what
 * its publisher vouches for, or cannot be unpacked. Rejects when it does not come. Its SHA-256, as lower-case
 * hex digits, is also its name.
 */
export async function installAppPackage(url: string, digest: string): Promise<boolean> {
  const { bundleIds } = await LiveUpdate.getDownloadedBundles()
  if (!bundleIds.includes(digest) && !(await download(url, digest))) return false
  await LiveUpdate.setNextBundle({ bundleId: digest })
  return true
}

/** A package that has come whole and is refused all the same is a bad one. */
async function download(url: string, digest: string): Promise<boolean> {
  let progress = { downloadedBytes: 0, totalBytes: 0 }
  const listener = await LiveUpdate.addListener('downloadBundleProgress', (news) => {
    progress = news
  })
  try {
    await LiveUpdate.downloadBundle({ url: wellWritten(url), bundleId: digest, checksum: digest })
    return true
  } catch (error) {
    const { downloadedBytes, totalBytes } = progress
    const isWhole = downloadedBytes === totalBytes || BAD_PACKAGE.test(String(error))
    if (isWhole && downloadedBytes > LARGEST_ERROR_PAGE) return false
    throw error
  } finally {
    void listener.remove()
  }
}
